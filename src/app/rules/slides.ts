import type { SliderRequest } from '../services/records/site.ts';

/** The slides of the school or the shop that have a picture for this screen, each with that picture. */
export const slidesFor = (all: readonly SliderRequest[], kind: 'course' | 'product', isWide: boolean) =>
  all
    .filter((slide) => (kind === 'course' ? slide.isCourse : slide.isProduct))
    .map((slide) => ({ ...slide, picture: isWide ? slide.imageName : slide.imageNamePhone }))
    .filter(({ picture }) => picture);
