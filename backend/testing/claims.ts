/*
 * Builds lists of sample requests from the records in belongings.ts, each with the member who may
 * send it and variants for the stranger to try. A small helper turns a string of operation names
 * into one claim for each name; the groups for items, articles, teaching, selling and buying are
 * then flattened into one list. A second list holds requests that act on the sender's own records
 * whatever ids they carry. Ids and contents are read once, on import, so they fit only a store
 * that holds the belongings.
 */
import { identityOf } from '../domain/people/identities.ts';
import { sellerProfileOf, teacherProfileOf } from '../domain/people/profiles.ts';
import { store } from '../store/index.ts';
import type { User } from '../store/people.ts';
import * as the from './belongings.ts';

/** Requests that succeed for the member who is named first, and for nobody who is a stranger to their records. */
export interface Claim {
  /**
   * The member for whom the request succeeds; the stranger must get nowhere with the same one.
   */
  owner: User;
  /**
   * Service and operation joined by a dot, such as "Order.RemoveProductById".
   */
  method: string;
  /**
   * The body: a bare id for some operations, an object for others. Some are the store's own
   * records and not copies, so changing a body could change the store.
   */
  sent: unknown;
  /** Further tries of the stranger: the same record under a parent of their own, or as one of another kind. */
  detours: unknown[];
}

/**
 * Splits the names at any white space, so a list may run over several lines of a template; a space
 * at either end would yield an empty name. 'SetExamTestAnswer SetExamEnd' under Course gives two
 * claims, Course.SetExamTestAnswer and Course.SetExamEnd, which share the same sent and detours
 * objects.
 */
const claim = (owner: User, service: string, names: string, sent: unknown, ...detours: unknown[]): Claim[] =>
  names.split(/\s+/).map((name) => ({ owner, method: `${service}.${name}`, sent, detours }));

const { teacher, seller, buyer, course, product } = the;
const text = 'long enough for every form';
const writing = { comment: text, title: text, description: text, token: 'captcha' };

/**
 * The constant tuples keep 'Course' and 'Product' as literal types, which lets Item index the
 * talks below. The names are also spliced into the operation names, so their spelling counts.
 */
const sides = [
  ['Course', 'Teacher', teacher, course.id, the.unpublishedCourse.id, the.strangersCourse.id],
  ['Product', 'Seller', seller, product.id, the.unpublishedProduct.id, the.strangersProduct.id],
] as const;

/** What courses and products have alike. Operations of both name the item in either key. */
const items = sides.flatMap(([Item, Owner, owner, id, unpublished, strangers]) => {
  // Puts one number under both keys. For course 8 this also says productId 8, which is the
  // stranger's product, so an operation that read the wrong key would take the stranger for the
  // owner.
  const on = (itemId: number) => ({ courseId: itemId, productId: itemId });
  const own = (names: string, sent: unknown, ...detours: unknown[]) => claim(owner, Item, names, sent, ...detours);
  // Only the first video and image are used, so the course and the product must each have one:
  // their ids are read further down.
  const [video] = Item === 'Course' ? course.lessons : product.videos;
  const [image] = Item === 'Course' ? course.images : product.images;
  const talk = the.talks[Item];

  const inbox = (['Question', 'Comment'] as const).flatMap((Type) => {
    const { open, hidden } = talk[Type];
    // An entry of the same type under the other kind of item. On the course side it belongs to
    // product 1; if its kind were ignored, itemId 1 would lead to course 1, which the stranger
    // teaches.
    const otherKind = the.talks[Item === 'Course' ? 'Product' : 'Course'][Type].open.id;
    // With Teacher, Course and Question this becomes GetTeacherCourseQuestions, to which ByFilter,
    // CountById or DetailsById is added.
    const lists = `Get${Owner}${Item}${Type}s`;
    const hiddenLists = `Get${Owner}${Item}Hidden${Type}s`;
    // Names the stranger's item on purpose, while parentId points to a thread under the owner's.
    // The owner must still succeed, so the thread has to decide whose it is, not the item that is
    // sent along.
    const reply = { ...writing, ...on(strangers) };
    return [
      own(`${lists}ByFilter ${hiddenLists}ByFilter`, on(id)),
      own(`${lists}CountById ${hiddenLists}CountById`, id),
      own(`${lists}DetailsById Active${Item}${Type} DeActive${Item}${Type}`, open.id, hidden.id, otherKind),
      own(`${hiddenLists}DetailsById`, hidden.id),
      own(`Set${Owner}${Item}${Type}`, { ...reply, parentId: open.id }, { ...reply, parentId: otherKind }),
    ];
  });

  // The same mismatch for the buyer's replies and reports: the stranger's item beside a parent
  // that the buyer wrote.
  const reply = (parentId: number) => ({ ...writing, ...on(strangers), parentId });
  // The lowest rates that fit the range in marks.ts: the mean of four times 20 is 20.
  const rates = { q1Rate: 20, q2Rate: 20, q3Rate: 20, q4Rate: 20 };
  return [
    ...inbox,
    own('SetBestQuestionAnswer UnSetBestQuestionAnswer CloseQuestion OpenQuestion', talk.Question.open.id),

    own(`Get${Item}EditById Get${Owner}${Item}DetailVideosById Get${Owner}${Item}DetailImagesById`, id),
    own(
      'AddOrUpdateVideo',
      { ...on(id), video },
      { ...on(id), video: { ...video, id: 0 } },
      { ...on(strangers), video },
    ),
    own(
      'AddOrUpdateImage',
      { ...on(id), image },
      { ...on(id), image: { ...image, id: 0 } },
      { ...on(strangers), image },
    ),
    own('DeleteVideo', video.id),
    own('DeleteImage', image.id),

    // What is not published is there for its owner alone.
    own(
      `Get${Item}DetailById Get${Item}DetailCategoriesById Get${Item}DetailImagesById Get${Item}Detail${Owner}ById
       GetAuth${Item}DetailVideosById2 Get${Item}Tags GetSame${Item}sById Get${Item}DetailViewedShowById`,
      unpublished,
    ),
    own(`AddOrUpdateUserLiked${Item} AddOrUpdateUserViewed${Item}`, { id: unpublished }),
    own('onSendComment', { ...writing, ...on(unpublished) }),

    // So is a private thread for who began it, and a rating for who bought.
    claim(buyer, Item, `Get${Item}HiddenQuestionsByFilter`, on(id)),
    claim(buyer, Item, `Get${Item}HiddenQuestionsCountById`, id),
    claim(buyer, Item, `Get${Item}HiddenQuestionsDetailsById`, talk.Question.hidden.id),
    claim(buyer, Item, `Set${Item}Question ReportQuestion`, reply(talk.Question.hidden.id)),
    claim(buyer, Item, 'ReplyCommentById ReportComment', reply(talk.Comment.hidden.id)),
    claim(buyer, Item, `CheckUser${Item}Rating`, { id }),
    claim(buyer, Item, `AddUser${Item}Rating`, { ...rates, ...on(id) }),
  ].flat();
});

/**
 * Each owner's article serves as the detour for the other's operation. The stranger both teaches
 * and sells, so having the role is not enough to tell them from the owner.
 */
const articles = [
  claim(teacher, 'Article', 'AddOrUpdateArticle', the.courseArticle, the.productArticle),
  claim(seller, 'Article', 'SellerAddOrUpdateArticle', the.productArticle, the.courseArticle),
  claim(teacher, 'Article', 'GetArticleEditById AddOrUpdateUserLikedArticle AddOrUpdateUserViewedArticle', {
    id: the.courseArticle.id,
  }),
  claim(seller, 'Article', 'AddOrUpdateUserLikedProductArticle AddOrUpdateUserViewedProductArticle', {
    id: the.productArticle.id,
  }),
  claim(teacher, 'Article', 'GetArticleTags GetArticleDetailViewedShowById', the.courseArticle.id),
  claim(
    seller,
    'Article',
    'GetProductArticleEditById GetProductArticleTags GetProductArticleDetailViewedShowById',
    the.productArticle.id,
  ),
];

/**
 * The first question left in belongings.ts, where only those of the course that are not for
 * placement were kept.
 */
const [entry] = store.examQuestions;
/**
 * Changes fields of the inner question and keeps its id, course and tests unless they are named.
 * Both levels are copied, so the stored entry stays as it is.
 */
const asking = (change: object) => ({ ...entry, question: { ...entry.question, ...change } });
/**
 * The stored course is sent with its id, name, image and video repeated under the keys that the
 * form uses. The detours for an exam question try a new one in the teacher's course, the existing
 * one moved to the stranger's course, and a new placement question even in the stranger's own
 * course.
 */
const teaching = [
  claim(teacher, 'Course', 'AddOrUpdateCourse', {
    ...course,
    courseId: course.id,
    courseName: course.name,
    imageName: course.imageUrl,
    videoName: course.videoUrl,
  }),
  claim(teacher, 'Course', 'UpdateCoursePriceByPercent2', { courseId: course.id, percent: 10 }),
  claim(
    teacher,
    'Course',
    'GetCourseDetailById2 GetCourseDetailImagesById2 GetAuthCourseDetailVideosById3',
    the.unpublishedCourse.id,
  ),
  claim(teacher, 'Course', 'ReportCourse', { ...writing, reportId: the.unpublishedCourse.id }),
  claim(teacher, 'Course', 'GetCourseSellCount GetCourseSellPriceCount', course.id),
  claim(
    teacher,
    'Course',
    'GetCartHistoryByFilter GetCartHistoryByFilterFirstTime GetExamQuestionByFilter GetTeacherExamsByFilter',
    { courseId: course.id },
  ),
  claim(teacher, 'Course', 'GetCartHistoryDetail', the.purchase.id, the.owingLine.id),
  claim(teacher, 'Course', 'GetTeacherExamById', the.passedExam.examId),
  claim(teacher, 'Course', 'DeleteExamQuestionById', entry.question.id),
  claim(
    teacher,
    'Course',
    'AddOrUpdateExamQuestion',
    entry,
    asking({ id: 0 }),
    asking({ courseId: the.strangersCourse.id }),
    asking({ id: 0, courseId: the.strangersCourse.id, isPlacement: true }),
  ),
];

/**
 * Taken from another product than the detail below, so the seller must own both products.
 */
const [design] = the.productWithDesigns.designs;
const [detail] = product.details;
/**
 * Two ways round an ownership test on the part's id: id 0 under the owner's product, and the real
 * id under the stranger's product. Both the part and the product it names have to be looked at.
 */
const detoursOf = (part: object) => [
  { ...part, id: 0 },
  { ...part, productId: the.strangersProduct.id },
];
const selling = [
  claim(seller, 'Product', 'AddOrUpdateProduct', { ...product, productId: product.id, productName: product.name }),
  claim(seller, 'Product', 'GetSellerProductDetailDesignsEditById GetSellerFurtherDetailEditById', product.id),
  claim(seller, 'Product', 'AddOrUpdateDesign', design, ...detoursOf(design)),
  claim(seller, 'Product', 'AddOrUpdateFurtherDetail', detail, ...detoursOf(detail)),
  claim(seller, 'Product', 'DeleteDesign', design.id),
  claim(seller, 'Product', 'DeleteFurtherDetail', detail.id),
  claim(
    seller,
    'Product',
    'GetProductDetailFurtherDetailsById GetProductDetailProductDesignsById',
    the.unpublishedProduct.id,
  ),
  claim(seller, 'Order', 'GetSellerCartDetailById SetProductCartSeen', the.order.id),
  claim(seller, 'Order', 'ChangeProductCartStatus', { id: the.owingLine.id, cartId: the.order.id, statusCode: 99 }),
];

const [address] = buyer.addresses;
/**
 * The running exam, since answering and ending need one that has been started; the unpaid and the
 * passed one have claims of their own.
 */
const { examId, questions } = the.runningExam;
/**
 * The stranger first sends a cart and an address that are both the buyer's, then the buyer's cart
 * with their own address, then their own cart with the buyer's address; one record of somebody
 * else's must be enough for a refusal. The free exam is asked for at level 2 because the free
 * attempts at level 1 are used up, and the paid ones at level 1.
 */
const buying = [
  claim(buyer, 'User', 'AddOrUpdateUserProductAddress', address),
  claim(buyer, 'Order', 'RemoveCourseById2', the.cart.lines[0].id),
  claim(buyer, 'Order', 'RemoveProductById', the.cart.lines[1].id),
  claim(
    buyer,
    'Order',
    'PayCartByBank PhonePayCartByBank PayCartByWallet',
    { cartId: the.cart.id, addressId: address.id },
    { cartId: the.cart.id, addressId: the.stranger.addresses[0].id },
    { cartId: the.strangersCart.id, addressId: address.id },
  ),
  claim(buyer, 'Order', 'PayAgainByBank PayAgainByBankPhone PayAgainByWallet', the.owingLine.payAgain[0].id),
  claim(buyer, 'Course', 'MakeFreeExam', { courseId: course.id, level: 2 }),
  claim(buyer, 'Course', 'PhoneMakeExam MakeExamByWallet', { courseId: course.id, level: 1 }),
  claim(buyer, 'Course', 'PayExam PhonePayExam PayExamByWallet', { examId: the.unpaidExam.examId }),
  claim(buyer, 'Course', 'GetExamByIdForBegin', examId),
  claim(buyer, 'Course', 'SetExamTestAnswer SetExamEnd', { examId, examQuestionId: questions[0].question.id }),
  claim(buyer, 'Course', 'CreateExamDegreeAsJpeg', the.passedExam.examId),
];

/**
 * The items are flat already; the other four groups are lists of lists, one for each call of
 * claim, and need one more flattening.
 */
export const claims: Claim[] = [...items, ...[...articles, ...teaching, ...selling, ...buying].flat()];

/** Requests whose ids are not read: whoever sends them acts on their own records. */
export const ownOnly: Claim[] = [
  claim(buyer, 'User', 'AddOrUpdateUserDetail', { ...identityOf(buyer.id), name: text }),
  claim(buyer, 'Order', 'GetWalletChargeHistoryByFilter', { userId: buyer.id }),
  claim(buyer, 'Order', 'AddProductById AddMoreProductById ChangeProductCartCount RemoveProductByModel', {
    ...the.cart.lines[1],
    productId: product.id,
    cartId: the.cart.id,
    count: 2,
  }),
  claim(teacher, 'Course', 'UpdateCoursePriceByPercent', { courseId: course.id, percent: 10, allCourse: true }),
  claim(teacher, 'User', 'UpdateTeacherProfileEdit', { ...teacherProfileOf(teacher), resume: text }),
  claim(seller, 'User', 'UpdateSellerProfileEdit', { ...sellerProfileOf(seller), resume: text }),
  ...store.bankAccounts
    .filter(({ userId }) => userId === teacher.id || userId === seller.id)
    .map(({ role, detail }) =>
      role === 'Teacher'
        ? claim(teacher, 'User', 'AddOrUpdateUserBankDetail', { ...detail, bankName: text })
        : claim(seller, 'User', 'AddOrUpdateSellerUserBankDetail', { ...detail, bankName: text }),
    ),
].flat();
