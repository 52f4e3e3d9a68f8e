import type { Params } from '@angular/router';
import { leadingInt } from '../../rules/numbers.ts';

/** What the address of an item's questions asks for, its numbers as they stand there. */
export interface View {
  page: string;
  take: string;
  title: string;
  sortId: string;
  /** The question whose thread shows in place of the list, or 0. */
  questionId: number;
  /** The private questions, not the public ones. */
  isHidden: boolean;
}

export function readView(query: Params): View {
  const text = (name: string, otherwise: string) => String([query[name] ?? otherwise].flat()[0]);
  const title = text('title', '');
  return {
    page: text('page', '1'),
    take: text('take', '12'),
    title: title === 'null' ? '' : title,
    sortId: text('sortId', '0'),
    questionId: leadingInt(query['questionid']),
    isHidden: query['h'] === 'true',
  };
}

/** The query parameters that lead to a view. What is not given is that of a list's first page. */
export function writeView(wish: Partial<View>): Params {
  const { questionId, isHidden, ...list } = { ...readView({}), ...wish };
  return { ...list, questionid: questionId || null, h: isHidden };
}
