/*
 * Checks both directions of a list's address: query text is brought into the router's shape and
 * read by readAddress, and a filter is turned into parameters by writeAddress. Some inputs go to
 * several lists, so the differing results come from the ListAddress alone.
 */
import {
  type ListAddress,
  courseList,
  courseSearch,
  filterableProductList,
  productList,
  productSearch,
  readAddress,
  writeAddress,
} from './list-address.ts';

/**
 * A name that occurs once becomes a string and a repeated one an array, as Query describes:
 * categoryIds=5 gives '5', a second categoryIds=6 makes it ['5', '6'].
 */
const read = (address: string, list: ListAddress) => {
  const query = new URLSearchParams(address);
  const all = [...new Set(query.keys())].map((name) => [name, query.getAll(name)] as const);
  return readAddress(Object.fromEntries(all.map(([name, texts]) => [name, texts.length > 1 ? texts : texts[0]])), list);
};

describe('the address of a list', () => {
  const crowded = 'take=24&title=a&categoryIds=3&sortId=2';

  it.each([
    ['a list from its start', courseList, crowded, { isFiltered: false }],
    ['a search by text and size alone', courseSearch, crowded, { isFiltered: false, take: '24', title: 'a' }],
  ])('without a page number opens %s', (_, list, address, wish) => expect(read(address, list)).toEqual(wish));

  // An empty sortId counts as not given and falls back to the list's 4, while the text '0' is
  // kept. For productList onlyExisting stays false, because its names lack it.
  it.each([
    [courseList, 'page=2&take=&sortId=', { page: '2', take: undefined, sortId: 4, categoryIds: [] }],
    [courseList, 'page=&sortId=0&categoryIds=5', { page: undefined, isFiltered: true, sortId: '0', categoryIds: '5' }],
    [courseList, 'page=1&categoryIds=5&categoryIds=6', { categoryIds: ['5', '6'] }],
    [courseSearch, 'page=1&categoryIds=3,5', { categoryIds: [3, 5] }],
    [
      productList,
      'page=1&categoryIds=3&categoryIds=7,8&onlyExisting=true',
      { categoryIds: [3, 7, 8], onlyExisting: false },
    ],
    [
      filterableProductList,
      'page=1&isUsed=true&onlyUsed=true&onlyExisting=1',
      { sortId: 0, isUsed: true, onlyUsed: true, onlyExisting: false },
    ],
    [productSearch, 'page=1&isUsed=true&onlyUsed=false', { isUsed: true, onlyUsed: false }],
    [productSearch, 'page=1&isUsed=false&onlyUsed=true', { isUsed: true, onlyUsed: true }],
    [productSearch, 'page=1&isUsed=true&onlyUsed=true', { isUsed: false, onlyUsed: false }],
  ])('%# is read as its list does', (list, address, wish) => expect(read(address, list)).toMatchObject(wish));

  // The zero price is written as null and the absent sortId as 0. With both used flags on, a
  // search writes isUsed=false.
  const filter = {
    takeEntity: 24,
    title: 'توربو',
    startPrice: 0,
    endPrice: 9,
    categoryIds: [3, 5],
    isUsed: true,
    onlyUsed: true,
  };
  it.each([
    [courseList, 'page=1 take=24 title=توربو endPrice=9 categoryIds=3,5 sortId=0'],
    [
      filterableProductList,
      'page=1 take=24 title=توربو endPrice=9 isUsed=true onlyUsed=true onlyExisting=false categoryIds=3,5 sortId=0',
    ],
    [
      productSearch,
      'page=1 take=24 title=توربو endPrice=9 categoryIds=3,5 sortId=0 onlyUsed=true onlyExisting=false isUsed=false',
    ],
  ])('%# is written in its own order, without what is empty', (list, address) => {
    const written = Object.entries(writeAddress(filter, -1, list)).filter(([, value]) => value !== null);
    // Joining the entry also turns an array of ids into "3,5", so this text can't tell joined ids
    // from repeated ones; the next test does.
    expect(written.map((entry) => entry.join('=')).join(' ')).toBe(address);
  });

  it('joins the categories of a course search, and repeats those of other lists', () => {
    const [one, other] = [courseSearch, productSearch].map((list) => writeAddress({ categoryIds: [3, 5] }, 1, list));
    expect([one['categoryIds'], other['categoryIds']]).toEqual(['3,5', [3, 5]]);
  });
});
