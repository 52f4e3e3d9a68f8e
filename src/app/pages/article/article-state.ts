import { computed, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { type PageDescription, nothingFound } from '../../core/navigation/page-meta.ts';
import { leadingInt } from '../../rules/numbers.ts';
import { plainText } from '../../rules/texts.ts';
import { ArticleService } from '../../services/article.service.ts';
import { loaded, loadedOnce, refusalAsNothing } from '../../shared/calls/loaded.ts';
import type { Kind } from '../../shared/item/item-calls.ts';
import { countViews } from '../../shared/item/views.ts';

const kinds = {
  // Old links to the school's articles may count in hexadecimal: "0x1f".
  course: { noun: 'Article', role: 'Teacher', area: '/a', toId: (text: string) => Number.parseInt(text) || 0 },
  product: { noun: 'ProductArticle', role: 'Seller', area: '/pa', toId: leadingInt },
} as const;

export type ArticleState = ReturnType<typeof articleState>;

/** The article at the page's address and all that hangs on it. Call it where a component builds its fields. */
export function articleState(kind: Kind) {
  const api = inject(ArticleService);
  const { noun, role, area, toId } = kinds[kind];
  const id = toId(inject(ActivatedRoute).snapshot.params['id']);
  const path = `${area}/${id}`;

  const detail = loadedOnce(() => refusalAsNothing(api[`Get${noun}DetailById`](id)));
  const known = computed(() => detail.value()?.id);
  const summary = computed(() => plainText(detail.value()?.shortDescription));
  const author = loaded(known, (id) => api[`GetArticleDetail${role}ById`](id));
  const tags = loaded(known, (id) => api[`Get${noun}Tags`](id));

  return {
    kind,
    role,
    path,
    detail,
    summary,
    /** Until the author's own record comes, the one in the article keeps its place. */
    author: computed(() => (author.isLoading() ? detail.value()?.teacherUser : (author.value() ?? null))),
    tags: computed(() => (tags.value() ?? []).map(({ name }) => ({ name, url: path }))),
    viewCount: countViews(
      known,
      (id) => api[`Get${noun}DetailViewedShowById`](id),
      (id) => api[`AddOrUpdateUserViewed${noun}`]({ id }),
      () => detail.value()?.viewCount,
    ),
    meta: computed((): PageDescription | undefined => {
      const article = detail.value();
      // The shop's route describes the page by itself.
      if (!article) return article === null && kind === 'course' ? nothingFound : undefined;
      return {
        title: `کالونمورا - ${article.name}`,
        url: path,
        image: article.imageNamePNG,
        imageDescription: article.name,
        description: `کالونمورا - ${summary()}`,
      };
    }),
  };
}
