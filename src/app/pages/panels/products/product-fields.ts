/*
 * Assembles the lists of field descriptions from which the product form is drawn and checked, one
 * list for each of three situations. Small helpers build single lines, put a heading on a run of
 * lines, or make lines depend on a switch; the groups made with them are then spread into the
 * lists in the order of the form. Conditions and clashes are functions of the whole model, so a
 * line can react to what is typed in another. The limits for quantities and amounts also serve the
 * designs of a product.
 */
import { isGivenAway } from '../../../rules/cart.ts';
import type { Field } from '../../../shared/fields/field.ts';
import { descriptionFields, imageBox, nameField } from '../kit/descriptions.ts';
import { highestPrice, offPriceField, priceField, priceTypeField } from '../kit/pricing.ts';
import { type ProductModel, toRequest } from './product-model.ts';

type Line = Field<ProductModel>;

/**
 * Spread these limits first and put exceptions after them, as the later value wins.
 */
export const quantity = { type: 'number', min: 0, max: 20_000_000 } as const;
export const amount = { type: 'amount', min: 0, max: highestPrice } as const;
const percent = { type: 'decimal', min: 0, max: 100 } as const;
const terms = { type: 'textarea', max: 1_000_000 } as const;
/**
 * A picture may be left out: required is set after the spread, so it overrides whatever imageBox
 * says.
 */
const picture = { ...imageBox, required: false } as const;

const flag = (name: Line['name'], label: string): Line => ({ name, label, type: 'checkbox' });
/**
 * The label doubles as placeholder unless limits brings its own, which works because limits is
 * spread last.
 */
const figure = (name: Line['name'], label: string, limits: Partial<Line>): Line => ({
  name,
  label,
  placeholder: label,
  ...limits,
});
/**
 * Only the first line carries the title. Each group here starts with a line that no switch folds
 * away; a foldable one in first place could take the heading with it.
 */
const group = (title: string, [first, ...others]: Line[]): Line[] => [{ ...first, group: title }, ...others];

/** Lines that a switch folds away. What they hold must be sound all the same. */
const when = (isOpen: (product: ProductModel) => boolean, lines: Line[]): Line[] =>
  lines.map((line) => ({
    ...line,
    // Keeps a condition the line already has, so calls of when can be nested: discountPrice shows
    // only if the large-order discount is on and isn't by percent. A line without a condition
    // gives undefined, which isn't false and so counts as shown.
    isShown: (product) => isOpen(product) && line.isShown?.(product) !== false,
    isCheckedWhenFolded: true,
  }));

/**
 * The 1000 replaces the lower limit that priceField brings, so it must stay behind the spread.
 */
const titleAndPrice = (priceHeading: string): Line[] => [
  priceTypeField(priceHeading, ['price', 'offPrice']),
  nameField('عنوان محصول'),
  { ...priceField('قیمت به تومان'), min: 1000 },
  offPriceField,
];

const pictures = group('تصویر', [
  { name: 'imageName', label: 'آدرس تصویر پسوند WebP', ...picture },
  { name: 'imageNamePNG', label: 'آدرس تصویر پسوند PNG', ...picture },
]);

/**
 * For sendTime the 180 comes after the spread and replaces the 20,000,000 of quantity; weight
 * likewise raises its lower limit from 0 to 1.
 */
const stock = group('انبار', [
  { name: 'weight', label: 'وزن', ...quantity, required: true, min: 1, placeholder: 'وزن به گرم', help: 'به گرم' },
  {
    name: 'sendTime',
    label: 'ارسال بعد از چند روز کاری؟',
    ...quantity,
    required: true,
    max: 180,
    placeholder: 'زمان ارسال',
  },
  { name: 'count', label: 'موجودی', ...quantity, required: true, placeholder: 'تعداد موجودی' },
]);

/**
 * The same range as percent, but an empty box isn't accepted.
 */
const upToHundred = { type: 'decimal', required: true, min: 0, max: 100 } as const;

const commission = group('امتیاز و کارمزد', [
  figure('point', 'امتیاز', upToHundred),
  figure('portionPercent', 'سهم درصدی کالونمورا', {
    ...upToHundred,
    placeholder: '>سهم درصدی کالونمورا',
    help: 'در صورتی که سهم درصدی است، سهم نقدی 0 وارد شود',
  }),
  figure('portionPrice', 'سهم نقدی کالونمورا', { ...amount, required: true, placeholder: '>سهم نقدی کالونمورا' }),
  flag('isSpecial', 'ویژه؟'),
  flag('madeByKalvenmora', 'ساخت کالونمورا؟'),
]);

const services = group('خدمات', [
  flag('isFreeSend', 'ارسال رایگان؟'),
  flag('hasGuarantee', 'تضمین و گارانتی دارد؟'),
  ...when(
    (product) => product.hasGuarantee,
    [{ name: 'guaranteeDescription', label: 'توضیحات گارانتی', ...terms, placeholder: 'توضیحات شرایط گارانتی' }],
  ),
]);

/**
 * The inner calls of when split amount and percentage, so one pair shows at a time. Ticking
 * discountByPercent also sets isDiscountModeChosen, and from then on toRequest sends the hidden
 * pair as 0.
 */
const wholesale = group('تخفیف عمده', [
  flag('hasDiscountLargeOrder', 'تخفیف در صورت سفارش بالا دارد؟'),
  ...when(
    (product) => product.hasDiscountLargeOrder,
    [
      flag('hasDiscountForEachOrder', 'تخفیف به ازای هر تعداد سفارش دارد؟'),
      figure('discountOrderCount', 'تعداد سفارش عمده برای تخفیف بیشتر', {
        ...quantity,
        required: true,
        // Folded lines are checked too, so the switch has to be tested here; without that, the
        // starting count of 0 would be refused for products with no such discount. With the switch
        // on, 0, 1 and an empty box are refused and 2 passes.
        clash: ({ hasDiscountLargeOrder, discountOrderCount }) =>
          hasDiscountLargeOrder && Number(discountOrderCount) < 2 ? 'حداقل مقدار 2 است' : undefined,
      }),
      { ...flag('discountByPercent', 'تخفیف با درصد؟'), changes: () => ({ isDiscountModeChosen: true }) },
      ...when(
        (product) => !product.discountByPercent,
        [
          figure('discountPrice', 'مبلغ تخفیف فروش عمده به تومان', {
            ...amount,
            // Judges the request rather than the raw model, so the prices are those in force and a
            // discount that is switched off counts as 0.
            clash: (product) =>
              isGivenAway(toRequest('Seller', null, product)) ? 'باید کمتر از قیمت همان تعداد کالا باشد' : undefined,
          }),
          figure('maxDiscountPrice', 'حداکثر مبلغ تخفیف فروش عمده به تومان', amount),
        ],
      ),
      ...when(
        (product) => product.discountByPercent,
        [
          figure('discountPercent', 'درصد تخفیف فروش عمده', percent),
          figure('maxDiscountPercent', 'حداکثر درصد تخفیف فروش عمده', percent),
        ],
      ),
    ],
  ),
]);

/**
 * The ceiling is a parameter because the lists differ in it. Once the user touches the percentage
 * switch, only the shown deduction is sent: with 10 percent chosen, a stored amount of 5000 goes
 * as 0.
 */
const refunds = (highestDeduction: number) =>
  group('مرجوعی', [
    flag('referable', 'امکان مرجوعی دارد؟'),
    ...when(
      (product) => product.referable,
      [
        { name: 'referableDescription', label: 'توضیحات مرجوعی', ...terms, placeholder: 'توضیحات شرایط مرجوعی' },
        { ...flag('referableByPercent', 'میزان کسر مبلغ درصدی باشد؟'), changes: () => ({ isRefundModeChosen: true }) },
        ...when(
          (product) => !product.referableByPercent,
          [figure('referableReducePrice', 'هزینه کسر شده بابت مرجوع به تومان', { ...amount, max: highestDeduction })],
        ),
        ...when(
          (product) => product.referableByPercent,
          [figure('referableReducePercent', 'درصد کسر شده بابت مرجوع', percent)],
        ),
      ],
    ),
  ]);

/**
 * The amount is required, yet toRequest sends 0 for it while the switch is off.
 */
const extraDelivery = group('هزینه ارسال', [
  flag('hasExtraDeliveryPrice', 'هزینه ارسال بیشتر دارد؟'),
  ...when(
    (product) => product.hasExtraDeliveryPrice,
    [figure('extraDeliveryPrice', 'هزینه ارسال بیشتر به تومان', { ...amount, required: true })],
  ),
]);

const condition = group('وضعیت کالا', [
  flag('consumption', 'کالای مصرف شدنی؟'),
  flag('isUsed', 'کالای دسته دو؟'),
  flag('isCorrupt', 'کالا خراب است؟'),
  flag('isExists', 'کالا موجود است؟'),
  flag('isShow', 'کالا نمایش داده شود؟'),
]);

const carriers = group('روش های ارسال', [
  flag('isOwnDeliverySend', 'دریافت حضوری مشتری؟'),
  flag('isBikeDeliverySend', 'ارسال با پیک موتوری دارد؟'),
  flag('isBurberrySend', 'ارسال با باربری دارد؟'),
  flag('isTipaxSend', 'ارسال با تیپاکس دارد؟'),
  flag('isTipaxSoRentSend', 'ارسال با تیپاکس پس کرایه دارد؟'),
  flag('isPostSend', 'ارسال با پست دارد؟'),
  flag('isSpecialPostSend', 'ارسال با پست پیشتاز دارد؟'),
]);

const offer = group('نوع فروش', [
  flag('hasSeveralDesigns', 'محصول رنگ و طرح بندی دارد؟'),
  flag('hasPrivateDownloadLinks', 'محصول حاوی ویدیو یا فایل دانلودی است؟'),
  flag('isWholesale', 'محصول فروش عمده دارد؟'),
]);

/**
 * Without an argument the refund deduction may be as high as the highest price.
 */
const termsAndTexts = (highestDeduction = highestPrice): Line[] => [
  ...services,
  ...wholesale,
  ...refunds(highestDeduction),
  ...extraDelivery,
  ...condition,
  ...carriers,
  ...offer,
  ...descriptionFields,
];

export const newProductFields: Line[] = [...titleAndPrice('قیمت دوره'), ...pictures, ...stock, ...termsAndTexts()];

/**
 * Differs from the list for a new product in the price heading and in the refund deduction, which
 * ends at 200,000,000 here.
 */
export const sellerFields: Line[] = [
  ...titleAndPrice('قیمت کالا'),
  ...pictures,
  ...stock,
  ...termsAndTexts(200_000_000),
];

/**
 * The call-only flag and the commission group stand in this list alone. Adding them to a seller's
 * list would have no effect, since toRequest drops isCallOnly for a seller and overwrites the
 * commission terms with fixed ones.
 */
export const superAdminFields: Line[] = [
  ...titleAndPrice('قیمت کالا'),
  flag('isCallOnly', 'تماس برای قیمت؟'),
  ...pictures,
  ...stock,
  ...commission,
  ...termsAndTexts(),
];
