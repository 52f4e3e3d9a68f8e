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
    [undefined, 12],
    ['', 1],
    [null, 1],
    ['0', 1],
    ['7', 7],
    ['50', 36],
  ])('ask for a size of %j as %j', (take, size) => {
    expect(courseFilter(true, { take }).takeEntity).toBe(size);
  });
});
