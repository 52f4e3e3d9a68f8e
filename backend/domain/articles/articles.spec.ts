/*
 * Exercises the article operations as a visitor, a buyer, two teachers and a super admin. Each
 * test starts from a refilled store with one article that the teacher has just written and nobody
 * has activated, and finds its number in the shared id. Mostly the answers' statuses are compared,
 * since refusals come back from these handlers as answers and not as exceptions.
 */
import { beforeEach, expect, it } from 'vitest';
import type { ArticleRequest } from '../../../src/app/services/records/article.ts';
import { articles } from '../../operations/articles.ts';
import { fill, store } from '../../store/index.ts';
import { aCourse, as, aUser, visitor } from '../../testing/fixtures.ts';
import { stateHandlers } from '../items/states.ts';
import { markHandlers } from '../marks/marks.ts';

const api = articles.Article;
const buyer = aUser(1);
/**
 * Also a seller, so that the refusal of SellerAddOrUpdateArticle below comes from the article's
 * kind and not from a missing role.
 */
const teacher = aUser(2, { roles: { Teacher: 'Active', Seller: 'Active' } });
const colleague = aUser(3, { roles: { Teacher: 'Active' } });
const owner = aUser(4, { roles: { SuperAdmin: 'Active' } });
const states = stateHandlers('courseArticle');

/**
 * With id null this creates an article. The script has to disappear from the description, while
 * the bare & in the short description has to survive unescaped.
 */
const request = (change: Partial<ArticleRequest> = {}): ArticleRequest => ({
  id: null,
  name: 'توربو',
  shortDescription: 'فشار & دما',
  description: '<p>متن<script>x()</script></p>',
  imageName: 'https://a.example/1.webp',
  imageNamePNG: 'https://a.example/1.png',
  ...change,
});

let id: number;
beforeEach(() => {
  fill({ users: [buyer, teacher, colleague, owner] });
  api.AddOrUpdateArticle(request(), as(teacher));
  id = store.articles[0].id;
});

it('shows a new article to nobody until it is activated, then without scripts and with placeholder images', () => {
  const reads = [api.GetArticleDetailById, api.GetArticleTags, api.GetArticleDetailTeacherById];
  expect(reads.map((read) => read(id, visitor).status)).toEqual(['NotFound', 'NotFound', 'NotFound']);
  expect(api.GetArticlesByFilter({ pageId: 1, takeEntity: 6, title: null }, visitor).status).toBe('NotFound');
  expect(api.AddOrUpdateUserLikedArticle({ id, like: true }, as(buyer)).status).toBe('NotFound');

  states.activate(id, as(owner));
  expect(api.GetArticleDetailById(id, visitor).data).toMatchObject({
    shortDescription: 'فشار & دما',
    description: '<p>متن</p>',
    imageUrl: '/assets/images/in-progress.webp',
    teacherUser: { id: teacher.id },
  });
  // The article is active by now, so it is its kind alone that hides it from the product read.
  expect(api.GetProductArticleDetailById(id, visitor).status).toBe('NotFound');
});

it("keeps an author's edit from the public until approval, and the images through it", () => {
  states.activate(id, as(owner));
  // Gives the article real images first, as an author's save only brings placeholders. Without
  // this step the test could not show that the teacher's imageName is ignored.
  api.AdminUpdateArticle(request({ id }), as(owner));
  api.AddOrUpdateArticle(request({ id, name: 'سوپرشارژر', imageName: '/placeholder.webp' }), as(teacher));
  expect(api.GetArticleDetailById(id, visitor).data?.name).toBe('توربو');
  expect(api.GetArticleEditById({ id }, as(teacher)).data?.name).toBe('سوپرشارژر');

  // Approval puts the proposed texts in place of the public ones and ends the edit, hence isEdited
  // false, while the admin's image stays.
  states.approveEdit(id, as(owner));
  expect(api.GetArticleDetailById(id, visitor).data).toMatchObject({
    name: 'سوپرشارژر',
    imageUrl: 'https://a.example/1.webp',
    isEdited: false,
  });
});

it('refuses other authors, the other kind and unsound input, and changes nothing', () => {
  // A deep copy, because a mere reference would show the same changes as the store and the
  // comparison at the end would prove nothing.
  const before = structuredClone(store.articles);
  const answers = [
    api.AddOrUpdateArticle(request({ id }), as(colleague)),
    api.GetArticleEditById({ id }, as(colleague)),
    api.SellerAddOrUpdateArticle(request({ id }), as(teacher)),
    api.AdminUpdateArticle(request(), as(owner)),
    api.AddOrUpdateArticle(request({ name: ' a ' }), as(teacher)),
    api.AddOrUpdateArticle(request({ description: '<script>x()</script>' }), as(teacher)),
    api.AdminUpdateArticle(request({ id, name: 'دیگر', imageName: 'javascript:x()' }), as(owner)),
  ];
  // In order: a colleague's write and read, a course article sent to the seller's handler, an
  // admin save without an id, a name of one letter between spaces, a description that is nothing
  // but script, and an unusable image address.
  expect(answers.map(({ status }) => status).join()).toBe(
    'AccessDenied,AccessDenied,NotFound,NotFound,Error,Error,Error',
  );
  expect(store.articles).toEqual(before);
});

it("tells an article's likes from those of a course with its number, and deletes them with it", () => {
  states.activate(id, as(owner));
  // The course gets the article's own number, so only the kind can keep the two marks apart: the
  // buyer dislikes the course and likes the article, and the count must be 1.
  store.courses.push(aCourse(id));
  markHandlers('course').like({ id, like: false }, as(buyer));
  api.AddOrUpdateUserLikedArticle({ id, like: true }, as(buyer));
  expect(api.GetArticleDetailUserLikedById(id, as(buyer)).data).toBe(1);

  states.remove(id, as(owner));
  expect(store.marks).toMatchObject([{ kind: 'course', liked: false }]);
});
