import { HttpErrorResponse } from '@angular/common/http';
import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { form, submit } from '@angular/forms/signals';
import { NavigationCancel, NavigationEnd, NavigationError, Router, RouterLink } from '@angular/router';
import { filter, firstValueFrom, lastValueFrom } from 'rxjs';
import { Captcha } from '../../core/network/captcha.ts';
import { fromHere } from '../../core/navigation/here.ts';
import { PageHistory } from '../../core/navigation/history.ts';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { UserSession } from '../../core/session/user-session.ts';
import { wayBack } from '../../core/session/return-url.ts';
import { generalError } from '../../rules/texts.ts';
import { AccountService } from '../../services/account.service.ts';
import { rules, toFirstProblem } from '../../shared/fields/field.ts';
import { FieldsComponent } from '../../shared/fields/fields.ts';
import { PageComponent } from '../../shared/page/page.ts';
import { loginFields, registerFields } from './account.fields.ts';
import { ApplicationHelpComponent } from './application-help.ts';
import { type Application, applications } from './applications.ts';

/**
 * Sign-in and registration. After either, the visitor is back where an act had asked for an account; who has
 * applied for a role waits for its activation.
 */
@Component({
  selector: 'app-account',
  imports: [ApplicationHelpComponent, FieldsComponent, PageComponent, RouterLink],
  templateUrl: './account.html',
  styleUrl: './account.css',
})
export class AccountComponent {
  private readonly accounts = inject(AccountService);
  private readonly session = inject(UserSession);
  private readonly captcha = inject(Captcha);
  private readonly history = inject(PageHistory);
  private readonly router = inject(Router);
  private readonly ui = inject(UiHelper);

  /** The address says which of the two forms shows, and who invited a new member. */
  readonly register = input<string>();
  readonly invite = input<string>();
  readonly application = input<Application | null>();

  protected readonly applications = applications;
  protected readonly isRegister = computed(() => this.register() !== undefined || !!this.application());
  /** Why the form that shows was refused. */
  protected readonly problem = linkedSignal({ source: this.isRegister, computation: () => '' });

  protected readonly loginFields = loginFields;
  protected readonly login = form(signal({ email: '', password: '' }), rules(loginFields));
  protected readonly registerFields = registerFields;
  protected readonly newMember = form(
    signal({ name: '', family: '', email: '', phoneNumber: '', password: '' }),
    rules(registerFields),
  );

  protected async send(event: Event): Promise<void> {
    event.preventDefault();
    this.problem.set('');
    const sending = { action: () => this.enter(), onInvalid: toFirstProblem };
    await (this.isRegister() ? submit(this.newMember, sending) : submit(this.login, sending));
  }

  private async enter(): Promise<void> {
    const lead = fromHere(this.router);
    this.ui.loading();
    try {
      const token = await this.captcha.token();
      const email = (this.isRegister() ? this.newMember.email() : this.login.email()).value().trim();
      const session = await lastValueFrom(
        this.isRegister()
          ? this.accounts[`${this.application()?.role ?? ''}Register` as const]({
              ...this.newMember().value(),
              email,
              inviteId: Number(this.invite()) || 0,
              token,
            })
          : this.accounts.Login({ email, password: this.login.password().value(), token }),
      );
      const isAnother = await this.session.signIn(session, email);
      const wanted = wayBack.take();
      const address = this.application()?.waitingPage ?? wanted;
      // Nothing of the last member's pages, which a session that ended by itself leaves open, may show to another one.
      if (isAnother) return this.history.goUpAnew(address);
      await lead(() => this.goOn(address));
    } catch (failure) {
      this.problem.set(explain(failure));
    } finally {
      this.ui.dismissLoading();
    }
  }

  /** Ends when the page is there, or will not come: as long, nobody can sign in a second time. */
  private goOn(address: string): Promise<unknown> {
    const ends = [NavigationEnd, NavigationCancel, NavigationError];
    const end = firstValueFrom(this.router.events.pipe(filter((event) => ends.some((kind) => event instanceof kind))));
    this.history.goUp(address);
    return end;
  }
}

/** The back end says in plain words what is wrong with an account; anything else is told in general. */
function explain(failure: unknown): string {
  if (!navigator.onLine) return 'اینترنت قطع است';
  if (!(failure instanceof HttpErrorResponse)) return 'بررسی امنیتی انجام نشد. لطفا دوباره تلاش کنید';
  const isAnswer = [400, 404, 409, 423].includes(failure.status);
  const text = typeof failure.error === 'string' ? failure.error : (failure.error as { text?: string } | null)?.text;
  return (isAnswer && text) || (failure.status === 0 ? 'اینترنت قطع است' : generalError);
}
