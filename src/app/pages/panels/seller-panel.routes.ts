import { Component } from '@angular/core';
import addOutline from 'icons/add-outline.svg';
import archiveOutline from 'icons/archive-outline.svg';
import bodyOutline from 'icons/body-outline.svg';
import businessOutline from 'icons/business-outline.svg';
import cashOutline from 'icons/cash-outline.svg';
import chatboxOutline from 'icons/chatbox-outline.svg';
import helpOutline from 'icons/help-outline.svg';
import imagesOutline from 'icons/images-outline.svg';
import peopleOutline from 'icons/people-outline.svg';
import syncOutline from 'icons/sync-outline.svg';
import videocamOutline from 'icons/videocam-outline.svg';
import { PanelMenuComponent } from './kit/panel-menu.ts';
import { definePanel, panelRoutes } from './kit/panel-routes.ts';

const panel = definePanel({
  root: '/SellerPanel',
  heading: 'پنل فروشنده',
  side: 'product',
  screens: {
    // Products
    AddProduct: () => import('./products/product-editors.ts').then((file) => file.AddProductComponent),
    UpdateProduct: () => import('./products/product-editors.ts').then((file) => file.SellerUpdateProductComponent),
    ProductDesigns: () => import('./products/product-parts.ts').then((file) => file.SellerProductDesignsComponent),
    FurtherDetail: () => import('./products/product-parts.ts').then((file) => file.SellerFurtherDetailComponent),
    AddVideo: () => import('./products/product-parts.ts').then((file) => file.SellerAddVideoComponent),
    AddImage: () => import('./products/product-parts.ts').then((file) => file.SellerAddImageComponent),

    // Articles
    AddArticle: () => import('./articles/add-article.ts').then((file) => file.SellerAddArticleComponent),
    UpdateArticle: () => import('./articles/update-article.ts').then((file) => file.SellerUpdateArticleComponent),

    // Inboxes
    Questions: () => import('./inbox/inboxes.ts').then((file) => file.SellerQuestionsComponent),
    Comments: () => import('./inbox/inboxes.ts').then((file) => file.SellerCommentsComponent),

    // People
    Customers: () => import('./people/placeholders.ts').then((file) => file.SellerCustomersComponent),
    ProfileEdit: () => import('./people/profiles.ts').then((file) => file.SellerProfileEditComponent),
    Rules: () => import('./people/rules.ts').then((file) => file.SellerRulesComponent),

    // Money
    BankDetail: () => import('./money/bank-detail.ts').then((file) => file.SellerBankDetailComponent),
    CashRequest: () => import('./money/payouts.ts').then((file) => file.SellerCashRequestComponent),
    Orders: () => import('./money/orders.ts').then((file) => file.SellerOrdersComponent),
  },
  withId: ['Questions', 'Comments', 'Orders'],
  menus: [
    {
      text: 'پنل فروشنده',
      entries: [
        ['ProfileEdit', 'پروفایل', bodyOutline],
        ['Orders', 'سفارشات', archiveOutline],
        ['Questions', 'پرسش و پاسخ', helpOutline],
        ['Comments', 'نظرات محصول', chatboxOutline],
        ['AddProduct', 'درج کالا جدید', addOutline],
        ['UpdateProduct', 'ویرایش کالا ها', syncOutline],
        ['ProductDesigns', 'درج و ویرایش طرح ها', videocamOutline],
        ['FurtherDetail', 'درج و ویرایش ویژگی ها', videocamOutline],
        ['AddVideo', 'درج و ویرایش ویدئو', videocamOutline],
        ['AddImage', 'درج و ویرایش عکس', imagesOutline],
        ['AddArticle', 'درج مقاله جدید', addOutline],
        ['UpdateArticle', 'ویرایش مقاله ها', syncOutline],
        ['Customers', 'مشتری های من', peopleOutline],
        ['BankDetail', 'مشخصات بانکی', businessOutline],
        ['CashRequest', 'درخواست وجه', cashOutline],
        ['Rules', 'راهنما و قوانین فروشنده', cashOutline],
      ],
    },
  ],
});

@Component({ selector: 'app-seller-panel', imports: [PanelMenuComponent], template: '<app-panel-menu [of]="panel" />' })
export class SellerPanelComponent {
  protected readonly panel = panel;
}

export const routes = panelRoutes(panel, SellerPanelComponent);
