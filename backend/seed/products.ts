/*
 * Expands the short product texts into full stored products and shares them out between two active
 * sellers. For each text, product() gathers designs, details, videos and images from the helpers,
 * derives age, stock and ways of sending, and lays the text's own exceptions over the defaults at
 * the end. Child records are numbered from the product's id times ten, so a product has room for
 * ten of each sort before it runs into the next one's ids.
 */
import type {
  FurtherDetail,
  ProductDesign,
  ProductImage,
  ProductVideo,
} from '../../src/app/services/records/product.ts';
import type { Edited } from '../store/common.ts';
import type { User } from '../store/people.ts';
import type { StoredProduct } from '../store/products.ts';
import { categoriesOf } from './categories.ts';
import { ago, dice, paragraph, section, split } from './common.ts';
import { engineParts } from './content/engine-parts.ts';
import type { ProductText } from './content/products.ts';
import { workshopAndCabin } from './content/workshop-and-cabin.ts';

/**
 * Drawn only for goods that are neither used nor consumable; the others get an empty text.
 */
const guarantees = [
  'یک سال ضمانت تعویض در برابر عیب ساخت.\nفاکتور و جعبه‌ی کالا را نگه دارید.',
  'شش ماه ضمانت. آسیب ناشی از نصب نادرست را پوشش نمی‌دهد.',
];

/** The first design still waits to be shown, and a change of the second one to be approved. */
const designsOf = ({ id, designs, price, weight }: ProductText): Edited<ProductDesign>[] =>
  split(designs ?? '')
    .filter(Boolean)
    .map((title, index) => ({
      id: id * 10 + index,
      weight: weight + index * 20,
      productId: id,
      isActive: index > 0,
      isShow: true,
      count: 4 + index * 6,
      price: price + index * 50_000,
      offPrice: 0,
      title,
      description: '',
      ...(index === 1 && { edit: { price: price + 90_000 } }),
      productDesignId: 0,
    }));

/**
 * The first fact listed is the one marked important, so the order in the text matters.
 */
const detailsOf = ({ id, facts }: ProductText): Edited<FurtherDetail>[] =>
  split(facts).map((fact, index) => {
    // A fact is written as title, colon, space, description. Only the first two parts are kept, so
    // a second colon with a space would cut the description short.
    const [title, description] = fact.split(': ');
    return {
      id: id * 10 + index,
      productId: id,
      isActive: true,
      isImportant: index === 0,
      title,
      description,
      furtherDetailId: 0,
    };
  });

/** A short film for everyone; some products bring a guide and files for their buyers. */
function videosOf({ id, picture, more }: ProductText): ProductVideo[] {
  // The number is fixed for each sort of film, so the guide of product 9 is 91 whether or not 90
  // exists. The last argument overrides the defaults, and the picture number picks one of four
  // clips: picture 7 gives clip 4.
  const video = (number: number, courseTitle: string, is: Partial<ProductVideo>): ProductVideo => ({
    id: id * 10 + number,
    isActive: true,
    courseTitle,
    videoUrl: `/assets/video/${(picture % 4) + 1}.mp4`,
    videoTime: '02:40',
    isFree: false,
    videoDescription: '',
    isFile: false,
    isAparat: false,
    videoUrlOnline: `/assets/video/${(picture % 4) + 1}.mp4`,
    hasPrediction: true,
    hasPredictionOnline: true,
    ...is,
  });
  const platform = { videoUrl: `https://aparat.example/v/kvp${id}`, videoUrlOnline: '', isAparat: true };
  const file = { videoUrl: '/assets/file/seller.zip', videoUrlOnline: '', videoTime: '00:00', isFile: true };
  // Every third product has the free film, and the even ones among those take it from the
  // platform: 6 does, 9 plays a local clip.
  return [
    ...(id % 3 ? [] : [video(0, 'معرفی کوتاه کالا', { isFree: true, ...(id % 2 ? {} : platform) })]),
    ...(more?.hasPrivateDownloadLinks
      ? [
          video(1, 'راهنمای نصب، قدم‌به‌قدم', {
            videoTime: '14:25',
            videoDescription: 'پیش از شروع، باتری را جدا کنید.',
          }),
          video(2, 'دفترچه و نقشه‌ها', file),
        ]
      : []),
  ];
}

/** Course pictures that show the same part from another side, by the number of the product's own picture. */
const otherSides: Record<number, number> = { 1: 1, 2: 2, 3: 13, 4: 6, 5: 7, 7: 8, 9: 10, 10: 5, 11: 21, 13: 3, 14: 16 };

/**
 * A picture without an entry in the table gives no further image. With at most one per product,
 * the product's id can serve as the image's id.
 */
const imagesOf = ({ id, name, picture }: ProductText): ProductImage[] =>
  picture in otherSides
    ? [
        {
          id,
          isActive: true,
          title: `${name}، نمای دیگر`,
          url: `/assets/images/course/${otherSides[picture]}.webp`,
        },
      ]
    : [];

function product(text: ProductText, sellerId: number): StoredProduct {
  const { id, picture, name, price, offPrice = 0, weight, more } = text;
  // Each product starts dice of its own from its id, instead of sharing one run of draws with the
  // products before it.
  const { whole, chance, pick } = dice(100 + id);
  const categories = categoriesOf('product', text.categories);
  // New goods come in mixed, not one kind after the other.
  const place = 49 - ((id * 15) % 49);
  // The square spreads old goods further apart than new ones. Product 1 has place 49 - 15 = 34 and
  // so an age of 136 - 1 + 231.2 = 366.2 days; places run from 1 to 49, which gives 3.2 to 675.2
  // days.
  const age = place * 4 - 1 + place ** 2 / 5;
  const designs = designsOf(text);
  // Splits the ways of sending: below this weight bike and Tipax are open, from it on only
  // Burberry of those three. The post has tighter limits, so a weight of 6,000 can go by post but
  // not by special post.
  const isParcel = weight < 15_000;
  // The exceptions are spread in only at the end, so whatever depends on them has to look at more
  // directly.
  const isNew = !more?.isUsed;
  // Stock is the sum over the designs, such as 4 + 10 + 16 = 30 for three; without designs the sum
  // is 0 and a number is drawn instead. The final spread replaces single fields but does not
  // recompute those derived from them.
  return {
    id,
    name,
    price,
    offPrice,
    viewCount: whole(200, 700) + Math.round(age * whole(3, 15)),
    shortDescription: text.text,
    description: [
      paragraph(text.text),
      paragraph(categories[0].about),
      section('داخل بسته', [name, 'راهنمای فارسی', isNew ? 'برگه‌ی ضمانت' : 'برگه‌ی آزمایش']),
    ].join(''),
    imageName: `/assets/images/product/${picture}.webp`,
    imageNamePNG: `/assets/images/product/${picture}.png`,
    createDate: ago(age),
    lastUpdateDate: ago(age / 4),
    point: whole(72, 97),
    sendTime: whole(1, 5),
    count: designs.reduce((sum, design) => sum + design.count, 0) || whole(6, 40),
    weight,
    isExists: true,
    isShow: true,
    isActive: true,
    isCallOnly: false,
    isSpecial: false,
    madeByKalvenmora: false,
    isUsed: false,
    isCorrupt: false,
    consumption: false,
    hasSeveralDesigns: designs.length > 0,
    hasPrivateDownloadLinks: false,
    isWholesale: false,
    isFreeSend: false,
    isOwnDeliverySend: true,
    isBikeDeliverySend: isParcel,
    isTipaxSend: isParcel,
    isPostSend: weight < 8_000,
    isSpecialPostSend: weight < 5_000,
    isBurberrySend: !isParcel,
    isTipaxSoRentSend: isParcel,
    hasExtraDeliveryPrice: false,
    extraDeliveryPrice: 0,
    hasDiscountLargeOrder: false,
    hasDiscountForEachOrder: false,
    discountOrderCount: 0,
    discountPercent: 0,
    maxDiscountPercent: 0,
    discountPrice: 0,
    maxDiscountPrice: 0,
    hasGuarantee: isNew && !more?.consumption,
    guaranteeDescription: isNew && !more?.consumption ? pick(guarantees) : '',
    referable: isNew,
    referableDescription: isNew ? 'تا هفت روز پس از دریافت، اگر نصب نشده و جعبه سالم باشد.' : '',
    referableReducePercent: isNew && chance(0.5) ? 5 : 0,
    referableReducePrice: 0,
    categoryIds: categories.map((category) => category.id),
    portionPercent: 10,
    portionPrice: 0,
    sellerId,
    soldCount: 0,
    designs,
    details: detailsOf(text),
    videos: videosOf(text),
    images: imagesOf(text),
    tags: [...categories.map(({ title }) => title), name].map((tag, index) => ({ id: id * 10 + index, name: tag })),
    ...more,
  };
}

export function products(users: readonly User[]): StoredProduct[] {
  // Takes the first two active sellers with a shop, in member order. Fewer than two would make
  // reading an id below throw.
  const [seller, seller2] = users.filter(({ shop, roles }) => shop && roles.Seller === 'Active');
  return [
    ...engineParts.map((text) => product(text, seller.id)),
    ...workshopAndCabin.map((text) => product(text, seller2.id)),
  ];
}
