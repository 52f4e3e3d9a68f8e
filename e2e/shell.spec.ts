/*
 * Tests what surrounds the screens: sign-in and session, guarded addresses, menu and focus, the
 * phone's back button and links, failures of server and network, new versions, and two windows of
 * one browser. Most tests bring a page into a state, cause one event and then check both the
 * address and what is left of the typed text. Faults and held answers are set up before the action
 * that meets them, since they act on requests still to come. A fault with `times: 1` is used up by
 * the first request, so the sign-in that follows finds a working server.
 */
import type { Page, Request } from '@playwright/test';
import { holdAnswer } from './change-answer.ts';
import { button, confirm, sideMenu, toast } from './find.ts';
import type { UserListPage } from '../src/app/services/records/user.ts';
import { credentials, expect, test } from './fixtures.ts';
import { callsOf } from './operations.ts';
import { insidePhone, openLink } from './phone.ts';
import { scriptsWith } from './scripts.ts';

test('a member signs in, stays signed in, and signs out', async ({ page, signIn }) => {
  await page.goto('/Account');
  await page.getByLabel('ایمیل').fill('buyer@kalvenmora.example');
  await page.getByLabel('رمز عبور').fill('not the password');
  await page.getByRole('button', { name: 'ورود', exact: true }).click();
  await expect(page.getByRole('alert')).toHaveText('رمز عبور اشتباه است');

  await signIn('buyer');
  // The session has to outlive a reload, so it cannot be kept in the memory of the page alone.
  await page.reload();
  await page.getByRole('button', { name: 'منو' }).click();
  await expect(page.getByText('buyer@kalvenmora.example')).toBeVisible();
  await page.getByRole('button', { name: 'خروج از حساب' }).click();
  // The confirming button must be matched exactly, since the name of the menu's button contains
  // the same word.
  await page.getByRole('button', { name: 'خروج', exact: true }).click();
  await expect(page).toHaveURL('/Account');
});

test('a new member registers, and returns to where an account was asked for', async ({ page }) => {
  await page.goto('/Account?register');
  // Sets the return address by hand, as if a page that needs an account had sent the visitor here.
  // Registration must lead to it at the end.
  await page.evaluate(() => localStorage.setItem('returnUrl', '/Course'));
  // Sent empty at first, to see the fields ask for their values.
  await page.getByRole('button', { name: 'عضویت در کالونمورا' }).click();
  await expect(page.getByText('این مورد را وارد کنید').first()).toBeVisible();
  await page.getByLabel('نام', { exact: true }).fill('آرش');
  await page.getByLabel('نام خانوادگی').fill('کمانگیر');
  // Typed in Persian digits, as many keyboards give them. The registration below succeeds with
  // this number unchanged.
  await page.getByLabel('شماره موبایل').fill('۰۹۱۲۳۴۵۶۷۸۹');
  await page.getByLabel('رمز عبور').fill('a long password');
  // This address already has an account, so the server's refusal is shown. Going to the sign-in
  // and back must clear that message but keep what was typed.
  await page.getByLabel('ایمیل').fill('buyer@kalvenmora.example');
  await page.getByRole('button', { name: 'عضویت در کالونمورا' }).click();
  await expect(page.getByRole('alert')).not.toBeEmpty();
  await page.getByRole('link', { name: 'ورود', exact: true }).click();
  await expect(page.getByRole('alert')).toBeEmpty();
  await page.getByRole('link', { name: 'عضویت', exact: true }).click();
  await expect(page.getByLabel('نام خانوادگی')).toHaveValue('کمانگیر');

  await page.getByLabel('ایمیل').fill('arash@kalvenmora.example');
  await page.getByRole('button', { name: 'عضویت در کالونمورا' }).click();
  await expect(page).toHaveURL('/Course');
});

test('the keyboard reaches menu, categories and networks, and comes back from them', async ({ page, fault }) => {
  // Without categories the menu opened further down has nothing to list. It must say so and still
  // give the focus back.
  await fault({ operation: 'GetAllProductsCategory', status: 503 });
  await page.goto('/ProductQuestions');
  const menu = page.getByRole('button', { name: 'منو' });
  await menu.focus();
  await page.keyboard.press('Enter');
  const voice = page.getByRole('switch', { name: 'دستیار صوتی' });
  await voice.press('Space');
  await expect(voice).toBeChecked();
  // Past the last control the way leads out of the page and back to the first one, never behind the menu.
  const first = page.getByRole('link', { name: 'ورود / عضویت' });
  // The switch is the last control of the menu. The first Tab leaves the page's controls and the
  // second comes back to the first link.
  for (let step = 0; step < 2; step++) await page.keyboard.press('Tab');
  await expect(first).toBeFocused();
  await page.keyboard.press('Escape');
  // Escape must return the focus to the button that opened the menu, or a keyboard user would have
  // to start over. The same holds for the two openers below.
  await expect(menu).toBeFocused();

  const tuning = page.getByRole('button', { name: 'تیونینگ' });
  await tuning.press('Enter');
  await expect(page.getByRole('dialog').getByText('گروه ها بارگذاری نشد')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(tuning).toBeFocused();

  await page.goto('/AccessDenied');
  const networks = page.getByRole('button', { name: 'شبکه های اجتماعی' });
  await networks.press('Enter');
  const instagram = page.locator('app-corner-buttons').getByRole('link', { name: 'Instagram' });
  await expect(instagram).toBeVisible();
  await page.keyboard.press('Tab');
  // The opened links come next in the order of Tab, so one press from the button reaches the first
  // of them.
  await expect(instagram).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(networks).toBeFocused();
});

test.describe('doors', () => {
  // Where somebody without an account ends up. Pages that need one lead to the sign-in, and the
  // panels of other roles to the refusal. A wrong case is put right with the query kept, as
  // `/C/8?from=mail` becomes `/c/8?from=mail`, and an id that is no number leads to the list.
  const visitors = {
    '/AdminPanel': '/Account',
    '/UserPanel/4': '/Account',
    '/Suport': '/Account',
    '/RidirIrov/VE': '/Account',
    '/Exam/OnlineExam/3': '/Account',
    '/SuperAdminPanel': '/AccessDenied',
    '/TeacherPanel': '/AccessDenied',
    '/SellerPanel': '/AccessDenied',
    '/adminPanel?a=1': '/Account',
    '/accessdenied/deactive?from=mail': '/AccessDenied/deactive?from=mail',
    '/C/8?from=mail': '/c/8?from=mail',
    '/c/none': '/Course',
    '/products/id/30?from=mail': '/Products/Id/30?from=mail',
    '/Products/Id/none': '/Product',
  };
  test('send visitors on', async ({ page }) => {
    for (const [address, end] of Object.entries(visitors)) {
      await page.goto(address);
      // The second argument is the message of a failure, so the report names the address that went
      // wrong.
      await expect(page, address).toHaveURL(end);
    }
    // Guards must not hide a missing page: `/AdminPanel/nowhere` shows 404 and not the sign-in. A
    // known word in the wrong case and the id 0 count as unknown too.
    for (const unknown of ['/nowhere', '/AdminPanel/nowhere', '/Course/FREECOURSES', '/Degree/0']) {
      await page.goto(unknown);
      await expect(page.getByText('خطای 404').first(), unknown).toBeVisible();
    }
  });

  test('open for whoever signs in on the way', async ({ page }) => {
    await page.goto('/UserPanel/1');
    await expect(page).toHaveURL('/Account');
    await page.getByLabel('ایمیل').fill('buyer@kalvenmora.example');
    await page.getByRole('button', { name: 'ورود', exact: true }).click();
    // A press without a password sends nothing useful and moves the focus to the missing field,
    // from where Enter signs in.
    await expect(page.getByLabel('رمز عبور')).toBeFocused();
    await page.getByLabel('رمز عبور').fill('kalvenmora');
    await page.getByLabel('رمز عبور').press('Enter');
    await expect(page).toHaveURL('/UserPanel/1');
  });

  test('know roles that wait for their activation', async ({ page, signIn }) => {
    await signIn('teacher.waiting');
    await page.goto('/TeacherPanel');
    await expect(page).toHaveURL('/AccessDenied/deactive');
    await page.getByRole('button', { name: 'مشاهده قوانین مدرس' }).click();
    await expect(page.getByTitle('ویدیو آموزش عضویت مدرس')).toBeVisible();
    // An icon stands in front of its address, not on it.
    const address = page.locator('app-membership-rules p', { hasText: 'teachers@' });
    const [icon, words] = await Promise.all(['app-icon', 'span'].map((part) => address.locator(part).boundingBox()));
    // The page runs from right to left, so in front means to the right. The left edge of the icon
    // must lie more than 4 pixels beyond the right edge of the words: words from 100 to 300 need
    // the icon past 304.
    expect(icon!.x - words!.x - words!.width).toBeGreaterThan(4);
    await page.goto('/Account');
    await expect(page.getByText('قبلا وارد شده اید')).toBeVisible();
  });

  test('open for an admin who has just been activated, without a reload', async ({ page, signIn, member }) => {
    await signIn('admin.waiting');
    const memberCalls = ['GetUserCart', 'GetUserCoursesId', 'GetUserProductsId'].map(callsOf);
    let answers = 0;
    // Listens before the page is opened, so no early answer is missed. Answers to other calls
    // leave the count alone.
    page.on('response', (answer) => void (memberCalls.some((call) => call.test(answer.url())) && answers++));
    await page.goto('/AdminPanel');
    await expect(page).toHaveURL('/AccessDenied/deactive');
    // The activation ends the session, and a late answer would lead to sign in before the menu does. The page itself reads
    // the cart once more.
    await expect.poll(() => answers).toBe(4);
    const superAdmin = await member('superadmin');
    // Activates the account through the server's interface, from outside the page, which thus
    // learns nothing of it. The search by title gives the id that the second call needs.
    const { data } = await superAdmin<UserListPage>('User/GetUserListByFilter', {
      searchId: 1,
      title: 'admin.waiting',
      pageId: 1,
      takeEntity: 12,
    });
    await superAdmin('Account/AdminForceActive', { buyerId: data.userList[0].buyerUserId, role: 'Admin' });
    await page.getByRole('button', { name: 'منو' }).click();
    // Goes through the menu and not through `goto`, which would load the application anew and hide
    // a role kept from before the activation.
    await sideMenu(page).getByRole('link', { name: 'مدیریت', exact: true }).click();
    await expect(page).toHaveURL('/Account');
    await page.getByLabel('ایمیل').fill('admin.waiting@kalvenmora.example');
    await page.getByLabel('رمز عبور').fill('kalvenmora');
    await page.getByRole('button', { name: 'ورود', exact: true }).click();
    await expect(page).toHaveURL('/AdminPanel');
  });
});

test('a reason in the address is shown as text, never as markup', async ({ page }) => {
  // Encoded so that the brackets and the slash-free tag arrive as one part of the address. The
  // heading must then show the tag letter by letter.
  await page.goto(`/AccessDenied/${encodeURIComponent('<img src=x> دلیل')}`);
  await expect(page.getByRole('heading', { name: '<img src=x> دلیل' })).toBeVisible();
  // Each plain object inherits a `constructor`. A reason looked up in such an object would find
  // that function instead of falling back to the text itself.
  await page.goto('/AccessDenied/constructor');
  await expect(page.getByRole('heading', { name: 'constructor' })).toBeVisible();
});

test.describe('inside the phone application', () => {
  test.beforeEach(({ page }) => insidePhone(page));

  test('the back button closes what is open, goes back, and asks before it leaves', async ({ page }) => {
    // The phone reports its back button as a `backbutton` event on the document, which is imitated
    // here.
    const press = () => page.evaluate(() => document.dispatchEvent(new Event('backbutton')));
    const menu = sideMenu(page);
    await page.goto('/');
    await page.getByRole('button', { name: 'منو' }).click();
    await menu.getByRole('link', { name: 'مدرسین' }).click();
    await expect(menu).toBeHidden();
    await expect(page).toHaveURL('/Teachers');
    await page.getByRole('button', { name: 'تیونینگ' }).click();
    await expect(page.getByRole('dialog').getByRole('link').first()).toBeVisible();
    // The three presses meet three states: an open dialog is closed and the page stays, then the
    // page goes back to the start, and there, with nothing left to go back to, the question about
    // leaving appears.
    await press();
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await expect(page).toHaveURL('/Teachers');
    await press();
    await expect(page.getByRole('heading', { name: 'Kalvenmora' })).toBeVisible();
    await expect(page).toHaveURL('/');
    await press();
    await expect(page.getByText('آیا برای خروج مطمئن هستید؟')).toBeVisible();
  });

  test('the back button closes a notice, and leaves neither the indicator nor the page', async ({
    page,
    signIn,
    fault,
  }) => {
    const press = () => page.evaluate(() => document.dispatchEvent(new Event('backbutton')));
    await signIn('buyer');
    // Begins on another page so that there is something to go back to. A press that wrongly left
    // the wallet would end here, and the last check of the address would show it.
    await page.goto('/Teachers');
    await page.getByRole('button', { name: 'منو' }).click();
    await sideMenu(page).getByRole('link', { name: 'کیف پول' }).click();
    await page.getByLabel('مبلغ شارژ به تومان').fill('250000');
    await fault({ operation: 'Order/ChargeWalletPhone', status: 423 });
    // The answer is held so that the indicator stays up while the back button is pressed. It must
    // be set up before the charge is sent.
    const answer = await holdAnswer(page, 'ChargeWalletPhone');
    await page.getByRole('button', { name: 'شارژ کیف پول' }).click();
    await expect(page.getByRole('dialog', { name: 'لطفا صبر کنید' })).toBeVisible();
    // Neither press may close the indicator or leave the page, because the charge is still under
    // way. The notice of the refusal, which comes once the answer is released, is closed by a
    // single press.
    await press();
    await press();
    answer();
    await expect(page.getByRole('alertdialog')).toContainText('اکانت شما موقت قفل شده است');
    await press();
    await expect(page.getByRole('alertdialog')).toHaveCount(0);
    await expect(page).toHaveURL('/UserPanel/1');
  });

  test('a file that the device cannot hand over is told, a cancelled hand-over is not', async ({ page, signIn }) => {
    await signIn('buyer');
    // Replaces `share` before the page's own scripts run. The first call rejects as cancelled and
    // the second as failed, since each takes one ending off the list. The mark on the root element
    // tells the test that the call has taken place.
    await page.addInitScript(() => {
      const endings = ['Share canceled', 'Error sharing item'];
      navigator.share = () => {
        document.documentElement.dataset['shared'] = endings[0];
        return Promise.reject(new Error(endings.shift()));
      };
    });
    await page.goto('/RidirIrov/IntakeFlow');
    await page.getByRole('button', { name: 'محاسبه' }).click();
    const save = page.getByRole('button', { name: 'دانلود' });
    await save.click();
    // Without this wait the count of notices below could be taken before `share` was called, and
    // its 0 would prove nothing.
    await expect(page.locator('html')).toHaveAttribute('data-shared', 'Share canceled');
    expect(await page.locator('.toasts p').count()).toBe(0);
    await save.click();
    await expect(page.getByText('مرورگر شما از این قابلیت پشتیبانی نمیکند')).toBeVisible();
  });

  test('the link at the end of a payment brings what was bought', async ({ page, signIn }) => {
    await signIn('buyer');
    await page.goto('/Teachers');
    await expect(page.getByRole('heading', { name: 'مدرسین', exact: true })).toBeVisible();
    // A link with an unknown target must leave the page as it is, which the address below confirms
    // together with the next link.
    await openLink(page, 'kalvenmora://elsewhere');
    // The wait begins before the link is opened, so the request for the bought courses cannot slip
    // by.
    await Promise.all([page.waitForRequest(/GetUserCoursesId/), openLink(page, 'kalvenmora://success')]);
    await expect(page).toHaveURL('/Teachers');
    // Its screen does not come at first: the link is opened once, so the application must keep it.
    const screen = scriptsWith('app-payment-return');
    // Blocks the script that holds the screen of the payment's return. The retry is pressed after
    // the block is lifted, and the unsuccessful status of the link must then reach the screen.
    await page.route(screen, (route) => route.abort());
    await openLink(page, 'kalvenmora://online-payment-wallet/7?Status=NOK&Authority=A');
    const retry = page.getByRole('button', { name: 'تلاش دوباره' });
    await expect(retry).toBeVisible();
    await page.unroute(screen);
    await retry.click();
    await expect(page.getByText('کیف پول شما شارژ نشد')).toBeVisible();
  });
});

test('whoever opens a page with an ended session is back there after signing in', async ({ page, signIn, fault }) => {
  // The three addresses are a course, a product and the cart. Each round starts from a fresh
  // sign-in and ends one session, whose loss the second sign-in repairs.
  for (const address of ['/c/12', '/p/1', '/Cart']) {
    await signIn('buyer');
    await fault({ operation: 'GetUserCart', status: 401, times: 1 });
    await page.goto(address);
    await page.waitForURL('/Account');
    await signIn('buyer');
    await expect(page).toHaveURL(address);
  }
});

test('bad days are told, and leave the application usable', async ({ page, signIn, fault }) => {
  await signIn('buyer');
  // The server has forgotten the session.
  await fault({ operation: 'GetUserCart', status: 401, times: 1 });
  // This page needs no account itself, yet the refused call for the cart still leads to the
  // sign-in.
  await page.goto('/Page503');
  await expect(page).toHaveURL('/Account');

  await fault({ operation: 'Login', status: 500, times: 1 });
  await page.getByLabel('ایمیل').fill('buyer@kalvenmora.example');
  await page.getByLabel('رمز عبور').fill('kalvenmora');
  await page.getByRole('button', { name: 'ورود', exact: true }).click();
  await expect(page).toHaveURL('/Page500');

  await page.goto('/Account');
  await page.getByLabel('ایمیل').fill('buyer@kalvenmora.example');
  await page.getByLabel('رمز عبور').fill('kalvenmora');
  // Cut off after the page has loaded, so that only the sign-in call fails. The message must
  // appear without clearing the password.
  await page.context().setOffline(true);
  await page.getByRole('button', { name: 'ورود', exact: true }).click();
  await expect(page.getByRole('alert')).not.toBeEmpty();
  await expect(page.getByLabel('رمز عبور')).toHaveValue('kalvenmora');
});

test('a page stays open whatever fails beside its subject', async ({ page, signIn, fault }) => {
  await signIn('buyer');
  const start = ['GetAllHelpfulLink', 'GetSliders', 'GetAllOffCodes', 'GetSetting', 'GetUserCart'];
  const categories = ['GetAllCoursesCategory', 'GetAllProductsCategory'];
  const ofArticle = ['GetArticleTags', 'GetArticleDetailTeacherById', 'GetArticleDetailViewedShowById'];
  const ofMember = ['GetArticleDetailUserLikedById', 'AddOrUpdateUserViewedArticle'];
  const beside = [...start, ...categories, ...ofArticle, ...ofMember];
  for (const operation of beside) await fault({ operation, status: 500 });
  // A set of addresses, so a call that is repeated counts once. The poll waits for 12 different
  // failures, 5 + 2 + 3 + 2, and the article is looked at after the last of them.
  const failed = new Set<string>();
  page.on('response', (answer) => answer.status() === 500 && failed.add(answer.url()));
  await page.goto('/a/1');
  await expect.poll(() => failed.size).toBe(beside.length);
  await expect(page.getByRole('article')).toBeVisible();
  await expect(page).toHaveURL('/a/1');

  // The counterpart: when the article itself cannot be read, the page has no subject and gives way
  // to the error page.
  await fault({ operation: 'GetArticleDetailById', status: 500 });
  await page.reload();
  await expect(page).toHaveURL('/Page500');
});

test('a connection that breaks between two screens is told', async ({ page, context, signIn }) => {
  await signIn('buyer');
  await page.goto('/Account');
  await expect(page.getByText('قبلا وارد شده اید')).toBeVisible();
  await page.getByRole('button', { name: 'منو' }).click();
  const teachers = sideMenu(page).getByRole('link', { name: 'مدرسین' });
  await expect(teachers).toBeVisible();
  // Cut off with the menu already open and the target screen not yet visited, so the failure falls
  // into the change of screens.
  await context.setOffline(true);
  await teachers.click();
  await expect(page.getByText('اینترنت قطع است')).toBeVisible();
  await expect(page).toHaveURL('/');

  await context.setOffline(false);
  await page.getByRole('button', { name: 'منو' }).click();
  // The same link must work once the connection is back, without a reload of the application.
  await teachers.click();
  await expect(page.getByRole('heading', { name: 'مدرسین', exact: true })).toBeVisible();
});

test('after a release, an old page offers the new version and keeps what is typed, as often as a script is missing', async ({
  page,
}) => {
  await page.goto('/Account');
  await page.getByLabel('ایمیل').fill('half');
  // Two refusals and one consent. Each round begins by looking for the typed text, so putting the
  // offer off must keep it, and the next missing script must bring the offer up again. The reload
  // at the end empties the field.
  for (const answer of ['بعدا', 'بعدا', 'بارگذاری دوباره']) {
    await expect(page.getByLabel('ایمیل')).toHaveValue('half');
    // What the offline worker says when it finds a script neither in its cache nor on the server.
    await page.evaluate(() => {
      const data = { type: 'UNRECOVERABLE_STATE', reason: 'a script is missing' };
      navigator.serviceWorker.dispatchEvent(new MessageEvent('message', { data }));
    });
    await expect(page.getByText('نسخه جدید کالونمورا آماده است')).toBeVisible();
    // The offer must not take the focus away from somebody who is typing.
    await expect(page.getByLabel('ایمیل')).toBeFocused();
    await button(page, answer).click();
  }
  await expect(page.getByLabel('ایمیل')).toHaveValue('');
});

test('a new version that is offered meanwhile is in nobody’s way', async ({ page, signIn }) => {
  const offer = page.getByText('نسخه جدید کالونمورا آماده است');
  // Runs at each load of a page, so `??=` sets the old version once and leaves alone what the
  // application stores afterwards.
  await page.addInitScript(() => (localStorage['version'] ??= 'an older one'));
  await signIn('new');
  await page.goto('/Teachers');
  // Holding the settings lets the offer arrive at the worst moment, while the dialog of the
  // comment is open. The dialog must still take its confirmation.
  const tellVersion = await holdAnswer(page, 'GetSetting');
  await page.goto('/c/8');
  await page.getByLabel('نظر شما:').fill('از آن راضی هستم.');
  await button(page, 'ایجاد نظر').click();
  await expect(page.getByRole('alertdialog')).toBeVisible();
  tellVersion();
  await expect(offer).toBeVisible();
  await confirm(page, 'ارسال');
  await confirm(page, 'متوجه شدم');

  // It covers neither the page's foot nor a step back.
  await page.getByRole('region', { name: 'قیمت و ثبت نام' }).getByRole('button').click();
  await expect(page).toHaveURL('/Cart');
  await page.goBack();
  await expect(page).toHaveURL('/c/8');
  await button(page, 'بعدا').click();
  await expect(offer).toBeHidden();
});

test.describe('with the offline worker', () => {
  // Lets the pages of this group register a service worker, without which neither test could run.
  test.use({ serviceWorkers: 'allow' });

  // A page that was loaded before its worker is normally not controlled by it, so after `ready`
  // the page is reloaded. The poll turns the controller into a boolean, because the object itself
  // cannot be handed out of the page.
  async function takeControl(page: Page): Promise<void> {
    await page.evaluate(() =>
      navigator.serviceWorker.register('/ngsw-worker.js').then(() => navigator.serviceWorker.ready),
    );
    await page.reload();
    await expect.poll(() => page.evaluate(() => !!navigator.serviceWorker.controller)).toBe(true);
  }

  test('a second visit needs no connection', async ({ page }) => {
    await page.goto('/Account');
    await takeControl(page);
    // One more load with a connection, now through the worker, before the network is cut. The last
    // reload then has to be served from the cache.
    await page.reload();
    await expect(page.getByLabel('ایمیل')).toBeVisible();
    await page.context().setOffline(true);
    await page.reload();
    await expect(page.getByLabel('ایمیل')).toBeVisible();
  });

  test('whoever acts without a connection is told', async ({ page, context, signIn }) => {
    await signIn('buyer');
    await page.goto('/c/12');
    await takeControl(page);
    // Each round waits for the button while online, cuts the connection just before the press, and
    // reloads afterwards so that the second act starts from a fresh page.
    for (const act of ['میپسندم', 'ثبت نام در این دوره']) {
      await expect(button(page, act)).toBeVisible();
      await context.setOffline(true);
      await button(page, act).click();
      await expect(toast(page, 'اینترنت قطع است')).toBeVisible();
      await context.setOffline(false);
      await page.reload();
    }
  });
});

test.describe('two windows', () => {
  const comment = (window: Page) => window.getByLabel('نظر شما:');
  const text = 'از آن راضی هستم.';

  // Signs in through the form of a window that is already open, which keeps its state. The buyer's
  // password serves the other accounts as well.
  async function fillIn(window: Page, email: string): Promise<void> {
    await window.getByLabel('ایمیل').fill(email);
    await window.getByLabel('رمز عبور').fill(credentials('buyer').password);
    await button(window, 'ورود').click();
  }

  // Ends the shared session: the first call for the cart is refused and the window goes to the
  // sign-in. The fault is then used up, so the next sign-in succeeds.
  async function expire(window: Page, fault: (fault: { operation: string; status: number; times: number }) => unknown) {
    await fault({ operation: 'GetUserCart', status: 401, times: 1 });
    await window.goto('/Cart');
    await expect(window).toHaveURL('/Account');
  }

  test("are not in each other's way when a member signs in in both, whatever the spelling", async ({
    page,
    context,
    signIn,
  }) => {
    const other = await context.newPage();
    // The form is opened before the first window signs in, so this window can still sign in a
    // second time.
    await other.goto('/Account');
    await expect(other.getByLabel('ایمیل')).toBeVisible();
    await signIn('buyer');
    const tokenOf = (request: Request) => request.headers()['authorization'];
    const [first] = await Promise.all([page.waitForRequest(/GetUserCart$/), page.goto('/c/9')]);
    await comment(page).fill(text);
    // Waits for the first window to send a call with a token other than its first. It has to
    // listen before the second sign-in, after which the window takes over the new token by itself.
    const hasFollowed = page.waitForRequest((request) => !!tokenOf(request) && tokenOf(request) !== tokenOf(first));
    // Spaces and capitals must not make this another member, or the first window would drop its
    // text.
    await fillIn(other, ' Buyer@Kalvenmora.example ');
    await expect(other).toHaveURL('/');
    const token = tokenOf(await hasFollowed);
    await expect(comment(page)).toHaveValue(text);
    await expect(page).toHaveURL('/c/9');

    const sent = page.waitForRequest(/SendComment$/);
    await button(page, 'ایجاد نظر').click();
    await confirm(page, 'ارسال');
    // The comment must go out with the token of the second sign-in, not the one the page was
    // loaded with.
    expect(tokenOf(await sent)).toBe(token);
    await expect(page.getByText('نظر شما پس از تایید به نمایش در می آید')).toBeVisible();
  });

  test('keep what is typed when the session ends by itself, and each goes back to its own page', async ({
    page,
    context,
    signIn,
    fault,
  }) => {
    await signIn('buyer');
    await page.goto('/c/9');
    await comment(page).fill(text);
    const other = await context.newPage();
    await expire(other, fault);
    // The first window follows to the sign-in though the refused call was made in the other. Each
    // must remember its own page, as the two addresses below differ.
    await expect(page).toHaveURL('/Account');

    await fillIn(other, 'buyer@kalvenmora.example');
    await expect(other).toHaveURL('/Cart');
    await expect(page).toHaveURL('/c/9');
    await expect(comment(page)).toHaveValue(text);
  });

  test('come from the sign-in to the page that needed it, also the one that was opened there', async ({
    page,
    context,
  }) => {
    await page.goto('/UserPanel/1');
    await expect(page).toHaveURL('/Account');
    const other = await context.newPage();
    await other.goto('/Account');
    await fillIn(other, 'buyer@kalvenmora.example');
    // This window was opened at the sign-in and has no page of its own to return to, so it takes
    // the one that the first window was refused.
    await expect(other).toHaveURL('/UserPanel/1');
    await expect(page).toHaveURL('/UserPanel/1');
  });

  test('show nothing of a member who signs out in one of them', async ({ page, context, signIn }) => {
    await signIn('buyer');
    await page.goto('/c/9');
    await comment(page).fill(text);
    const other = await context.newPage();
    await other.goto('/Page503');
    await button(other, 'منو').click();
    await button(other, 'خروج از حساب').click();
    await button(other, 'خروج').click();
    await expect(page).toHaveURL('/Account');
    // A step back after the sign-out must show the course as a visitor sees it. The link to sign
    // in has replaced the field, and the typed text with it.
    await page.goBack();
    await expect(page.getByRole('link', { name: 'برای ثبت نظر وارد شوید' })).toBeVisible();
    await expect(page.locator('textarea')).toHaveCount(0);
  });

  test('go back to what a sign-out has covered, once the same member is back', async ({ page, context, signIn }) => {
    await signIn('buyer');
    await page.goto('/c/9');
    await comment(page).fill(text);
    const other = await context.newPage();
    await other.goto('/Page503');
    await button(other, 'منو').click();
    await button(other, 'خروج از حساب').click();
    await button(other, 'خروج').click();
    await expect(page).toHaveURL('/Account');
    // Waits until the sign-out has finished here too, before the form is filled in again.
    await expect(other).toHaveURL('/Account');
    await fillIn(other, 'buyer@kalvenmora.example');
    await expect(other).toHaveURL('/');
    await expect(page).toHaveURL('/c/9');
    await expect(comment(page)).toHaveValue(text);
  });

  test('both belong to whoever signs in last', async ({ page, context, signIn }) => {
    const other = await context.newPage();
    await other.goto('/Account');
    await expect(other.getByLabel('ایمیل')).toBeVisible();
    await signIn('buyer');
    await page.goto('/c/9');
    await comment(page).fill(text);
    // Another member makes the first window load anew, which clears the text of the member before.
    // The wait for `load` starts before the sign-in, since the reload may follow at once.
    await Promise.all([page.waitForEvent('load'), fillIn(other, 'new@kalvenmora.example')]);
    await expect(page).toHaveURL('/c/9');
    await expect(comment(page)).toHaveValue('');
    await button(page, 'منو').click();
    await expect(page.getByText('new@kalvenmora.example')).toBeVisible();
  });
});

// Runs once for the same member and once for another, because a change of member may take a
// different way back to the page.
for (const next of ['buyer', 'new'] as const) {
  test(`after ${next} has signed in on the way, a step back leads to the page before`, async ({
    page,
    signIn,
    fault,
  }) => {
    await signIn('buyer');
    await page.goto('/Teachers');
    await button(page, 'منو').click();
    // The refusal comes with the details of the cart, so the session ends during a change of
    // screens inside the application and not while a page loads.
    await fault({ operation: 'GetUserCartDetail2', status: 401, times: 1 });
    await sideMenu(page).getByRole('link', { name: 'سبد خرید' }).click();
    await page.waitForURL('/Account');
    await signIn(next);
    await expect(page).toHaveURL('/Cart');
    await expect(page.getByText('سبد خرید شما خالی است')).toBeVisible();
    // The sign-in must leave no entry of its own in the history. Otherwise this step would end at
    // `/Account` instead of the page from which the cart was opened.
    await page.goBack();
    await expect(page).toHaveURL('/Teachers');
  });
}
