/*
 * Appends inactive videos and pictures to the last two suitable courses and products of the shared
 * store. It changes the records in place, so the store has to be filled first, and a second run
 * would append the same ids again.
 */
import type { ProductVideo } from '../../src/app/services/records/product.ts';
import { store } from '../store/index.ts';

/** Videos and pictures that were added to published courses and products, and that no admin has looked at yet. */

const film = (id: number, courseTitle: string, more?: Partial<ProductVideo>): ProductVideo => ({
  id,
  isActive: false,
  courseTitle,
  videoUrl: '2.mp4',
  videoUrlOnline: '2.mp4',
  hasPrediction: false,
  hasPredictionOnline: false,
  videoTime: '12:40',
  videoDescription: '',
  isFree: false,
  isFile: false,
  isAparat: false,
  ...more,
});

/** One in the video folder, one on the outside platform, and a file. */
function videosFrom(id: number, file: string): ProductVideo[] {
  // For the two videos without an online copy; film() would otherwise give them one.
  const elsewhere = { videoUrlOnline: '', hasPrediction: true };
  return [
    film(id, 'پاسخ به پرسش‌های پرتکرار', {
      videoDescription: 'به درخواست خریداران ضبط شد.\nپرسش‌ها به ترتیب آمده‌اند.',
    }),
    film(id + 1, 'یک نمونه‌کار تازه', {
      ...elsewhere,
      videoUrl: `https://aparat.example/v/kv${id}`,
      isAparat: true,
      isFree: true,
    }),
    film(id + 2, 'چک‌لیست به‌روز شده', { ...elsewhere, videoUrl: file, videoTime: '00:00', isFile: true }),
  ];
}

/**
 * The remainder keeps the picture number between 1 and 17. For 90080 the three are 15, 2 and 6;
 * steps of 4 never repeat within three.
 */
const picturesFrom = (id: number) =>
  ['نمای نزدیک', 'روی میز کار', 'پس از نصب'].map((title, index) => ({
    id: id + index,
    isActive: false,
    title,
    url: `/assets/images/course/${((id + index * 4) % 17) + 1}.webp`,
  }));

/**
 * Fields that film() does not set and that are added for lessons only.
 */
const lessonOnly = { size: '96 MB', videoNamePreview: '', hasPredictionPreview: false };

export function addWaitingMedia(): void {
  const courses = store.courses.filter(({ isActive, price, lessons }) => isActive && price && lessons.length);
  // Taken after filtering, so free courses and those without lessons never use up one of the two
  // places.
  for (const { id, lessons, images } of courses.slice(-2)) {
    // Each item has ten numbers to itself: course 12 starts at 90120 and uses three.
    lessons.push(
      ...videosFrom(90_000 + id * 10, '/assets/file/teacher.zip').map((video) => ({ ...video, ...lessonOnly })),
    );
    images.push(...picturesFrom(90_000 + id * 10));
  }
  for (const { id, videos, images } of store.products.filter(({ isActive }) => isActive).slice(-2)) {
    videos.push(...videosFrom(90_000 + id * 10, '/assets/file/seller.zip'));
    images.push(...picturesFrom(90_000 + id * 10));
  }
}
