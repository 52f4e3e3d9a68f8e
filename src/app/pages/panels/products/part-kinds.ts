/*
 * Describes two kinds of record that hang on a product, so that one editor and one review screen
 * can serve both. Each factory injects ProductService once and returns a plain object whose
 * functions close over it: texts, fields and a blank model for the form, and separate sets of
 * calls for the seller and the admin. A row comes in through the read calls; what is typed goes
 * out through save, merged with the state that says which part it is. The kinds differ in their id
 * property, and in the optional members that only designs fill in.
 */
import { inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { rial } from '../../../rules/numbers.ts';
import type { Answer } from '../../../services/contract.ts';
import { ProductService } from '../../../services/product.service.ts';
import type { FurtherDetail, ProductDesign } from '../../../services/records/product.ts';
import { productFilter } from '../../../services/requests.ts';
import type { Field } from '../../../shared/fields/field.ts';
import { filterAddress } from '../kit/picker-address.ts';
import { type ProductSource, productsOf } from '../kit/item-sources.ts';
import { discountProblem } from '../kit/pricing.ts';
import { amount, quantity } from './product-fields.ts';

/** Designs and further details: a seller writes them, an admin reviews them. Call both where a component builds its fields. */

export interface Part {
  id: number;
  productId: number;
  title: string;
  isActive: boolean;
  isEdited: boolean;
  /** Designs have a stock. */
  count?: number;
}

/**
 * The number here is the id of the product, and the answer holds its rows.
 */
export type Read<Row> = (productId: number) => Observable<Answer<Row[]>>;
/**
 * The number here is the id of the part itself. Both ids are plain numbers, so the compiler
 * doesn't notice when one is passed for the other.
 */
type Decide = (id: number) => Observable<Answer<void>>;
/** `state` says which part it is; id 0 adds one. */
type Save<Model> = (state: Omit<Part, 'title'>, typed: Model) => Observable<Answer<void>>;

export interface PartKind<Row, Model> {
  noun: string;
  none: string;
  /** The title of the card in which an admin reads the seller's version. */
  editHeading: string;
  fields: readonly Field<Model>[];
  blank: Model;
  check?(model: Model): string | undefined;
  /** What the form holds for the first new one, where that isn't blank. */
  first?: Partial<Model>;
  /** The small lines of a row. */
  summary?(row: Row): string[];
  /** The id of the part that an edit belongs to; the edit's own means nothing. */
  idOf(edit: Row): number;
  /**
   * A seller has no call for published rows here, and none to activate a part or approve an edit.
   */
  seller: { edits: Read<Row>; save: Save<Model>; remove: Decide };
  /**
   * An admin reads published rows and edits separately. An edit has to be matched to its part
   * through idOf, not by comparing ids.
   */
  admin: { products: ProductSource; published: Read<Row>; edits: Read<Row>; save: Save<Model> } & Record<
    'remove' | 'activate' | 'deactivate' | 'approveEdit',
    Decide
  >;
}

/**
 * Both kinds spread this into their blank, and its type supplies title and description to both
 * models, so a text added here reaches both forms.
 */
const blankTexts = { title: '', description: '' };
const textFields = [
  { name: 'title', label: 'عنوان', required: true, max: 10_000, placeholder: 'عنوان' },
  { name: 'description', label: 'توضیحات', type: 'textarea', max: 1_000_000, placeholder: 'توضیح' },
] as const;

/**
 * Null stands for a figure that hasn't been typed yet, which is different from a typed 0.
 */
type Figures = Record<'price' | 'offPrice' | 'count' | 'weight', number | null>;
type Design = typeof blankTexts & Figures & { isShow: boolean };

/**
 * In price and weight, min stands after the spread, so 1000 and 1 replace the 0 that amount and
 * quantity bring. Placed before the spread they would be lost.
 */
const designFields: Field<Design>[] = [
  ...textFields,
  { name: 'price', label: 'قیمت به تومان', ...amount, required: true, min: 1000, placeholder: 'قیمت به تومان' },
  {
    name: 'offPrice',
    label: 'قیمت با تخفیف به تومان',
    ...amount,
    required: true,
    placeholder: 'قیمت با تخفیف به تومان',
    help: 'بدون تخفیف: 0',
  },
  { name: 'count', label: 'تعداد', ...quantity, required: true, placeholder: 'تعداد موجودی' },
  { name: 'weight', label: 'وزن', ...quantity, required: true, min: 1, placeholder: 'وزن به گرم', help: 'به گرم' },
  { name: 'isShow', label: 'قابل نمایش', type: 'checkbox' },
];

export function designs(): PartKind<ProductDesign, Design> {
  const api = inject(ProductService);
  // A form is sent only once all its figures are typed.
  const record = (state: Omit<Part, 'title'>, typed: Design) =>
    ({ ...state, ...typed, productDesignId: 0 }) as ProductDesign;
  return {
    noun: 'طرح',
    none: 'هنوز طرحی درج نشده است',
    editHeading: 'طرح ویرایش شده',
    fields: designFields,
    blank: { ...blankTexts, price: null, offPrice: null, count: null, weight: null, isShow: true },
    check: discountProblem,
    first: { price: 0, offPrice: 0, count: 0, weight: 0 },
    // An offPrice of 0 means no discount, so || falls through to the price: 50000 with offPrice 0
    // shows 50000, with offPrice 40000 it shows 40000.
    summary: ({ price, offPrice, count }) => [`${rial(offPrice || price)}، موجودی ${count}`],
    idOf: (edit) => edit.productDesignId,
    seller: {
      edits: (id) => api.GetSellerProductDetailDesignsEditById(id),
      // What is typed is spread over the state, and productDesignId goes as 0 for both roles. The
      // design is told by the id in the state, where 0 adds one.
      save: (state, typed) => api.AddOrUpdateDesign(record(state, typed)),
      remove: (id) => api.DeleteDesign(id),
    },
    admin: {
      products: productsOf('Admin'),
      published: (id) => api.GetAdminProductDetailDesignsById(id),
      edits: (id) => api.GetAdminProductDetailDesignsEditById(id),
      save: (state, typed) => api.AdminAddOrUpdateDesign(record(state, typed)),
      remove: (id) => api.AdminDeleteDesign(id),
      activate: (id) => api.ActiveDesign(id),
      deactivate: (id) => api.DeActiveDesign(id),
      approveEdit: (id) => api.VerifyDesignEdit(id),
    },
  };
}

/**
 * Further details have no figures, so check, first and summary are left out, and users of a kind
 * must cope with their absence.
 */
export function furtherDetails(): PartKind<FurtherDetail, typeof blankTexts & { isImportant: boolean }> {
  const api = inject(ProductService);
  return {
    noun: 'ویژگی',
    none: 'هنوز ویژگی درج نشده است',
    editHeading: 'ویرایش ویژگی',
    fields: [...textFields, { name: 'isImportant', label: 'ویژگی مهم؟', type: 'checkbox' }],
    blank: { ...blankTexts, isImportant: false },
    idOf: (edit) => edit.furtherDetailId,
    seller: {
      edits: (id) => api.GetSellerFurtherDetailEditById(id),
      // The 0 stands after both spreads, so it wins over a furtherDetailId that either might
      // carry.
      save: (state, typed) => api.AddOrUpdateFurtherDetail({ ...state, ...typed, furtherDetailId: 0 }),
      remove: (id) => api.DeleteFurtherDetail(id),
    },
    admin: {
      products: { ...productsOf('Admin'), ...filterAddress(productFilter, { noCategories: null }) },
      published: (id) => api.GetAdminFurtherDetailById(id),
      edits: (id) => api.GetAdminFurtherDetailEditById(id),
      // Unlike the seller's save, this one sends isEdited as false whatever the state says.
      save: (state, typed) =>
        api.AdminAddOrUpdateFurtherDetail({ ...state, ...typed, isEdited: false, furtherDetailId: 0 }),
      // Seller and admin share this delete call, whereas designs have one for each role.
      remove: (id) => api.DeleteFurtherDetail(id),
      activate: (id) => api.ActiveFurtherDetail(id),
      deactivate: (id) => api.DeActiveFurtherDetail(id),
      approveEdit: (id) => api.VerifyFurtherDetailEdit(id),
    },
  };
}
