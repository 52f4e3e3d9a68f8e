/*
 * Describes the teacher's area as data and turns it into lazily loaded routes and a menu. The
 * screens map a key to a function that imports a component when called, and the single menu refers
 * back to those keys. The same object goes to panelRoutes and, through the component's field, to
 * the menu, so both work from one list of screens.
 */
import { Component } from '@angular/core';
import addOutline from 'icons/add-outline.svg';
import bodyOutline from 'icons/body-outline.svg';
import businessOutline from 'icons/business-outline.svg';
import cashOutline from 'icons/cash-outline.svg';
import chatboxOutline from 'icons/chatbox-outline.svg';
import checkboxOutline from 'icons/checkbox-outline.svg';
import helpOutline from 'icons/help-outline.svg';
import imagesOutline from 'icons/images-outline.svg';
import schoolOutline from 'icons/school-outline.svg';
import syncOutline from 'icons/sync-outline.svg';
import videocamOutline from 'icons/videocam-outline.svg';
import { PanelMenuComponent } from './kit/panel-menu.ts';
import { definePanel, panelRoutes } from './kit/panel-routes.ts';

/**
 * Each of the fourteen screens has one entry in the menu, so a new screen needs a line in both
 * lists to be offered there. Questions, Comments and Exam are named a third time in withId, which
 * must follow if one of those keys changes.
 */
const panel = definePanel({
  root: '/TeacherPanel',
  heading: 'پنل مدرس',
  screens: {
    // Courses
    AddCourse: () => import('./courses/course-editors.ts').then((file) => file.AddCourseComponent),
    // The module of course editors also serves the super admin's panel, which takes another class
    // from it under the same UpdateCourse key.
    UpdateCourse: () => import('./courses/course-editors.ts').then((file) => file.TeacherUpdateCourseComponent),
    AddVideo: () => import('./courses/course-parts.ts').then((file) => file.TeacherAddVideoComponent),
    AddImage: () => import('./courses/course-parts.ts').then((file) => file.TeacherAddImageComponent),

    // Articles
    AddArticle: () => import('./articles/add-article.ts').then((file) => file.TeacherAddArticleComponent),
    UpdateArticle: () => import('./articles/update-article.ts').then((file) => file.TeacherUpdateArticleComponent),

    // Inboxes
    Questions: () => import('./inbox/inboxes.ts').then((file) => file.TeacherQuestionsComponent),
    Comments: () => import('./inbox/inboxes.ts').then((file) => file.TeacherCommentsComponent),

    // Exams
    Exam: () => import('./exams/exam-pages.ts').then((file) => file.TeacherExamComponent),

    // People
    ProfileEdit: () => import('./people/profiles.ts').then((file) => file.TeacherProfileEditComponent),
    Rules: () => import('./people/rules.ts').then((file) => file.TeacherRulesComponent),

    // Money
    BankDetail: () => import('./money/bank-detail.ts').then((file) => file.TeacherBankDetailComponent),
    CashRequest: () => import('./money/payouts.ts').then((file) => file.TeacherCashRequestComponent),
    Students: () => import('./money/students.ts').then((file) => file.TeacherStudentsComponent),
  },
  withId: ['Questions', 'Comments', 'Exam'],
  menus: [
    {
      text: 'پنل مدرس',
      entries: [
        ['Questions', 'پرسش و پاسخ', helpOutline],
        ['Comments', 'نظرات دوره', chatboxOutline],
        ['Exam', 'تست و آزمون', checkboxOutline],
        ['ProfileEdit', 'پروفایل مدرس', bodyOutline],
        ['AddCourse', 'درج دوره جدید', addOutline],
        ['UpdateCourse', 'ویرایش دوره ها', syncOutline],
        ['AddVideo', 'درج و ویرایش ویدئو', videocamOutline],
        ['AddImage', 'درج و ویرایش عکس', imagesOutline],
        ['AddArticle', 'درج مقاله جدید', addOutline],
        ['UpdateArticle', 'ویرایش مقاله ها', syncOutline],
        ['Students', 'دانشجو های من', schoolOutline],
        ['BankDetail', 'مشخصات بانکی', businessOutline],
        ['CashRequest', 'درخواست وجه', cashOutline],
        ['Rules', 'راهنما و قوانین مدرس', cashOutline],
      ],
    },
  ],
});

@Component({
  selector: 'app-teacher-panel',
  imports: [PanelMenuComponent],
  template: '<app-panel-menu [of]="panel" />',
})
export class TeacherPanelComponent {
  protected readonly panel = panel;
}

/**
 * The component is handed over as a class, not an instance, and must already be defined when this
 * line runs at module load.
 */
export const routes = panelRoutes(panel, TeacherPanelComponent);
