import { Injectable, Injector, afterNextRender, inject } from '@angular/core';
import { type Observable, defer, switchMap } from 'rxjs';
import { Captcha } from '../../core/network/captcha.ts';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { generalError } from '../../rules/texts.ts';
import type { Answer } from '../../services/contract.ts';
import { acts } from '../calls/acts.ts';

interface ModeratedWrite {
  /** Sends the record, made when the captcha token is there. */
  send(token: string): Observable<Answer<void>>;
  thanks: string;
  /** What the member is told about when the text will show. */
  notice?: string;
  /** Any refusal but an unknown member. */
  refused?: string;
}

/** Writes that people moderate before they show: asked, proven to come from a person, sent, and explained. */
@Injectable({ providedIn: 'root' })
export class ModeratedWrites {
  private readonly injector = inject(Injector);
  private readonly captcha = inject(Captcha);
  private readonly ui = inject(UiHelper);
  private readonly act = acts();

  /** Answers whether the text arrived; if not, the form should keep it. */
  async submit({ send, thanks, notice, refused = generalError }: ModeratedWrite): Promise<boolean> {
    const call = defer(() => this.captcha.token()).pipe(switchMap(send));
    const sent = await this.act(call, {
      ask: 'آیا مطمئن به ارسال هستید؟',
      verb: 'ارسال',
      done: thanks,
      notFound: 'کاربر یافت نشد',
      refused,
      failed: generalError,
    });
    // The form learns of it first: a notice gives the focus back to where the screen has led by then.
    if (sent && notice) afterNextRender(() => void this.ui.notice(notice), { injector: this.injector });
    return !!sent;
  }
}
