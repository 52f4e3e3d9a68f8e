/*
 * Lints short pieces of code under made-up paths and compares the names of the rules that object,
 * so that the layer rule is tried through the project's own ESLint configuration. One table holds
 * imports to refuse, the other imports to admit, and both share one linter without type
 * information. The last test makes its own linter, because its rule needs types.
 */
import { ESLint } from 'eslint';
import tseslint from 'typescript-eslint';
import { describe, expect, it } from 'vitest';

/**
 * One text gives one result, hence the first. A parse error has no rule name, so its message takes
 * that place and shows up in the failed comparison.
 */
const broken = async (eslint: ESLint, filePath: string, code: string) =>
  (await eslint.lintText(code, { filePath }))[0].messages.map(({ ruleId, message }) => ruleId ?? message);

describe('the layers', () => {
  // The planted files are in no project, so nothing is known of their types.
  const eslint = new ESLint({ overrideConfig: tseslint.configs.disableTypeChecked as object });
  const panels = 'src/app/pages/panels';

  // For example, core/x.ts importing ../shared/page/page.ts resolves to
  // src/app/shared/page/page.ts: shared has index 2 among the floors and core 3, and a target with
  // the lower index is refused.
  it.each([
    ['src/app/shared/page/x.ts', `import '../../pages/home/home.ts';`],
    ['src/app/core/x.ts', `void import('../shared/page/page.ts');`],
    ['src/app/core/x.ts', `export * from '../shared/page/page.ts';`],
    ['src/app/core/x.ts', `export type Page = import('../shared/page/page.ts').PageSearch;`],
    ['src/app/core/x.ts', 'void import(`../shared/${name}.ts`);'],
    ['src/app/services/x.service.ts', `import '../core/storage.ts';`],
    ['src/app/services/operations/x.ts', `import '../course.service.ts';`],
    ['src/app/services/operations/x.ts', `import '@angular/core';`],
    ['src/app/pages/cart/x.ts', `import '../../app.routes.ts';`],
    ['src/app/pages/cart/x.ts', `import '../home/home.ts';`],
    ['src/app/pages/cart/x.ts', `void import('../../pages/home/home.ts');`],
    ['src/app/pages/cart/x.ts', `import '../panels/kit/offers.ts';`],
    [`${panels}/courses/x.ts`, `import '../products/form.ts';`],
    [`${panels}/courses/x.ts`, `import '../admin-panel.routes.ts';`],
    [`${panels}/kit/x.ts`, `import '../courses/form.ts';`],
    [`${panels}/x.routes.ts`, `void import('../cart/cart.ts');`],
    ['src/app/pages/cart/x.ts', `import '../../../../backend/server.ts';`],
    ['src/app/rules/x.ts', `import '@angular/core';`],
    ['src/app/rules/tuning/x.ts', `import 'rxjs';`],
    ['src/app/rules/x.ts', `import '../services/requests.ts';`],
    ['backend/x.ts', `import '../src/app/core/device/storage.ts';`],
    ['backend/domain/x.ts', `import '../../src/app/services/course.service.ts';`],
  ])('refuse in %s: %s', async (file, code) => {
    // The whole list is compared: a row that sets off a second rule, or the same one twice, fails
    // too.
    expect(await broken(eslint, file, code)).toEqual(['project/layers']);
  });

  // Rules may import a record although services lie above them, since records are exempt from the
  // order of floors. Rows with two imports pass only if neither meets an objection.
  it.each([
    ['src/app/x.ts', `void import('./pages/panels/admin-panel.routes.ts');`],
    [`${panels}/x.routes.ts`, `void import('./courses/form.ts');`],
    [`${panels}/courses/lessons/x.ts`, `import '../form.ts'; import '../../kit/offers.ts';`],
    [`${panels}/kit/x.ts`, `import './offers.ts'; import '../../../shared/page/page.ts';`],
    ['src/app/rules/x.ts', `import '../services/records/order.ts';`],
    ['backend/x.ts', `import '../src/app/services/operations/course.ts'; import '../src/app/rules/cart.ts';`],
  ])('admit in %s: %s', async (file, code) => {
    expect(await broken(eslint, file, code)).toEqual([]);
  });
});

// The path is that of a real file, so type information is at hand; the given text is linted in
// place of its content, and the file on disk stays as it is.
it('lint finds a promise that nobody waits for', async () => {
  expect(await broken(new ESLint(), 'scripts/layers.ts', `fetch('/');`)).toEqual([
    '@typescript-eslint/no-floating-promises',
  ]);
});
