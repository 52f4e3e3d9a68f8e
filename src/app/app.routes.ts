/*
 * Leads addresses to code that is loaded on first use: the router walks the table from the top,
 * takes the first entry that fits, and loads its child routes or its component by a dynamic
 * import. Order therefore carries meaning: at the top level the exact paths come first, then the
 * entries made by aliases, and the wildcard last. The data given here is what AppComponent reads
 * from the deepest active route to describe the document. Loaders and data that several entries
 * need are constants, spread into them.
 */
import type { Routes } from '@angular/router';
import {
  ActiveAdminGuard,
  AdminGuard,
  BuyerGuard,
  SellerEditGuard,
  SellerGuard,
  SuperAdminGuard,
  TeacherEditGuard,
  TeacherGuard,
  VisitorGuard,
} from './core/session/guards.ts';
import { CourseIdGuard, ProductIdGuard } from './core/navigation/id-guards.ts';
import { aliases, errorData, pageData } from './core/navigation/route-table.ts';

/**
 * Serves both '' and 'Home'. The '' entry needs pathMatch 'full': an empty path is a prefix of any
 * address, so without it the router would try the home routes first for all of them.
 */
const home = () => import('./pages/home/home.routes.ts').then((file) => file.routes);
/**
 * Gives the whole module, since 'Questions' takes courseRoutes from it and 'ProductQuestions'
 * takes productRoutes.
 */
const questions = () => import('./pages/questions/questions.routes.ts');
/**
 * Spread into 'p/:id' and 'Products/Id/:id', so that both addresses keep the same guard and the
 * same pages. A guard added here holds for both.
 */
const product = {
  canActivate: [ProductIdGuard],
  loadChildren: () => import('./pages/product-by-id/product-by-id.routes.ts').then((file) => file.routes),
};
const applicants = () => import('./pages/panels/people/applicants.ts');
const article = () => import('./pages/article/article-by-id.ts');
/**
 * Needed by two entries: one without children must use up the whole address, so '/AccessDenied/x'
 * passes over the first and is taken by 'AccessDenied/:msg'.
 */
const accessDenied = () => import('./pages/access-denied/access-denied.ts').then((file) => file.AccessDeniedComponent);
const notFound = () => import('./pages/page404/page404.ts').then((file) => file.Page404Component);

/**
 * Gives '/', '/Home' and '/Product' the same title and description; only ogUrl differs. The result
 * has a data key of its own, so it is spread into a route and not assigned to its data.
 */
const landing = (ogUrl: string) => ({
  data: {
    title: 'کالونمورا - آموزش تیونینگ و تقویت موتور, نصب توربوشارژر و سوپرشارژر',
    description:
      'کالونمورا مرجع اصلی آموزش تیونینگ موتور ,آموزش نصب توربوشارژ و سوپرشارژ ,تقویت تنفس طبیعی موتور ,آموزش ساخت هدرز,آموزش صافکاری و نقاشی بدنه و تعمیر موتور و گیربکس خودرو است',
    ogUrl,
  },
});
const denied = pageData('/AccessDenied', 'دسترسی غیر مجاز', 'صفحه ی دسترسی غیر مجاز');

/** The site map. What no line matches, below a guarded panel too, ends at the last one. */
export const routes: Routes = [
  { path: '', pathMatch: 'full', loadChildren: home, ...landing('/') },
  { path: 'Home', loadChildren: home, ...landing('/') },
  { path: 'Course', loadChildren: () => import('./pages/course/course.routes.ts').then((file) => file.routes) },
  {
    path: 'c/:id',
    canActivate: [CourseIdGuard],
    // This entry has no component, so its child routes inherit its parameters: for '/c/12' a page
    // below finds the id '12'. Data is inherited in the same way, where an entry gives some.
    loadChildren: () => import('./pages/course-by-id/course-by-id.routes.ts').then((file) => file.routes),
  },
  { path: 'Teachers', loadChildren: () => import('./pages/teachers/teachers.routes.ts').then((file) => file.routes) },
  { path: 'Questions', loadChildren: () => questions().then((file) => file.courseRoutes) },

  {
    path: 'Product',
    // Paths are compared by whole segments, so '/Products' and '/ProductQuestions' don't end here
    // although they begin with the same letters.
    loadChildren: () => import('./pages/product/product.routes.ts').then((file) => file.routes),
    ...landing('/Product'),
  },
  {
    path: 'Products',
    children: [
      { path: 'Id/:id', ...product },
      ...aliases('Id/:id', ['id/:id']),
      { path: '', loadChildren: () => import('./pages/products/products.routes.ts').then((file) => file.routes) },
    ],
  },
  { path: 'p/:id', ...product },
  { path: 'ProductQuestions', loadChildren: () => questions().then((file) => file.productRoutes) },

  {
    path: 'RidirIrov',
    // No data is given here. Unless a child route brings a title, AppComponent returns early and
    // the document keeps the description of the page before.
    loadChildren: () => import('./pages/ridir-irov/ridir-irov.routes.ts').then((file) => file.routes),
  },

  {
    path: 'Article',
    loadChildren: () => import('./pages/article/article.routes.ts').then((file) => file.routes),
    ...pageData('/Article', 'مقاله های آموزش تیونینگ'),
  },
  { path: 'a/:id', loadComponent: () => article().then((file) => file.ArticleByIdComponent) },
  {
    path: 'pa/:id',
    // The data is computed once, when the table is built, so '/pa/5' and '/pa/9' share it.
    loadComponent: () => article().then((file) => file.ProductArticleByIdComponent),
    ...pageData('/ProductArticle', 'مقاله های آموزش تیونینگ'),
  },

  { path: 'Cart', loadChildren: () => import('./pages/cart/cart.routes.ts').then((file) => file.routes) },
  { path: 'Exam', loadChildren: () => import('./pages/exam/exam.routes.ts').then((file) => file.routes) },
  { path: 'Degree/:id', loadChildren: () => import('./pages/degree/degree.routes.ts').then((file) => file.routes) },

  {
    path: 'Account',
    canActivate: [VisitorGuard],
    // The router needs the child routes to match the rest of the address, so it loads them before
    // it asks canActivate. The guard decides about entering the pages, not about fetching this
    // code.
    loadChildren: () => import('./pages/account/account.routes.ts').then((file) => file.routes),
  },
  {
    path: 'UserPanel',
    canActivate: [BuyerGuard],
    // The guard is asked on the way in from elsewhere, but not again for a move from one child
    // page to another, as this entry stays active meanwhile.
    loadChildren: () => import('./pages/user-panel/user-panel.routes.ts').then((file) => file.routes),
  },
  {
    path: 'TeacherPanel',
    canActivate: [TeacherGuard],
    // When no child fits the rest of the address, the router gives this entry up and goes on down
    // the table. Its guard isn't asked then, because guards run only for the entries that were
    // matched in the end.
    loadChildren: () => import('./pages/panels/teacher-panel.routes.ts').then((file) => file.routes),
    ...pageData('/TeacherPanel', 'پنل مدرس', 'صفحه ی پنل مدرس'),
  },
  {
    path: 'SellerPanel',
    canActivate: [SellerGuard],
    loadChildren: () => import('./pages/panels/seller-panel.routes.ts').then((file) => file.routes),
    ...pageData('/SellerPanel', 'پنل فروشنده', 'صفحه ی پنل فروشنده'),
  },
  {
    path: 'AdminPanel',
    canActivate: [AdminGuard],
    loadChildren: () => import('./pages/panels/admin-panel.routes.ts').then((file) => file.routes),
    ...pageData('/AdminPanel', 'مدیریت', 'صفحه ی مدیریت'),
  },
  {
    path: 'SuperAdminPanel',
    canActivate: [SuperAdminGuard],
    loadChildren: () => import('./pages/panels/super-admin-panel.routes.ts').then((file) => file.routes),
    ...pageData('/SuperAdminPanel', 'مدیریت اصلی', 'صفحه ی مدیریت اصلی'),
  },
  {
    path: 'TeacherEdit',
    canActivate: [TeacherEditGuard],
    // Shares its module with 'SellerEdit': whichever is opened first loads the code of both.
    loadComponent: () => applicants().then((file) => file.TeacherEditComponent),
    ...pageData('/TeacherEdit', 'پروفایل مدرس'),
  },
  {
    path: 'SellerEdit',
    canActivate: [SellerEditGuard],
    loadComponent: () => applicants().then((file) => file.SellerEditComponent),
    ...pageData('/SellerEdit', 'پروفایل فروشنده'),
  },

  {
    path: 'InstagramBot',
    canActivate: [ActiveAdminGuard],
    // Stands beside 'AdminPanel' and not below it, so AdminGuard doesn't cover this page and it
    // must name a guard itself.
    loadComponent: () => import('./pages/panels/site/instagram-bot.ts').then((file) => file.InstagramBotComponent),
    ...pageData('/InstagramBot', 'ربات اینستاگرام | Instagram Bot'),
  },

  {
    path: 'Suport',
    canActivate: [BuyerGuard],
    // The path, the address in pageData and the name in the alias list below are separate texts:
    // whoever renames one has to change the others.
    loadComponent: () => import('./pages/suport/suport.ts').then((file) => file.SuportComponent),
    ...pageData('/Suport', 'تماس با ما | درباره ی ما', 'صفحه ی تماس با ما | درباره ی ما'),
  },
  {
    path: 'CommonQuestions',
    loadComponent: () =>
      import('./pages/common-questions/common-questions.ts').then((file) => file.CommonQuestionsComponent),
    ...pageData('/CommonQuestions', 'سوالات متداول', 'صفحه ی سوالات متداول'),
  },
  {
    path: 'About',
    loadComponent: () => import('./pages/about/about.ts').then((file) => file.AboutComponent),
    ...pageData('/About', 'درباره ی ما | تماس با ما', 'صفحه ی درباره ما | تماس با ما'),
  },
  {
    path: 'RurudeRira',
    // AppComponent puts the title in front of this text when it writes the document's description.
    loadComponent: () => import('./pages/rurude-rira/rurude-rira.ts').then((file) => file.RurudeRiraComponent),
    data: {
      title: 'کالونمورا - مسیر تیونر موفق | Tuning Road | تیونینگ',
      description:
        'مسیر تیونر موفق | Tuning Road | تیونینگ | به کمک نقشه ی تیونینگ به سادگی تیونر شوید و تیونینگ کنید | آموزش تیونینگ و تقویت موتور, نصب توربوشارژر و سوپرشارژر',
      ogUrl: '/RurudeRira',
    },
  },
  {
    path: 'PrivacyPolicy',
    loadComponent: () => import('./pages/privacy-policy/privacy-policy.ts').then((file) => file.PrivacyPolicyComponent),
    ...pageData('/Privacypolicy', 'سیاست حفظ حریم شخصی', 'صفحه ی سیاست حفظ حریم شخصی'),
  },
  {
    path: 'PayRules',
    loadComponent: () => import('./pages/pay-rules/pay-rules.ts').then((file) => file.PayRulesPage),
    data: {
      title: 'کالونمورا - شرايط و قوانین فروشگاه',
      description: 'کالونمورا | شرايط و قوانین فروشگاه | صفحه ی قوانین پرداخت و بازگشت وجه',
      ogUrl: '/PayRules',
    },
  },

  { path: 'AccessDenied', loadComponent: accessDenied, ...denied },
  { path: 'AccessDenied/:msg', loadComponent: accessDenied, ...denied },
  {
    path: 'Page500',
    loadComponent: () => import('./pages/page500/page500.ts').then((file) => file.Page500Component),
    data: errorData(500),
  },
  {
    path: 'Page503',
    loadComponent: () => import('./pages/page500/page500.ts').then((file) => file.Page503Component),
    data: errorData(503),
  },
  { path: 'Page404', loadComponent: notFound, data: errorData(404) },

  ...[
    'Home',
    'Course',
    'Teachers',
    'Questions',
    'Product',
    'Products',
    'ProductQuestions',
    'Article',
    'Cart',
    'Exam',
    'Account',
    'UserPanel',
    'TeacherPanel',
    'SellerPanel',
    'AdminPanel',
    'SuperAdminPanel',
    'TeacherEdit',
    'InstagramBot',
    'Suport',
    'About',
    'RurudeRira',
    'PrivacyPolicy',
    'PayRules',
    'RidirIrov',
    'AccessDenied',
    'Page404',
    'Page500',
    'Page503',
  ].flatMap((path) => aliases(path)),
  ...aliases('c', ['C']),
  ...aliases('p', ['P']),
  ...aliases('a', ['A']),
  ...aliases('pa', ['PA']),
  { path: '**', loadComponent: notFound, data: errorData(404) },
];
