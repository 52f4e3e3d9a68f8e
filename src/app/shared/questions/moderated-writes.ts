import { ApplicationRef, Injectable, inject } from '@angular/core';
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
  private readonly application = inject(ApplicationRef);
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
    if (sent && notice) setTimeout(() => this.explain(notice));
    return !!sent;
  }

  /** The form has taken up the answer by then. Once that is drawn, the notice gives the focus back to where it led. */
  private explain(notice: string): void {
    this.application.tick();
    void this.ui.notice(notice);
  }
}
