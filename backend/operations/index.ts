/*
 * Builds one lookup from address to operation out of seven controller tables and their handlers.
 * Each table is flattened by served, which pairs the operation's send with the handler of the same
 * name, and the results are spread into a single Map. A lookup has to lower-case the address
 * first, because the keys are lower-case and a Map compares them exactly.
 */
import { accountOperations } from '../../src/app/services/account.operations.ts';
import { articleOperations } from '../../src/app/services/article.operations.ts';
import type { Operation } from '../../src/app/services/contract.ts';
import { courseOperations } from '../../src/app/services/course.operations.ts';
import { orderOperations } from '../../src/app/services/order.operations.ts';
import { productOperations } from '../../src/app/services/product.operations.ts';
import { siteOperations } from '../../src/app/services/site.operations.ts';
import { userOperations } from '../../src/app/services/user.operations.ts';
import type { Caller } from '../access.ts';
import type { Handlers } from '../answers.ts';
import { account } from './account.ts';
import { article } from './article.ts';
import { course } from './course.ts';
import { order } from './order.ts';
import { product } from './product.ts';
import { site } from './site.ts';
import { user } from './user.ts';

/**
 * The never argument lets handlers with different argument types share one Map. The price is that
 * the compiler can't check the argument after a lookup, so it has to be matched to the operation
 * at run time.
 */
interface Served {
  readonly send: Operation<never, unknown>['send'];
  readonly handle: (argument: never, caller: Caller) => unknown;
}

/**
 * An operation's path, if it has one, replaces its name in the address, but the handler is still
 * found by name. Without a path, GetUserCart under Order becomes order/getusercart. Two operations
 * with an equal address would not clash loudly: the later entry replaces the earlier one in the
 * Map.
 */
const served = <Table extends Record<string, Operation<never, unknown>>>(
  controller: string,
  table: Table,
  handlers: Handlers<Table>,
): [string, Served][] =>
  Object.entries(table).map(([name, { send, path }]) => [
    `${controller}/${path ?? name}`.toLowerCase(),
    { send, handle: handlers[name] },
  ]);

/** Every operation by its address below /api/, in lower case. */
export const operations = new Map<string, Served>([
  ...served('Account', accountOperations, account),
  ...served('Article', articleOperations, article),
  ...served('Course', courseOperations, course),
  ...served('Order', orderOperations, order),
  ...served('Product', productOperations, product),
  ...served('Site', siteOperations, site),
  ...served('User', userOperations, user),
]);
