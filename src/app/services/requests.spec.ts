import { courseFilter, productFilter } from './requests.ts';

describe('list requests', () => {
  it('carry no prices, categories or order without a filter', () => {
    expect(JSON.stringify(courseFilter(false, { title: '', sortId: 3, startPrice: 5 }))).toBe(
      '{"takeEntity":12,"pageId":1,"isFiltered":false,"title":null}',
    );
  });

  it('keep the order of their members, which the back end may rely on', () => {
    expect(JSON.stringify(productFilter(true, { page: '2', take: '100', categoryIds: ['5'], onlyUsed: true }))).toBe(
      '{"takeEntity":36,"pageId":2,"isFiltered":true,"title":null,"startPrice":null,"endPrice":null,"categoryIds":["5"],' +
        '"sortId":0,"isUsed":false,"onlyUsed":true,"onlyExisting":false}',
    );
  });

  it.each([
    ['takeEntity', { take: undefined }, 12],
    ['takeEntity', { take: '' }, 1],
    ['takeEntity', { take: null }, 1],
    ['takeEntity', { take: '0' }, 1],
    ['takeEntity', { take: '7' }, 7],
    ['takeEntity', { take: '50' }, 36],
    ['takeEntity', { take: '12.5' }, 12],
    ['takeEntity', { take: 'many' }, 12],
    ['pageId', { page: '3' }, 3],
    ['pageId', { page: '' }, 1],
    ['pageId', { page: '0' }, 1],
    ['pageId', { page: '-2' }, 1],
    ['pageId', { page: '2.5' }, 1],
    ['pageId', { page: 'next' }, 1],
    ['startPrice', { startPrice: '' }, null],
    ['startPrice', { startPrice: '0' }, 0],
    ['startPrice', { startPrice: -5 }, 0],
    ['startPrice', { startPrice: '1500.5' }, 1500],
    ['startPrice', { startPrice: 'cheap' }, null],
    ['endPrice', { endPrice: '1e12' }, 999_999_999],
  ] as const)('carry a whole %s within its limits for %j: %j', (name, wish, sent) => {
    expect(productFilter(true, wish)[name]).toBe(sent);
  });
});
