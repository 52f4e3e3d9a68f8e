import { Injectable, inject } from '@angular/core';
import { type Observable, lastValueFrom } from 'rxjs';
import { Phone } from '../../core/phone.ts';
import { UiHelper } from '../../core/ui-helper.ts';

/** What a window may show as it is. Anything else, HTML above all, would run with the site's own rights. */
const harmless = /^(image\/(jpeg|png|gif|webp)|application\/pdf)$/;

/** Hands files to the user: those that a screen makes, and those that the back end sends. */
@Injectable({ providedIn: 'root' })
export class Files {
  private readonly phone = inject(Phone);
  private readonly ui = inject(UiHelper);

  async save(name: string, bytes: Blob): Promise<void> {
    if (this.phone.isNative) return share(name, bytes);
    Object.assign(document.createElement('a'), { href: addressOf(bytes), download: name }).click();
  }

  /**
   * Shows what the call answers in a window of its own, or saves it under the name where there can be none. Call it
   * right at the tap: browsers block a window that opens later. Fails as the call does, and when it brings a refusal.
   */
  async open(name: string, call: Observable<Blob>): Promise<void> {
    const view = this.phone.isNative ? null : window.open();
    this.ui.loading();
    try {
      const sent = await lastValueFrom(call);
      if (await isRefusal(sent)) throw new Error('Refused');
      const bytes = harmless.test(sent.type) ? sent : new Blob([sent], { type: 'text/plain;charset=utf-8' });
      if (view && !view.closed) view.location.href = addressOf(bytes);
      else await this.save(name, bytes);
    } catch (failure) {
      view?.close();
      throw failure;
    } finally {
      this.ui.dismissLoading();
    }
  }
}

const isRefusal = async (bytes: Blob): Promise<boolean> =>
  bytes.type.includes('json') && /"status"\s*:\s*"(Error|AccessDenied|NotFound)"/.test(await bytes.text());

/** It lasts long enough to look at the file and save it from there. */
function addressOf(bytes: Blob): string {
  const address = URL.createObjectURL(bytes);
  setTimeout(() => URL.revokeObjectURL(address), 600_000);
  return address;
}

/** The phone's web view has no downloads: the file is written, and the device asks where it shall go. */
async function share(path: string, bytes: Blob): Promise<void> {
  const { Directory, Filesystem, Share } = await import('../../core/phone-plugins.ts');
  const data = btoa(
    Array.from(new Uint8Array(await bytes.arrayBuffer()), (byte) => String.fromCharCode(byte)).join(''),
  );
  const { uri } = await Filesystem.writeFile({ path, data, directory: Directory.Cache });
  await Share.share({ files: [uri] }).catch((failure: Error) => {
    // Leaving the device's list without a choice counts as a failure there, which only its words tell apart.
    if (!/cancel/i.test(failure.message)) throw failure;
  });
}
