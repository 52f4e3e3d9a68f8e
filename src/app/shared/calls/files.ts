import { Injectable, inject } from '@angular/core';
import { type Observable, finalize, lastValueFrom, merge, take } from 'rxjs';
import { Phone } from '../../core/device/phone.ts';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { PageReads } from './page-reads.ts';

/** What a window may show as it is. Anything else, HTML above all, would run with the site's own rights. */
const harmless = /^(image\/(jpeg|png|gif|webp)|application\/pdf)$/;
const text = /^(text\/|application\/(json|xml|xhtml))/;

/** Hands files to the user: those that a screen makes, and those that the back end sends. */
@Injectable({ providedIn: 'root' })
export class Files {
  private readonly phone = inject(Phone);
  private readonly reads = inject(PageReads);
  private readonly ui = inject(UiHelper);

  async save(name: string, bytes: Blob): Promise<void> {
    if (this.phone.isNative) return share(name, bytes);
    Object.assign(document.createElement('a'), { href: addressOf(bytes), download: name }).click();
  }

  /**
   * Shows what the call answers in a window of its own. What a window can't show safely is saved under the name and the
   * ending that fits, and so is everything where there are no windows. Call it right at the tap: browsers block a window
   * that opens later. Fails as the call does, and when it brings a refusal, or a text where a picture was asked for.
   */
  async open(name: string, call: Observable<Blob>, picture?: 'image/jpeg'): Promise<void> {
    const view = this.phone.isNative ? null : window.open();
    const file = lastValueFrom(call);
    this.waitFor(file);
    try {
      const sent = await file;
      const isText = text.test(sent.type);
      if (picture ? isText : await isRefusal(sent)) throw Object.assign(new Error('Refused'), { error: sent });
      const shown = harmless.test(sent.type) ? sent.type : isText ? 'text/plain;charset=utf-8' : picture;
      const bytes = new Blob([sent], { type: shown ?? (sent.type || 'application/octet-stream') });
      if (shown && view && !view.closed) {
        view.location.href = addressOf(bytes);
      } else {
        view?.close();
        await this.save(await withEnding(name, bytes), bytes);
      }
    } catch (failure) {
      view?.close();
      throw failure;
    }
  }

  /** Whoever leaves the page gets their file all the same, and can go on at once. */
  private waitFor(file: Promise<unknown>): void {
    this.ui.loading();
    merge(file, this.reads.watch().leaving)
      .pipe(
        take(1),
        finalize(() => this.ui.dismissLoading()),
      )
      .subscribe({ error: () => undefined });
  }
}

const isRefusal = async (bytes: Blob): Promise<boolean> =>
  bytes.type.includes('json') && /"status"\s*:\s*"(Error|AccessDenied|NotFound)"/.test(await bytes.text());

/** Many types are called like the ending of their files, and texts have one; browsers add that of others by themselves. */
async function withEnding(name: string, bytes: Blob): Promise<string> {
  const [, ending] = /\/(?:x-)?(\w{3,4})\b(?!\.)/.exec(bytes.type) ?? [];
  if (ending) return `${name}.${ending}`;
  const isText = !(await bytes.text()).includes('\uFFFD');
  return isText ? `${name}.txt` : name;
}

/** It lasts long enough to look at the file and save it from there. */
function addressOf(bytes: Blob): string {
  const address = URL.createObjectURL(bytes);
  setTimeout(() => URL.revokeObjectURL(address), 600_000);
  return address;
}

/** The phone's web view has no downloads: the file is written, and the device asks where it shall go. */
async function share(path: string, bytes: Blob): Promise<void> {
  const { Directory, Filesystem, Share } = await import('../../core/device/phone-plugins.ts');
  const data = btoa(
    Array.from(new Uint8Array(await bytes.arrayBuffer()), (byte) => String.fromCharCode(byte)).join(''),
  );
  const { uri } = await Filesystem.writeFile({ path, data, directory: Directory.Cache });
  await Share.share({ files: [uri] }).catch((failure: Error) => {
    // Leaving the device's list without a choice counts as a failure there, which only its words tell apart.
    if (!/cancel/i.test(failure.message)) throw failure;
  });
}
