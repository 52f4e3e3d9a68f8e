import type { CartProductLine } from '../services/records/order.ts';
import type { UserAddress } from '../services/records/person.ts';
import type { ProductDetail } from '../services/records/product.ts';
import type { Tariffs } from '../services/records/profile.ts';

type Flag = Exclude<Extract<keyof ProductDetail, `is${string}Send`>, 'isFreeSend'>;
type Shippable = Partial<Pick<ProductDetail, Flag>>;

export interface ShippingType {
  /** The number that orders carry as orderSendTypeId. */
  id: number;
  label: string;
  /** The product's flag that allows it. */
  flag: Flag;
  /** Place in the order in which a default is picked. */
  defaultRank: number;
  /** The seller's prices up to 2 kg and for each further kilogram; without them the cart charges no sending. */
  tariff?: readonly [upTo2Kg: keyof Tariffs, eachKg: keyof Tariffs];
}

/** All ways of sending, in the order in which buyers are offered them. */
export const SHIPPING_TYPES: readonly ShippingType[] = [
  { id: 1, label: 'دریافت حضوری', flag: 'isOwnDeliverySend', defaultRank: 7 },
  {
    id: 2,
    label: 'پیک موتوری',
    flag: 'isBikeDeliverySend',
    defaultRank: 6,
    tariff: ['minBikeDeliveryPrice', 'bikeDeliveryPriceEachKg'],
  },
  { id: 3, label: 'تیپاکس', flag: 'isTipaxSend', defaultRank: 1, tariff: ['minTipaxPrice', 'tipaxPriceEachKg'] },
  { id: 7, label: 'تیپاکس (پس کرایه)', flag: 'isTipaxSoRentSend', defaultRank: 5 },
  { id: 4, label: 'پست', flag: 'isPostSend', defaultRank: 2, tariff: ['minPostPrice', 'postPriceEachKg'] },
  {
    id: 5,
    label: 'پست پیشتاز',
    flag: 'isSpecialPostSend',
    defaultRank: 3,
    tariff: ['minSpecialPostPrice', 'specialPostPriceEachKg'],
  },
  {
    id: 6,
    label: 'باربری',
    flag: 'isBurberrySend',
    defaultRank: 4,
    tariff: ['minBurberryPrice', 'burberryPriceEachKg'],
  },
];

/** The type of an order line for which no way of sending is chosen. */
export const NOT_CHOSEN = 9;
const COURIER = 2;

export const shippingLabel = (id: number): string =>
  SHIPPING_TYPES.find((type) => type.id === id)?.label ?? 'انتخاب نشده';

export const isPriced = (id: number): boolean => SHIPPING_TYPES.some((type) => type.id === id && type.tariff);

/** The ways in which the product may be sent, as offered to the buyer. */
export const shippingTypesOf = (product: Shippable): ShippingType[] =>
  SHIPPING_TYPES.filter((type) => product[type.flag]);

export const defaultShippingType = (product: Shippable): number =>
  shippingTypesOf(product).sort((one, other) => one.defaultRank - other.defaultRank)[0]?.id ?? NOT_CHOSEN;

/** The first line that a motorbike courier would have to bring out of its seller's town. */
export const outOfCourierReach = (
  lines: readonly CartProductLine[] | null | undefined,
  address: Pick<UserAddress, 'provinceId' | 'cityId'>,
): CartProductLine | undefined =>
  lines?.find(
    ({ orderSendTypeId, seller }) =>
      orderSendTypeId === COURIER && (seller.provinceId !== address.provinceId || seller.cityId !== address.cityId),
  );
