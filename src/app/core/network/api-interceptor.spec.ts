/*
 * Sends calls of the real services through `ApiInterceptor` and plays the back end by hand: a test
 * subscribes, answers the waiting request with a status, then looks at where the router was sent,
 * whether the session still stands and which return address was stored. Router and messages are
 * mocks, while the session, the storage and the browser's address are real and therefore reset
 * before each test. The mocked router remembers what it was told to open, so one failure can
 * influence how the next is handled.
 */
import { HttpClient, provideHttpClient, withInterceptors } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { NavigationStart, Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { type Observable, of } from 'rxjs';
import { CourseService } from '../../services/course.service.ts';
import { OrderService } from '../../services/order.service.ts';
import { ApiInterceptor } from './api-interceptor.ts';
import { quietly } from './quiet-calls.ts';
import { followDepartures } from '../navigation/here.ts';
import { UiHelper } from '../overlays/ui-helper.ts';
import { UserSession } from '../session/user-session.ts';

describe('the way to the back end', () => {
  const ui = { toast: vi.fn(), notice: vi.fn() };
  /** Which address a navigation is opening right now. */
  let opening: string | undefined;
  // `navigateByUrl` stores the address and `currentNavigation` reports it from then on, like a
  // navigation that never ends. Addresses are plain strings here, which is why `String` is enough
  // to serialize them.
  const router = {
    events: of(new NavigationStart(1, '/')),
    navigateByUrl: vi.fn((address: string) => (opening = address)),
    currentNavigation: () => opening && { extractedUrl: opening },
    serializeUrl: String,
  };
  let http: HttpTestingController;
  let session: UserSession;

  // `clearAllMocks` forgets the recorded calls but leaves `navigateByUrl` its implementation, so
  // it goes on setting `opening`. The sign-in is awaited so that every test starts with 'token-1'
  // in place.
  beforeEach(async () => {
    vi.clearAllMocks();
    localStorage.clear();
    sessionStorage.clear();
    opening = undefined;
    history.replaceState(null, '', '/');
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(withInterceptors([ApiInterceptor])),
        provideHttpClientTesting(),
        { provide: UiHelper, useValue: ui },
        { provide: Router, useValue: router },
        { provide: NavController, useValue: {} },
      ],
    });
    // Other files may have left it on its way from elsewhere.
    followDepartures(TestBed.inject(Router));
    http = TestBed.inject(HttpTestingController);
    session = TestBed.inject(UserSession);
    await session.signIn({ token: 'token-1', roles: { Buyer: 'Active' } }, 'a@b.example');
  });

  it('sends arguments in the form that each operation wants', () => {
    const courses = TestBed.inject(CourseService);
    courses.GetCourseDetailById(8).subscribe();
    courses.AddOrUpdateUserLikedCourse({ id: 8, like: false }).subscribe();
    courses.GetHomeNewCourses({ count: 9 }).subscribe();
    TestBed.inject(OrderService).GetUserCart().subscribe();

    const sent = http
      .match(() => true)
      .map(({ request }) => [request.method, request.urlWithParams, request.serializeBody()]);
    // Rows follow the order of the subscriptions above. A bare id travels as the JSON body '8',
    // while the like puts its arguments into the query.
    expect(sent).toEqual([
      ['POST', '/api/Course/GetCourseDetailById', '8'],
      ['POST', '/api/Course/AddOrUpdateUserLikedCourse?id=8&like=false', '{"responseType":"json"}'],
      ['GET', '/api/Course/GetHomeNewCourses?count=9', null],
      ['POST', '/api/Order/GetUserCart', null],
    ]);
  });

  // Functions rather than observables, because the table below is built before `beforeEach` has
  // set up the injector. Their names also appear in the titles of the tests.
  const act = (): Observable<unknown> => TestBed.inject(OrderService).AddCourseById(8);
  const readCourse = (): Observable<unknown> => TestBed.inject(CourseService).GetCourseDetailById(8);
  const readTags = (): Observable<unknown> => TestBed.inject(CourseService).GetCourseTags(8);
  const noteVisit = (): Observable<unknown> => TestBed.inject(CourseService).AddOrUpdateUserViewedCourse({ id: 8 });

  // The same 500 opens the error page for `act` and `readCourse` but not for `readTags` and
  // `noteVisit`, so the call decides as well as the status. Of the statuses listed, 401 alone ends
  // the session.
  it.each([
    { status: 500, call: act, address: '/Page500' },
    { status: 500, call: readCourse, address: '/Page500' },
    { status: 500, call: readTags, address: undefined },
    { status: 500, call: noteVisit, address: undefined },
    { status: 503, call: act, address: undefined },
    { status: 401, call: readTags, address: '/Account' },
  ])('opens $address after $status to $call.name, and the caller still learns of the failure', (row) => {
    const { status, call, address } = row;
    const failed = vi.fn();
    call().subscribe({ error: failed });
    // Matching by header also proves that the token was attached: without it `expectOne` would
    // find nothing and throw.
    http
      .expectOne(({ headers }) => headers.get('Authorization') === 'Bearer token-1')
      .flush('', { status, statusText: '-' });
    // Flattened, the calls become a list of addresses: one call gives ['/Page500'], none gives [].
    // A second navigation would fail here too.
    expect(router.navigateByUrl.mock.calls.flat()).toEqual(address ? [address] : []);
    expect(failed).toHaveBeenCalledOnce();
    expect(session.IsLoggedIn()).toBe(status !== 401);
  });

  it('leads whoever had an ended session back to what was being opened', () => {
    // Before its first navigation the router knows no address, and all calls of a start are refused together.
    history.replaceState(null, '', '/c/12?from=mail');
    for (const call of [1, 2, 3]) {
      TestBed.inject(CourseService)
        .GetCourseDetailById(call)
        .subscribe({ error: () => undefined });
    }
    // All three requests are out before the first is refused. That refusal sets `opening` to
    // '/Account', and the later ones must not store this as the address to return to.
    for (const call of http.match(() => true)) call.flush('', { status: 401, statusText: '-' });
    // What the page asks for without a session is refused, too, while the sign-in opens.
    TestBed.inject(OrderService)
      .GetUserCart()
      .subscribe({ error: () => undefined });
    http.expectOne(() => true).flush('', { status: 401, statusText: '-' });
    expect(opening).toBe('/Account');
    expect(localStorage.getItem('returnUrl')).toBe('/c/12?from=mail');
  });

  it.each([
    '/Cart/OnlinePayment/5-7?Status=OK&Authority=A',
    '/cart/phonePayment/5-7?Status=OK&Authority=A',
    '/Cart/OnlinePaymentWallet/5?Status=OK&Authority=A',
    '/Cart/PhoneWallet/5?Status=OK&Authority=A',
    '/Cart/OnlinePaymentPayAgain/5-7?Status=OK&Authority=A',
    '/Cart/PhoneOnlinePaymentPayAgain/5-7?Status=OK&Authority=A',
    '/Exam/OnlinePaymentExam/5-7?Status=OK&Authority=A',
    '/Exam/9/OnlinePaymentExamPhone/5-7?Status=OK&Authority=A',
  ])('lets no failure lead away from %s, neither once it is open nor before', (address) => {
    // Sends one call and refuses it at once, so that each use below meets the state left by the
    // one before.
    const fail = (status: number) => {
      act().subscribe({ error: () => undefined });
      http.expectOne(() => true).flush('', { status, statusText: '-' });
    };
    // First the payment's address is only on its way, with the browser still at '/'. Then nothing
    // is being opened and the browser itself stands there. The 401 comes last because it ends the
    // session, which must happen even here, though without a sign-in screen or a stored return
    // address.
    opening = address;
    fail(500);
    opening = undefined;
    history.replaceState(null, '', address);
    fail(500);
    fail(401);
    expect(router.navigateByUrl).not.toHaveBeenCalled();
    expect(session.IsLoggedIn()).toBe(false);
    expect(localStorage.getItem('returnUrl')).toBeNull();
  });

  it('does not let a late refusal end the session of the next member', async () => {
    TestBed.inject(OrderService)
      .GetUserCart()
      .subscribe({ error: () => undefined });
    // The request left with 'token-1' and is still unanswered when the next member signs in, so
    // its refusal concerns a token no longer in use.
    await session.signIn({ token: 'token-2', roles: { Buyer: 'Active' } }, 'c@d.example');
    http.expectOne(() => true).flush('', { status: 401, statusText: '-' });
    expect(session.token()).toBe('token-2');
  });

  it('does not let a refusal end the session that another window has begun', async () => {
    TestBed.inject(OrderService)
      .GetUserCart()
      .subscribe({ error: () => undefined });
    // A second instance made outside the injector plays the other window; `session` is not told
    // directly.
    await new UserSession().signIn({ token: 'token-2', roles: {} }, 'a@b.example');
    http.expectOne(() => true).flush('', { status: 401, statusText: '-' });
    // The new token may arrive only after the refusal, hence the repeated check. Looking at the
    // router afterwards also catches a navigation that came during the wait.
    await vi.waitFor(() => expect(session.token()).toBe('token-2'));
    expect(router.navigateByUrl).not.toHaveBeenCalled();
  });

  // Status 0 is how `HttpClient` reports that no answer came. The caller still gets the error, but
  // even a 401 leaves the session alone when the call is wrapped in `quietly`.
  it.each([0, 401, 403, 500])('tells nothing and leads nowhere after %s, where nobody has asked', (status) => {
    const failed = vi.fn();
    quietly(TestBed.inject(OrderService).GetUserCart()).subscribe({ error: failed });
    http.expectOne(() => true).flush('', { status, statusText: '-' });
    expect(failed).toHaveBeenCalled();
    for (const reaction of [ui.toast, ui.notice, router.navigateByUrl]) expect(reaction).not.toHaveBeenCalled();
    expect(session.IsLoggedIn()).toBe(true);
  });

  it('gives outside services neither the token nor a say about the session', () => {
    TestBed.inject(HttpClient)
      .get('https://lookup.example/where')
      .subscribe({ error: () => undefined });
    // The filter is itself the check: a request carrying the header would not match, and
    // `expectOne` would throw.
    const { request } = http.expectOne(({ headers }) => !headers.has('Authorization'));
    expect(request.url).toBe('https://lookup.example/where');
    http.match(() => true);
    expect(session.IsLoggedIn()).toBe(true);
  });
});
