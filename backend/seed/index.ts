import { fill, store, type Store } from '../store/index.ts';
import { articles } from './articles.ts';
import { bankAccounts } from './bank.ts';
import { courseCategoryRecords, productCategoryRecords } from './categories.ts';
import { courses } from './courses.ts';
import { addDesks } from './desks.ts';
import { addEntries } from './entries.ts';
import { addExams } from './exams.ts';
import { identities } from './identities.ts';
import { addMarks } from './marks.ts';
import { addMembersPast } from './members-past.ts';
import { addOrders } from './orders.ts';
import { people } from './people.ts';
import { cities, provinces } from './places.ts';
import { products } from './products.ts';
import { reports } from './reports.ts';
import { cars, tools } from './tools.ts';
import { commonQuestions, helpfulLinks, offCodes, settings, sliders, testimonials } from './site.ts';
import { addWaitingMedia } from './waiting-media.ts';
import { addWaiting } from './waiting.ts';

/**
 * Fills the store anew with a busy shop. Who and what there is comes from the tables in content/; what has happened
 * since is then played through by the server's own rules.
 */
export function seed(): Store {
  const users = people();
  const start: Partial<Store> = {
    users,
    identities: identities(users),
    bankAccounts: bankAccounts(users),
    courses: courses(users),
    products: products(users),
    articles: articles(users),
    courseCategories: courseCategoryRecords(),
    productCategories: productCategoryRecords(),
    testimonials: testimonials(users),
    offCodes: offCodes(),
    tools: tools(),
    cars: cars(),
    provinces,
    cities,
    settings: settings(),
    sliders: sliders(),
    helpfulLinks: helpfulLinks(),
    commonQuestions: commonQuestions(),
    blockedAddresses: ['203.0.113.7'],
  };
  // A copy, since the tables outlive this start.
  fill(structuredClone(start));
  addOrders();
  addMarks();
  addEntries();
  store.reports = reports();
  addExams();
  addWaiting();
  addWaitingMedia();
  addDesks();
  addMembersPast();
  return store;
}
