/*
 * Builds the same two routes for either page component: the bare path, and one carrying an `id`
 * parameter.
 */
import type { Type } from '@angular/core';
import type { Routes } from '@angular/router';
import { ProductQuestionsComponent, QuestionsComponent } from './questions.ts';

const routes = (component: Type<unknown>): Routes => ['', ':id'].map((path) => ({ path, component }));

export const courseRoutes = routes(QuestionsComponent);
export const productRoutes = routes(ProductQuestionsComponent);
