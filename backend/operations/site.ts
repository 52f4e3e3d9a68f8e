import type { siteOperations } from '../../src/app/services/site.operations.ts';
import { success, type Handlers } from '../answers.ts';
import { store } from '../store.ts';

export const site: Handlers<typeof siteOperations> = {
  GetAllHelpfulLink: () => success(store.helpfulLinks),
  GetSetting: () => success(store.settings),
  GetSliders: () => success(store.sliders.filter((slider) => !slider.isDelete)),
};
