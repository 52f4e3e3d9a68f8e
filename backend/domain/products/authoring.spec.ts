/*
 * Exercises how products and their designs are written: what a seller's save may change, what
 * waits for approval, what an admin's save replaces and what a rival seller is refused. Each test
 * starts from one seeded product with designs, owned by the first seller. Requests are built from
 * the stored product with a few members changed, so a check can tell the intended change from
 * everything else. The answers are compared along with the stored product and its waiting edit.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import type {
  FurtherDetail,
  ProductDesign,
  ProductEditRequest,
  ProductVideo,
} from '../../../src/app/services/records/product.ts';
import { productAuthoring } from '../../operations/product-authoring.ts';
import { products as shop } from '../../operations/products.ts';
import { products } from '../../seed/products.ts';
import { fill, store } from '../../store/index.ts';
import { as, aUser, visitor } from '../../testing/fixtures.ts';
import type { User } from '../../store/people.ts';
import { approve } from '../common/edits.ts';

const api = productAuthoring.Product;
const aSeller = (id: number) => aUser(id, { roles: { Seller: 'Active' }, shop: {} as User['shop'] });
const [seller, rival] = [aSeller(1), aSeller(2)];
const owner = aUser(3, { roles: { SuperAdmin: 'Active' } });
const product = () => store.products[0];
/**
 * These are the members that a seller's save must ignore and the super admin's must take. The
 * values differ from those of a new product, such as a point of 1 against 100, so a leak would
 * show.
 */
const privileged = {
  point: 1,
  portionPercent: 0,
  portionPrice: 5,
  isSpecial: true,
  madeByKalvenmora: true,
  isCallOnly: true,
};

beforeEach(() => {
  const withDesigns = products([seller, rival]).find(({ designs }) => designs.length)!;
  // The product's own categories must be in the store, or its unchanged form would name unknown
  // ones; the refusal of category 9999 shows that they are checked.
  const productCategories = withDesigns.categoryIds.map((productCategoryId) => ({
    productCategoryId,
    title: '',
    urlTitle: '',
    parentId: null,
  }));
  fill({ users: [seller, rival, owner], productCategories, products: [withDesigns] });
});

/** The product as its form sends it back. */
function request(change: Partial<ProductEditRequest> = {}): ProductEditRequest {
  // Parts, tags and the waiting edit are dropped, as they don't travel with the product's form.
  const { id, name, designs, details, videos, images, tags, edit, ...rest } = product();
  const { sellerId, soldCount, viewCount, createDate, lastUpdateDate, ...sent } = rest;
  // The form carries zero for both portions, although the stored product has a portionPercent of
  // 10. A seller's save that trusted the form would therefore wipe the commission.
  const usual = { isOffPrice: false, isEdited: false, portionPercent: 0, portionPrice: 0 };
  // isActive is sent as false each time, which lets the tests show that saving doesn't switch an
  // active product off.
  return { ...sent, ...usual, productId: id, productName: name, isActive: false, ...change };
}

describe('saving a product', () => {
  it('starts a new one inactive, with nothing that a seller may not set', () => {
    // The change tries to start the product active, without a picture and with a script handler in
    // its description. The result is an inactive product with a default picture and the bare
    // paragraph.
    const change = { productId: null, isActive: true, imageName: '', description: '<p onclick="x()">بلند</p>' };
    api.AddOrUpdateProduct(request({ ...privileged, ...change }), as(rival));
    expect(store.products[1]).toMatchObject({
      ...{ sellerId: 2, isActive: false, imageName: '/assets/images/in-progress.webp', description: '<p>بلند</p>' },
      ...{
        point: 100,
        portionPercent: 10,
        portionPrice: 0,
        isSpecial: false,
        madeByKalvenmora: false,
        isCallOnly: false,
      },
    });
  });

  it("lets a seller's change wait, and approval brings in nothing else", () => {
    const before = structuredClone(product());
    api.AddOrUpdateProduct(request({ ...privileged, price: 7000 }), as(seller));
    // The edit holds just the member that differs. The privileged values and the false isActive
    // appear neither in it nor in the live product.
    expect(product()).toEqual({ ...before, edit: { price: 7000 } });
    approve(product());
    // Approval merges the edit alone, so the product stays active and keeps its portionPercent of
    // 10 although the form sent 0.
    expect(product()).toMatchObject({ price: 7000, isActive: true, portionPercent: 10 });
  });

  it('changes nothing when nothing was changed', () => {
    const before = structuredClone(product());
    expect(api.AddOrUpdateProduct(request(), as(seller)).status).toBe('Success');
    // toEqual passes over members that are undefined, so this demands that no edit has a value,
    // not that the key is absent.
    expect(product()).toEqual(before);
  });

  it("takes all of the super admin's save at once, in place of a waiting edit, and leaves it active", () => {
    // The seller's count of 1 is left waiting first, to show that the admin's save removes it
    // rather than leaving it to be approved later.
    api.AddOrUpdateProduct(request({ count: 1 }), as(seller));
    api.AdminUpdateProduct(request({ ...privileged, price: 7000 }), as(owner));
    expect(product()).toMatchObject({ ...privileged, price: 7000, isActive: true });
    expect(product().edit).toBeUndefined();
  });

  it("takes a product that is no longer to be shown out of the shop's lists, but not from its buyers", () => {
    api.AddOrUpdateProduct(request({ isShow: false }), as(seller));
    // A function, because the list has to be read again after the approval.
    const newest = () => shop.Product.GetHomeNewProducts({ count: 5 }, visitor);
    // The wish to hide the product is still a waiting edit here, so the public list goes on
    // showing it.
    expect(newest()).toMatchObject({ data: [{ id: product().id }] });
    approve(product());
    expect(newest()).toMatchObject({ data: [] });
    const buyer = aUser(4, { productIds: [product().id] });
    // The buyer's list asks whether the product is active and bought, but not whether it is shown.
    expect(shop.Product.GetUserProductsByFilter({ pageId: 1, takeEntity: 12, title: null }, as(buyer))).toMatchObject({
      data: { products: [{ id: product().id }] },
    });
  });

  // Each row breaks the otherwise valid form of the stored product. Some lie just past a limit,
  // such as an offPrice of 2001 against a price of 2000, or a discount of 101 percent.
  it.each<Partial<ProductEditRequest>>([
    { price: 999 },
    { price: 2000, offPrice: 2001 },
    { count: -1 },
    { weight: 0 },
    { sendTime: 181 },
    { extraDeliveryPrice: -5 },
    { discountPercent: 101 },
    { hasDiscountLargeOrder: true, discountOrderCount: 1 },
    { hasDiscountLargeOrder: true, discountOrderCount: 2, discountPrice: 4000, price: 9000, offPrice: 2000 },
    { categoryIds: [9999] },
    { productName: '   ' },
    { imageName: 'javascript:x()' },
  ])('refuses %j', (change) => {
    expect(api.AddOrUpdateProduct(request(change), as(seller)).status).toBe('Error');
    // A refused save must not leave part of the change waiting either.
    expect(product().edit).toBeUndefined();
  });
});

describe('what belongs to a product', () => {
  const design = (index: number, change: Partial<ProductDesign> = {}): ProductDesign => {
    // The stored edit is taken out and isEdited added, which gives the shape that the save
    // operation receives.
    const { edit, ...stored } = product().designs[index];
    return { ...stored, isEdited: true, ...change };
  };
  const detail = (): FurtherDetail => ({ ...product().details[0], isEdited: true });

  it("keeps a seller's design from the public until an admin activates it, and its change until that is approved", () => {
    const { id: productId } = product();
    // An id of 0 asks for a new design, which goes to the end of the list and starts inactive even
    // though true was sent.
    api.AddOrUpdateDesign(design(2, { id: 0, isActive: true, title: 'سبز' }), as(seller));
    const { id } = product().designs.at(-1)!;
    const last = (answer: { data?: unknown }) => (answer.data as ProductDesign[]).at(-1);
    const published = () => last(api.GetAdminProductDetailDesignsById(productId, as(owner)));
    expect(published()).toMatchObject({ title: 'سبز', isActive: false, isEdited: false });

    // Both isActive and the productDesignId of 77 are sent to be ignored: a changed design keeps
    // its state, and the link is set to 0 before the change is stored.
    api.AddOrUpdateDesign(design(2, { id, isActive: false, title: 'یشمی', productDesignId: 77 }), as(seller));
    // Activation acts on the live design while the edit waits, so the public title remains the old
    // one.
    api.ActiveDesign(id, as(owner));
    expect(published()).toMatchObject({ title: 'سبز', isActive: true, isEdited: true });
    expect(published()).not.toHaveProperty('edit');
    // The seller reads the waiting title together with the current state, and productDesignId now
    // names the design that the edit belongs to.
    expect(last(api.GetSellerProductDetailDesignsEditById(productId, as(seller)))).toMatchObject({
      title: 'یشمی',
      isActive: true,
      productDesignId: id,
    });

    // The first approval uses up the edit, so the second finds nothing to approve and fails.
    expect([1, 2].map(() => api.VerifyDesignEdit(id, as(owner)).status)).toEqual(['Success', 'Error']);
    expect(published()).toMatchObject({ title: 'یشمی', isActive: true, isEdited: false, productDesignId: 0 });
  });

  it('is not sold above its price by way of a discount', () => {
    expect(api.AddOrUpdateDesign(design(1, { price: 2000, offPrice: 2001 }), as(seller)).status).toBe('Error');
  });

  it("lets an admin's change take the place of the seller's", () => {
    api.AdminAddOrUpdateDesign(design(1, { title: 'نیلی', isActive: false }), as(owner));
    // The false isActive in the form is ignored here too; activation has its own operation.
    expect(product().designs[1]).toMatchObject({ title: 'نیلی', isActive: true });
    expect(product().designs[1].edit).toBeUndefined();
  });

  it("is out of every other seller's reach, also by way of an own product", () => {
    const { id: productId, designs, details } = product();
    const image = { id: 5, isActive: true, title: 'نما', url: '/a.webp' };
    const video = { id: 6, courseTitle: 'معرفی', videoUrl: 'a.mp4' } as ProductVideo;
    // The product is given an image and a video with known ids, so that the delete calls below are
    // refused for the rival's lack of access and not for a missing part.
    Object.assign(product(), { images: [image], videos: [video] });
    // This gives the rival a product of their own, needed for the indirect attempt further down.
    api.AddOrUpdateProduct(request({ productId: null }), as(rival));
    // The copy is taken after all the preparation, so any later difference comes from a call that
    // should have been refused.
    const before = structuredClone(store.products);

    const direct = [
      api.GetProductEditById(productId, as(rival)),
      api.AddOrUpdateProduct(request(), as(rival)),
      api.GetSellerProductDetailDesignsEditById(productId, as(rival)),
      api.AddOrUpdateDesign(design(0), as(rival)),
      api.DeleteDesign(designs[0].id, as(rival)),
      api.GetSellerFurtherDetailEditById(productId, as(rival)),
      api.AddOrUpdateFurtherDetail(detail(), as(rival)),
      api.DeleteFurtherDetail(details[0].id, as(rival)),
      api.GetSellerProductDetailVideosById(productId, as(rival)),
      api.AddOrUpdateVideo({ productId, video }, as(rival)),
      api.DeleteVideo(6, as(rival)),
      api.GetSellerProductDetailImagesById(productId, as(rival)),
      api.AddOrUpdateImage({ productId, image }, as(rival)),
      api.DeleteImage(5, as(rival)),
    ];
    // Comparing lists of the same length shows which of the calls got through, if one does.
    expect(direct.map(({ status }) => status)).toEqual(direct.map(() => 'AccessDenied'));
    // Here the rival may reach the named product, but the design's id is looked up among that
    // product's own designs and isn't there. The answer is therefore NotFound instead of
    // AccessDenied.
    expect(api.AddOrUpdateDesign(design(0, { productId: store.products[1].id }), as(rival)).status).toBe('NotFound');
    expect(store.products).toEqual(before);
  });

  // Each row spoils one member of a sound design; a title of a single space counts as empty.
  it.each<Partial<ProductDesign>>([{ title: ' ' }, { price: 999 }, { offPrice: -1 }, { count: 0.5 }, { weight: 0 }])(
    'refuses a design with %j',
    (change) => expect(api.AddOrUpdateDesign(design(0, change), as(seller)).status).toBe('Error'),
  );
});
