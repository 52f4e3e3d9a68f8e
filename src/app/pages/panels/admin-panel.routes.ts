/*
 * Declares the admin panel as one object and derives two things from it: the menu page, which
 * draws the object through `app-panel-menu`, and the exported routes, which `panelRoutes` makes
 * from the same object and that page. The names under `screens` are the link between the parts,
 * since `withId`, `spellings` and the menu entries refer to screens by them. Icons are imported up
 * front because the menus hold them as values, while the code of a screen is imported only when
 * its loader function runs.
 */
import { Component } from '@angular/core';
import accessibilityOutline from 'icons/accessibility-outline.svg';
import addCircleOutline from 'icons/add-circle-outline.svg';
import albumsOutline from 'icons/albums-outline.svg';
import alertCircleOutline from 'icons/alert-circle-outline.svg';
import businessOutline from 'icons/business-outline.svg';
import cashOutline from 'icons/cash-outline.svg';
import chatboxOutline from 'icons/chatbox-outline.svg';
import checkboxOutline from 'icons/checkbox-outline.svg';
import closeCircleOutline from 'icons/close-circle-outline.svg';
import happyOutline from 'icons/happy-outline.svg';
import helpOutline from 'icons/help-outline.svg';
import imagesOutline from 'icons/images-outline.svg';
import logoInstagram from 'icons/logo-instagram.svg';
import syncCircleOutline from 'icons/sync-circle-outline.svg';
import { PanelMenuComponent } from './kit/panel-menu.ts';
import { allBut, definePanel, panelRoutes } from './kit/panel-routes.ts';

/**
 * A new screen needs a loader under `screens` and, to be offered in the panel, a menu entry of
 * name, label and icon. A renamed screen has to be renamed in `withId`, `spellings` and `menus` as
 * well. The first menu belongs to the school and the second to the shop; `HelpfulLink`, `OffCode`
 * and `ProductSliders` stand in both, so a change to one of these screens shows in both places. In
 * `spellings`, the first argument of `allBut` is the screen's name and the others are variants of
 * it, differing in letter case.
 */
const panel = definePanel({
  root: '/AdminPanel',
  heading: 'مدیریت',
  title: 'پنل مدیر',
  screens: {
    // Approval
    CourseState: () => import('./approval/item-states.ts').then((file) => file.CourseStateComponent),
    // Comes from the same file as `CourseState`. A module is evaluated once, so whichever of the
    // two opens second reuses what the first has loaded.
    ProductState: () => import('./approval/item-states.ts').then((file) => file.ProductStateComponent),
    // This screen and `ProductArticleState` run the same set-up function, which gets only a
    // different noun. A change there touches both the school's and the shop's articles.
    ArticleState: () => import('./approval/article-states.ts').then((file) => file.ArticleStateComponent),
    ProductArticleState: () => import('./approval/article-states.ts').then((file) => file.ProductArticleStateComponent),
    CourseVideoState: () => import('./approval/video-states.ts').then((file) => file.CourseVideoStateComponent),
    ProductVideoState: () => import('./approval/video-states.ts').then((file) => file.ProductVideoStateComponent),
    // The image screens also pull in their gallery dialogs with this import, so opening a gallery
    // later needs no further download of its code.
    CourseImageState: () => import('./approval/image-states.ts').then((file) => file.CourseImageStateComponent),
    ProductImageState: () => import('./approval/image-states.ts').then((file) => file.ProductImageStateComponent),
    // The four deletion screens share one picker template and one delete routine; a tap on a row
    // starts the deletion, with no detail page between.
    DeleteCourse: () => import('./approval/deletion.ts').then((file) => file.DeleteCourseComponent),
    DeleteProduct: () => import('./approval/deletion.ts').then((file) => file.DeleteProductComponent),
    DeleteArticle: () => import('./approval/deletion.ts').then((file) => file.DeleteArticleComponent),
    DeleteProductArticle: () => import('./approval/deletion.ts').then((file) => file.DeleteProductArticleComponent),

    // Products
    ProductDesigns: () => import('./products/review-pages.ts').then((file) => file.AdminProductDesignsComponent),
    // The loader's key and the exported class need not match: `FurtherDetail` picks
    // `AdminFurtherDetailComponent`. The key is what the menus use, the class name only what the
    // file exports.
    FurtherDetail: () => import('./products/review-pages.ts').then((file) => file.AdminFurtherDetailComponent),

    // Catalogue
    AddCategory: () => import('./catalogue/categories.ts').then((file) => file.AddCategoryComponent),
    // Six category screens, three for the school and three for the shop, come from this one file,
    // so opening the first of them brings the code of all six.
    EditCategory: () => import('./catalogue/categories.ts').then((file) => file.EditCategoryComponent),
    DeleteCategory: () => import('./catalogue/categories.ts').then((file) => file.DeleteCategoryComponent),
    // The shop's counterpart of `AddCategory`. It appears in the second menu under the same label,
    // so only the menu it stands in tells the two apart for the user.
    AddProductCategory: () => import('./catalogue/categories.ts').then((file) => file.AddProductCategoryComponent),
    EditProductCategory: () => import('./catalogue/categories.ts').then((file) => file.EditProductCategoryComponent),
    DeleteProductCategory: () =>
      import('./catalogue/categories.ts').then((file) => file.DeleteProductCategoryComponent),
    // Tags have four screens, one for each of courses, products, articles and product articles,
    // and each sits in the menu of its own side.
    CourseTag: () => import('./catalogue/tags.ts').then((file) => file.CourseTagComponent),
    ProductTag: () => import('./catalogue/tags.ts').then((file) => file.ProductTagComponent),
    ArticleTag: () => import('./catalogue/tags.ts').then((file) => file.ArticleTagComponent),
    ProductArticleTag: () => import('./catalogue/tags.ts').then((file) => file.ProductArticleTagComponent),
    LikedCourses: () => import('./catalogue/likes.ts').then((file) => file.LikedCoursesComponent),
    LikedProduct: () => import('./catalogue/likes.ts').then((file) => file.LikedProductComponent),
    LikedArticles: () => import('./catalogue/likes.ts').then((file) => file.LikedArticlesComponent),
    // Singular here, while the variants given in `spellings` all end in the plural `articles`.
    // They are written out as a plain list instead of going through `allBut`.
    LikedProductArticle: () => import('./catalogue/likes.ts').then((file) => file.LikedProductArticleComponent),

    // Inboxes
    Questions: () => import('./inbox/inboxes.ts').then((file) => file.AdminQuestionsComponent),
    // Named in `withId`, like the other three inboxes of questions and comments.
    ProductQuestions: () => import('./inbox/inboxes.ts').then((file) => file.AdminProductQuestionsComponent),
    Comments: () => import('./inbox/inboxes.ts').then((file) => file.AdminCommentsComponent),
    ProductComments: () => import('./inbox/inboxes.ts').then((file) => file.AdminProductCommentsComponent),
    // The six report screens for single subjects are all named in `withId`, and all have an empty
    // list in `spellings`. Their classes end in `Page`, not `Component`, which the loaders have to
    // follow.
    ReportCourse: () => import('./inbox/report-pages.ts').then((file) => file.ReportCoursePage),
    ReportCourseComment: () => import('./inbox/report-pages.ts').then((file) => file.ReportCourseCommentPage),
    ReportCourseQuestion: () => import('./inbox/report-pages.ts').then((file) => file.ReportCourseQuestionPage),
    ReportProduct: () => import('./inbox/report-pages.ts').then((file) => file.ReportProductPage),
    ReportProductComment: () => import('./inbox/report-pages.ts').then((file) => file.ReportProductCommentPage),
    ReportProductQuestion: () => import('./inbox/report-pages.ts').then((file) => file.ReportProductQuestionPage),
    // Not named in `withId`, unlike the six report screens above, and without an entry in either
    // menu. Adding it to a menu takes a tuple of name, label and icon like the rest.
    Reports: () => import('./inbox/reports-hub.ts').then((file) => file.ReportsPage),

    // Exams
    Exam: () => import('./exams/exam-pages.ts').then((file) => file.AdminExamComponent),

    // People
    ActivateTeacher: () => import('./people/accounts.ts').then((file) => file.ActivateTeacherComponent),
    // Listed in the shop's menu, while `ActivateTeacher` from the same file is listed in the
    // school's.
    ActivateSeller: () => import('./people/accounts.ts').then((file) => file.ActivateSellerComponent),

    // Money
    Students: () => import('./money/students.ts').then((file) => file.AdminStudentsComponent),
    Customers: () => import('./people/placeholders.ts').then((file) => file.AdminCustomersComponent),

    // Site
    OffCode: () => import('./site/off-code.ts').then((file) => file.OffCodeComponent),
    // Stands in both menus under one name, so both entries lead to this same screen.
    HelpfulLink: () => import('./site/helpful-link.ts').then((file) => file.HelpfulLinkComponent),
    // Also in both menus, and given an empty list in `spellings`.
    ProductSliders: () => import('./site/product-sliders.ts').then((file) => file.ProductSlidersPage),
    InstagramBot: () => import('./site/instagram-bot.ts').then((file) => file.AdminInstagramBotComponent),
  },
  withId: [
    'Questions',
    'ProductQuestions',
    'Comments',
    'ProductComments',
    'Exam',
    'ReportCourse',
    'ReportCourseComment',
    'ReportCourseQuestion',
    'ReportProduct',
    'ReportProductComment',
    'ReportProductQuestion',
  ],
  spellings: {
    ...allBut('AddProductCategory', 'AddproductCategory', 'addproductCategory'),
    ...allBut('EditProductCategory', 'EditproductCategory', 'editproductCategory'),
    ...allBut('DeleteProductCategory', 'DeleteproductCategory', 'deleteproductCategory'),
    ...allBut('DeleteProductArticle', 'DeleteproductArticle', 'deleteproductArticle'),
    ...allBut('ProductArticleTag', 'productArticleTag', 'productArticletag'),
    ...allBut('ProductArticleState', 'productArticleState', 'productArticlestate', 'productarticleState'),
    ...allBut('CourseVideoState', 'courseVideostate'),
    ...allBut('ProductVideoState', 'productVideostate'),
    ...allBut('ProductQuestions', 'productQuestions'),
    ...allBut('ProductComments', 'productComments'),
    LikedProductArticle: [
      'likedproductarticles',
      'likedProductArticles',
      'LikedProductarticles',
      'likedProductarticles',
    ],
    ReportCourse: [],
    ReportCourseComment: [],
    ReportCourseQuestion: [],
    ReportProduct: [],
    ReportProductComment: [],
    ReportProductQuestion: [],
    ProductSliders: [],
  },
  menus: [
    {
      text: 'آموزشگاه',
      entries: [
        ['Questions', 'پرسش و پاسخ', helpOutline],
        ['Comments', 'نظرات دوره', chatboxOutline],
        ['Exam', 'تست و آزمون', checkboxOutline],
        ['AddCategory', 'ایجاد گروه جدید', addCircleOutline],
        ['EditCategory', 'ویرایش گروه ها', syncCircleOutline],
        ['ArticleTag', 'درج یا ویرایش برچسب مقاله', syncCircleOutline],
        ['CourseTag', 'درج یا ویرایش برچسب دوره', syncCircleOutline],
        ['HelpfulLink', 'درج یا ویرایش لینک مفید', syncCircleOutline],
        ['DeleteCategory', 'حذف گروه', closeCircleOutline],
        ['DeleteCourse', 'حذف دوره', closeCircleOutline],
        ['DeleteArticle', 'حذف مقاله', closeCircleOutline],
        ['OffCode', 'کد تخفیف', cashOutline],
        ['ActivateTeacher', 'مدرسین', accessibilityOutline],
        ['CourseVideoState', 'فعال یا غیرفعال سازی ویدیو دوره', accessibilityOutline],
        ['CourseImageState', 'فعال یا غیرفعال سازی عکس دوره', imagesOutline],
        ['CourseState', 'فعال یا غیرفعال سازی دوره', accessibilityOutline],
        ['ArticleState', 'فعال یا غیرفعال سازی مقاله', accessibilityOutline],
        ['Students', 'دانشجو های من', businessOutline],
        ['LikedCourses', 'رضایت از دوره', happyOutline],
        ['LikedArticles', 'رضایت از مقاله', happyOutline],
        ['InstagramBot', 'ربات اینستاگرام', logoInstagram],
        ['ReportCourse', 'گزارش دوره', alertCircleOutline],
        ['ReportCourseComment', 'گزارش نظرات دوره', alertCircleOutline],
        ['ReportCourseQuestion', 'گزارش سوالات دوره', alertCircleOutline],
        ['ProductSliders', 'بنر', albumsOutline],
      ],
    },
    {
      text: 'فروشگاه',
      entries: [
        ['ProductQuestions', 'پرسش و پاسخ', helpOutline],
        ['ProductComments', 'نظرات کالا', chatboxOutline],
        ['AddProductCategory', 'ایجاد گروه جدید', addCircleOutline],
        ['EditProductCategory', 'ویرایش گروه ها', syncCircleOutline],
        ['ProductArticleTag', 'درج یا ویرایش برچسب مقاله', syncCircleOutline],
        ['ProductTag', 'درج یا ویرایش برچسب کالا', syncCircleOutline],
        ['HelpfulLink', 'درج یا ویرایش لینک مفید', syncCircleOutline],
        ['DeleteProductCategory', 'حذف گروه', closeCircleOutline],
        ['DeleteProduct', 'حذف کالا', closeCircleOutline],
        ['DeleteProductArticle', 'حذف مقاله', closeCircleOutline],
        ['OffCode', 'کد تخفیف', cashOutline],
        ['ActivateSeller', 'فروشندگان', accessibilityOutline],
        ['FurtherDetail', 'فعال یا غیرفعال سازی ویژگی کالا', accessibilityOutline],
        ['ProductDesigns', 'فعال یا غیرفعال سازی طرح کالا', accessibilityOutline],
        ['ProductVideoState', 'فعال یا غیرفعال سازی ویدیو کالا', accessibilityOutline],
        ['ProductImageState', 'فعال یا غیرفعال سازی عکس کالا', imagesOutline],
        ['ProductState', 'فعال یا غیرفعال سازی کالا', accessibilityOutline],
        ['ProductArticleState', 'فعال یا غیرفعال سازی مقاله', accessibilityOutline],
        ['Customers', 'مشتری های من', businessOutline],
        ['LikedProduct', 'رضایت از کالا', happyOutline],
        ['LikedProductArticle', 'رضایت از مقاله', happyOutline],
        ['ReportProduct', 'گزارش کالا', alertCircleOutline],
        ['ReportProductComment', 'گزارش نظرات کالا', alertCircleOutline],
        ['ReportProductQuestion', 'گزارش سوالات کالا', alertCircleOutline],
        ['ProductSliders', 'بنر', albumsOutline],
      ],
    },
  ],
});

/**
 * Has no logic of its own: the menu component gets the whole panel object and does the drawing.
 */
@Component({ selector: 'app-admin-panel', imports: [PanelMenuComponent], template: '<app-panel-menu [of]="panel" />' })
export class AdminPanelComponent {
  /**
   * A template reaches only members of its class, so the module constant is exposed through a
   * field.
   */
  protected readonly panel = panel;
}

/**
 * Has to stay below the class. A class declaration cannot be used before its line has run, so
 * moving this call up would throw as the module loads.
 */
export const routes = panelRoutes(panel, AdminPanelComponent);
