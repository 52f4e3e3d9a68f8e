import { inject } from '@angular/core';
import { of, switchMap } from 'rxjs';
import { PageHistory } from '../../../core/navigation/history.ts';
import { ArticleService } from '../../../services/article.service.ts';
import type { ArticleDetail } from '../../../services/records/article.ts';
import { paging } from '../../../services/requests.ts';
import type { Loaded } from '../../../shared/calls/loaded.ts';
import type { Field } from '../../../shared/fields/field.ts';
import type { Start } from '../../../shared/fields/form-state.ts';
import { recordForm } from '../../../shared/fields/record-form.ts';
import { replacement } from '../kit/approval.ts';
import { descriptionCleaner, descriptionFields, imageBox, imagesInProgress, nameField } from '../kit/descriptions.ts';
import { articlesOf } from '../kit/item-sources.ts';
import { pickingRecord } from '../kit/pick-page.ts';

/** Those who write articles, and the super admin for each of the two kinds; each by the operation that saves for them. */
const saves = {
  Teacher: 'AddOrUpdateArticle',
  Seller: 'SellerAddOrUpdateArticle',
  Admin: 'AdminUpdateArticle',
  AdminProduct: 'AdminUpdateProductArticle',
} as const;
type Writer = keyof typeof saves;

const blank = { name: '', shortDescription: '', description: '', ...imagesInProgress };
type Written = typeof blank;

const imageFields: Field<Written>[] = [
  { group: 'تصویر', name: 'imageUrl', label: 'آدرس تصویر مقاله', ...imageBox },
  { name: 'imageNamePNG', label: 'آدرس تصویر PNG', ...imageBox },
];

/** Reads what a writer works on: authors their own version, admins the published one. */
function articleReader(writer: Writer) {
  const api = inject(ArticleService);
  const noun = writer === 'Admin' ? 'Article' : 'ProductArticle';
  return ({ id, isActive }: Pick<ArticleDetail, 'id' | 'isActive'>) => {
    if (writer === 'Teacher') return api.GetArticleEditById({ id });
    if (writer === 'Seller') return api.GetProductArticleEditById(id);
    const calls = [api[`Get${noun}ById`]({ id }), api[`GetDeActive${noun}ById`](id)];
    const [first, second] = isActive ? calls : calls.reverse();
    // It may have been switched on or off since.
    return first.pipe(switchMap((answer) => (answer.status === 'NotFound' ? second : of(answer))));
  };
}

/** Authors choose no images: their form sends placeholders, and the back end keeps what it has. */
function articleForm(writer: Writer, open?: Loaded<ArticleDetail>) {
  const api = inject(ArticleService);
  const stored = () => open?.value();
  const clean = descriptionCleaner(stored);
  const isAdmin = writer.startsWith('Admin');
  const { notice, saving } = replacement(isAdmin ? 'Admin' : 'Teacher', stored);
  const form = recordForm<Written>(
    {
      ...saving,
      fields: [nameField('عنوان مقاله'), ...(isAdmin ? imageFields : []), ...descriptionFields],
      blank,
      over: open,
      save: (article) =>
        api[saves[writer]]({
          id: stored()?.id ?? null,
          name: article.name,
          ...clean(article),
          imageName: article.imageUrl,
          imageNamePNG: article.imageNamePNG,
        }),
    },
    (): Start<Written> => (isAdmin ? stored() : { ...stored(), ...imagesInProgress }),
  );
  return { ...form, notice };
}

/** A new article; once it is stored, its author is led to `exit`. Call it where a component builds its fields. */
export function newArticle(writer: 'Teacher' | 'Seller', exit: string) {
  const history = inject(PageHistory);
  const form = articleForm(writer);
  return {
    form,
    leave() {
      form.reset();
      history.goUp(exit);
    },
  };
}

/** Pick an article, then change it. Call it where a component builds its fields. */
export function articleEditor(writer: Writer) {
  const articles = pickingRecord(articlesOf(writer), articleReader(writer));
  return {
    articles,
    form: articleForm(writer, articles.detail),
    showNewest: () => articles.closeTo(paging(1, 6)),
  };
}
