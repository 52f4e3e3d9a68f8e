import { Injectable, inject } from '@angular/core';
import { type Observable, defer, from, switchMap } from 'rxjs';
import { Captcha } from '../../core/captcha.ts';
import { UiHelper } from '../../core/ui-helper.ts';
import type { Answer } from '../../services/contract.ts';

interface ModeratedWrite {
  /** Sends the record, made when the captcha token is there. */
  send(token: string): Observable<Answer<void>>;
  thanks: string;
  /** What the member is told about when the text will show. */
  notice?: string;
  /** Any refusal but an unknown member. */
  other?: string;
}

/** Writes that people moderate before they show: asked, proven to come from a person, sent, and explained. */
@Injectable({ providedIn: 'root' })
export class ModeratedWrites {
  private readonly captcha = inject(Captcha);
  private readonly ui = inject(UiHelper);
  private readonly run = this.ui.runner();

  /** Answers whether the text arrived; if not, the form should keep it. */
  async submit({ send, thanks, notice, other = 'خطایی رخ داده است' }: ModeratedWrite): Promise<boolean> {
    if (!(await this.ui.confirm('آیا مطمئن به ارسال هستید؟', 'ارسال'))) return false;
    const call = defer(() => from(this.captcha.token())).pipe(switchMap(send));
    const isSent = await this.run(call, {
      Success: thanks,
      NotFound: 'کاربر یافت نشد',
      other,
      failed: 'خطایی رخ داده است',
    });
    if (isSent && notice) await this.ui.notice(notice);
    return isSent;
  }
}
