/*
 * Maps the bare address and the one with an id to the same component, which itself decides between
 * list and single teacher.
 */
import type { Routes } from '@angular/router';
import { TeachersComponent } from './teachers.ts';

/**
 * Shared by both routes, so a single teacher's page starts with the list's title and description.
 */
const data = {
  title: 'کالونمورا - لیست مدرسین مکانیک و تیونینگ و خودرو | Kalvenmora Teachers',
  description:
    'لیست مدرسین مکانیک و تیونینگ و خودرو | Kalvenmora Teachers | معرفی مدرسین منتخب کالونمورا با رزومه ی کامل | مدرسین کالونمورا در حوضه ی خودرو و موتور ماشین و تیونینگ و مکانیک فعالیت دارند | آموزش تیونینگ و تقویت موتور, نصب توربوشارژر و سوپرشارژر',
  ogUrl: '/Teachers',
};

export const routes: Routes = [
  { path: '', component: TeachersComponent, data },
  { path: ':id', component: TeachersComponent, data },
];
