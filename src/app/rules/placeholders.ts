/** What stands for an item's pictures until it has its own, as paths of the site. */
export const placeholderImages = {
  imageUrl: '/assets/images/in-progress.webp',
  imageNamePNG: '/assets/images/in-progress.png',
};
