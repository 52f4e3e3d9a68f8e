/*
 * Builds the routes of the super admin's area and the menu that leads to them, both from one
 * description object. Each screen is a function that imports its component on demand, so naming a
 * screen here does not load its code with the routes. The keys of the screens are the common
 * thread: menu entries and spelling variants refer to a screen by its key. The description then
 * goes to panelRoutes together with the component that draws the menu, and the result is exported.
 */
import { Component } from '@angular/core';
import calculatorOutline from 'icons/calculator-outline.svg';
import cashOutline from 'icons/cash-outline.svg';
import cubeOutline from 'icons/cube-outline.svg';
import documentOutline from 'icons/document-outline.svg';
import gitCompareOutline from 'icons/git-compare-outline.svg';
import happyOutline from 'icons/happy-outline.svg';
import helpOutline from 'icons/help-outline.svg';
import imagesOutline from 'icons/images-outline.svg';
import keyOutline from 'icons/key-outline.svg';
import mailOutline from 'icons/mail-outline.svg';
import peopleOutline from 'icons/people-outline.svg';
import schoolOutline from 'icons/school-outline.svg';
import settingsOutline from 'icons/settings-outline.svg';
import videocamOutline from 'icons/videocam-outline.svg';
import { PanelMenuComponent } from './kit/panel-menu.ts';
import { allBut, definePanel, panelRoutes } from './kit/panel-routes.ts';

/**
 * The first item of each menu entry and the first argument of each allBut call repeat a key of
 * screens, so a rename has to be made in all of these places. Seven screens, such as Users and
 * Setting, stand in both menus. The allBut results are spread into one object, where a later
 * spread would replace an equal key from an earlier one.
 */
const panel = definePanel({
  root: '/SuperAdminPanel',
  heading: 'مدیریت اصلی',
  screens: {
    // Courses
    UpdateCourse: () => import('./courses/course-editors.ts').then((file) => file.SuperAdminUpdateCourseComponent),
    CourseMediaComment: () => import('./courses/testimonials.ts').then((file) => file.CourseMediaCommentPage),
    // This editor and the photo editor below come from one module, which is fetched once, so
    // opening the second of them needs no further download. The two product editors share a module
    // in the same way.
    UpdateCourseVideo: () => import('./courses/course-parts.ts').then((file) => file.UpdateCourseVideoComponent),
    UpdateCoursePhoto: () => import('./courses/course-parts.ts').then((file) => file.UpdateCoursePhotoComponent),

    // Products
    UpdateProduct: () => import('./products/product-editors.ts').then((file) => file.SuperAdminUpdateProductComponent),
    UpdateProductVideo: () => import('./products/product-parts.ts').then((file) => file.UpdateProductVideoComponent),
    UpdateProductPhoto: () => import('./products/product-parts.ts').then((file) => file.UpdateProductPhotoComponent),

    // Articles
    UpdateArticle: () => import('./articles/update-article.ts').then((file) => file.SuperAdminUpdateArticleComponent),
    // The school's and the shop's article editors come out of the same module, from which the
    // teacher panel also takes its own editor, so a change to code they share there reaches all
    // three.
    UpdateProductArticle: () =>
      import('./articles/update-article.ts').then((file) => file.UpdateProductArticleComponent),

    // People
    UserCourse: () => import('./people/placeholders.ts').then((file) => file.UserCourseComponent),
    // Neither this screen nor the one above has an entry in the menus, so a link from the menu
    // cannot be expected for them.
    UserDetailRequest: () => import('./people/placeholders.ts').then((file) => file.UserDetailRequestComponent),

    // Money
    PayHistory: () => import('./money/pay-history.ts').then((file) => file.PayHistoryComponent),
    CashRequests: () => import('./money/payout-review.ts').then((file) => file.CashRequestsComponent),
    // Both payout screens carry the same label in the menus; the heading they stand under, school
    // or shop, is what tells them apart.
    SellerCashRequests: () => import('./money/payout-review.ts').then((file) => file.SellerCashRequestsComponent),

    // Users
    Users: () => import('./users/users.ts').then((file) => file.UsersComponent),

    // Calculators
    RidirIrov: () => import('./tools/ridir-irov.ts').then((file) => file.RidirIrovComponent),
    RidirIrovBase: () => import('./tools/ridir-irov-base.ts').then((file) => file.RidirIrovBaseComponent),

    // Site
    Setting: () => import('./site/setting.ts').then((file) => file.SettingComponent),
    Email: () => import('./site/email.ts').then((file) => file.EmailComponent),
    CommonQuestions: () => import('./site/common-questions.ts').then((file) => file.SuperAdminCommonQuestionsComponent),
  },
  spellings: {
    ...allBut('UpdateCourseVideo', 'UpdatecourseVideo', 'updateCoursevideo'),
    ...allBut('UpdateCoursePhoto', 'UpdatecoursePhoto'),
    ...allBut('SellerCashRequests', 'SellercashRequests', 'SellerCashrequests', 'sellerCashrequests'),
    ...allBut('UpdateProductArticle', 'UpdateproductArticle', 'UpdateProductarticle', 'updateProductarticle'),
    ...allBut('UpdateProductPhoto', 'UpdateproductPhoto', 'UpdateProductphoto', 'updateProductphoto'),
    ...allBut('UpdateProductVideo', 'UpdateproductVideo', 'UpdateProductvideo', 'updateProductvideo'),
  },
  menus: [
    {
      text: 'آموزشگاه',
      entries: [
        ['CashRequests', 'درخواست وجه', cashOutline],
        ['UpdateCourse', 'ویرایش دوره', schoolOutline],
        ['UpdateCourseVideo', 'ویرایش ویدیو دوره', videocamOutline],
        ['CourseMediaComment', 'نظرات صوتی دوره', happyOutline],
        ['UpdateCoursePhoto', 'ویرایش تصویر دوره', imagesOutline],
        ['UpdateArticle', 'ویرایش مقاله', documentOutline],
        ['RidirIrov', 'ویرایش دسترسی duviz evar', keyOutline],
        ['RidirIrovBase', 'duviz evar (اصلی)', calculatorOutline],
        ['Email', 'ارسال ایمیل', mailOutline],
        ['CommonQuestions', 'سوالات متداول', helpOutline],
        ['PayHistory', 'تراکنش ها', gitCompareOutline],
        ['Users', 'کاربران', peopleOutline],
        ['Setting', 'تنظیمات سایت', settingsOutline],
      ],
    },
    {
      text: 'فروشگاه',
      entries: [
        ['SellerCashRequests', 'درخواست وجه', cashOutline],
        ['UpdateProduct', 'ویرایش کالا', cubeOutline],
        ['UpdateProductVideo', 'ویرایش ویدیو کالا', videocamOutline],
        ['UpdateProductPhoto', 'ویرایش تصویر کالا', imagesOutline],
        ['UpdateProductArticle', 'ویرایش مقاله', documentOutline],
        ['RidirIrov', 'ویرایش دسترسی duviz evar', keyOutline],
        ['RidirIrovBase', 'duviz evar (اصلی)', calculatorOutline],
        ['Email', 'ارسال ایمیل', mailOutline],
        ['CommonQuestions', 'سوالات متداول', helpOutline],
        ['PayHistory', 'تراکنش ها', gitCompareOutline],
        ['Users', 'کاربران', peopleOutline],
        ['Setting', 'تنظیمات سایت', settingsOutline],
      ],
    },
  ],
});

@Component({
  selector: 'app-super-admin-panel',
  imports: [PanelMenuComponent],
  template: '<app-panel-menu [of]="panel" />',
})
export class SuperAdminPanelComponent {
  /**
   * A template can read members of its class but not constants of the module, hence this second
   * reference to the same object.
   */
  protected readonly panel = panel;
}

/**
 * Runs when the module is first evaluated, so panel and the component class must be declared above
 * it; reading either before its declaration would throw.
 */
export const routes = panelRoutes(panel, SuperAdminPanelComponent);
