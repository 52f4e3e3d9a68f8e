import { Component, inject } from '@angular/core';
import type { CommonQuestion } from '../../../services/records/site.ts';
import { SiteService } from '../../../services/site.service.ts';
import { loadedOnce, noneFound } from '../../../shared/calls/loaded.ts';
import { whenPageReturns } from '../../../shared/page/shown-again.ts';
import { PanelPageComponent } from '../kit/panel-page.ts';
import { RecordListComponent, activity, recordList } from '../kit/record-list.ts';

/** All frequently asked questions; the public sees the active ones. */
@Component({
  selector: 'app-common-questions',
  imports: [PanelPageComponent, RecordListComponent],
  template: '<app-panel-page heading="سوالات متداول"><app-record-list [of]="list" /></app-panel-page>',
})
export class SuperAdminCommonQuestionsComponent {
  private readonly site = inject(SiteService);

  protected readonly list = recordList<CommonQuestion, Omit<CommonQuestion, 'id'>>({
    rows: loadedOnce(() => this.site.GetAllCommonQuestions(), noneFound),
    heading: 'لیست سوال ها',
    none: 'هنوز سوالی درج نشده است',
    text: ({ title }) => title,
    details: ({ id, description, link }) => [
      `کد: ${id}`,
      `پاسخ: ${description}`,
      ...(link ? [`لینک: \u2066${link}\u2069`] : []),
    ],
    states: (question) => [
      ...activity(question),
      ...(question.isImportant ? [{ text: 'مهم', tone: 'warn' as const }] : []),
    ],
    fields: [
      { name: 'title', label: 'عنوان', required: true, placeholder: 'عنوان سوال' },
      { name: 'description', label: 'پاسخ', type: 'textarea', required: true, placeholder: 'پاسخ سوال' },
      { name: 'link', label: 'لینک', type: 'url', placeholder: 'لینک سوال' },
      { name: 'isActive', label: 'فعال?', type: 'checkbox' },
      { name: 'isImportant', label: 'مهم?', type: 'checkbox' },
    ],
    blank: { title: '', description: '', link: '', isImportant: false, isActive: false },
    adding: { heading: 'درج سوال', action: 'درج', ask: null },
    changing: { heading: 'ویرایش', action: 'ویرایش', ask: null },
    save: (question, row) => this.site.AddOrUpdateCommonQuestion({ id: row?.id ?? 0, ...question }),
    remove: { call: ({ id }) => this.site.RemoveCommonQuestion(id) },
  });

  constructor() {
    whenPageReturns(this.list.records.rows.retry);
  }
}
