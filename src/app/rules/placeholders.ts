/** What stands for an item's pictures until it has its own, as paths of the site. */
export const placeholderImages = {
  imageUrl: '/assets/images/in-progress.webp',
  imageNamePNG: '/assets/images/in-progress.png',
};

/** What a course starts with, until the super admin says otherwise. */
export const courseDefaults = {
  videoTime: '00:00',
  size: '',
  hasDegree: false,
  freeExamCount: 1,
  examPrice: 20_000,
  examLevelCount: 0,
  point: 100,
  portionPrice: 0,
  stoppedReason: '',
};
