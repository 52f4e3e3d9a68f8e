/*
 * Turns handwritten course texts into stored courses. courses resolves the teacher's account,
 * course assembles the record, and lessonsOf and imagesOf supply the nested lists. What isn't
 * written by hand is derived from the id, partly through dice seeded with it, so the drawn figures
 * of a course are the same at every start.
 */
import type { CourseImage, CourseVideo } from '../../src/app/services/records/course.ts';
import type { StoredCourse } from '../store/courses.ts';
import type { User } from '../store/people.ts';
import { categoriesOf } from './categories.ts';
import { account, ago, dice, paragraph, section, split } from './common.ts';
import { coursePictures, type CourseText } from './content/course-text.ts';
import { designCourses } from './content/design-courses.ts';
import { mechanicCourses } from './content/mechanic-courses.ts';
import { tuningCourses } from './content/tuning-courses.ts';

const texts: readonly CourseText[] = [...mechanicCourses, ...tuningCourses, ...designCourses];

/**
 * Any level that isn't empty must be a key here, otherwise the description would contain the word
 * undefined. An empty level skips the section.
 */
const audiences: Record<string, string> = {
  مقدماتی: 'برای کسانی که تازه شروع می‌کنند و پیش‌نیازی ندارد.',
  متوسط: 'برای تعمیرکاران و علاقه‌مندانی که طرز کار موتور را می‌دانند.',
  پیشرفته: 'برای کسانی که تجربه‌ی کارگاهی دارند و می‌خواهند با عدد و اندازه کار کنند.',
};

const notes = [
  'تمرین این جلسه در فایل‌های دوره هست.\nپیش از جلسه‌ی بعد آن را انجام دهید.',
  'ابزار لازم: دستکش، چراغ سیار و دفترچه.\nاندازه‌ها را همان لحظه یادداشت کنید.',
  'اگر نتیجه‌ی شما فرق داشت، عکس یا عددها را در بخش پرسش بفرستید.',
];

/**
 * A list of several titles gets a closing entry for the exercise files; a single title stays a
 * single film.
 */
function lessonsOf({ id, price, lessons }: CourseText): CourseVideo[] {
  if (!lessons) return [];
  const { whole, chance, pick } = dice(id);
  const titles = split(lessons);
  if (titles.length > 1) titles.push('فایل‌های تمرین و جدول‌ها');

  return titles.map((courseTitle, index) => {
    // The sixth lesson of course 21 gets 2100 + 5 + 1 = 2106, so ids stay apart for up to 99
    // lessons in a course.
    const lessonId = id * 100 + index + 1;
    // In a course with one title the first entry is also the last, and index > 0 keeps it a film.
    const isFile = index > 0 && index === titles.length - 1;
    // Indexes 3, 8, 13 and so on play from the platform, unless that entry is the file.
    const isAparat = !isFile && index % 5 === 3;
    // Most addresses are complete; the others are names in the current video folder.
    const isComplete = isFile || isAparat || index % 4 !== 2;
    // Index 0 gives /assets/video/1.mp4, while index 2 gives the bare name 3.mp4.
    const film = `${isComplete ? '/assets/video/' : ''}${(index % 4) + 1}.mp4`;
    const platform = `https://aparat.example/v/kv${lessonId.toString(36)}`;
    // Only indexes that leave 1 when divided by 3 store a preview below, and 4, 10 and 16 are
    // among them. In a paid course with enough films, index 1 gets the local preview and index 4
    // the platform's.
    const preview = index % 6 === 4 ? platform : '/assets/video/1.mp4';
    // The fields are evaluated from top to bottom and share one sequence of draws, so moving a
    // field that draws changes the figures.
    return {
      id: lessonId,
      isActive: true,
      courseTitle,
      videoUrl: isFile ? '/assets/file/teacher.zip' : isAparat ? platform : film,
      videoTime: isFile ? '00:00' : `${whole(10, 28)}:${whole(10, 59)}`,
      isFree: !price || index === 0,
      videoDescription: !isFile && chance(0.4) ? pick(notes) : '',
      isFile,
      isAparat,
      videoUrlOnline: isFile || isAparat ? '' : film,
      hasPrediction: isComplete,
      hasPredictionOnline: isComplete,
      hasPredictionPreview: preview !== platform,
      videoNamePreview: price && index % 3 === 1 && !isFile && !isAparat ? preview : '',
      size: `${isFile ? whole(4, 30) : whole(40, 260)} MB`,
    };
  });
}

/** The course's own picture and those of its neighbours in the same categories. */
function imagesOf({ id, picture, categories }: CourseText): CourseImage[] {
  // A course is a neighbour when its first category is among this one's categories, so a course
  // usually finds itself as well.
  const neighbours = texts.filter((text) => split(categories).includes(split(text.categories)[0]));
  // The own picture stands first and the Set drops its repetition; the cut to four comes after
  // that. Picture numbers start at 1, hence the - 1 for the title.
  return [...new Set([picture, ...neighbours.map((text) => text.picture)])].slice(0, 4).map((number, index) => ({
    id: id * 10 + index,
    isActive: true,
    title: coursePictures[number - 1],
    url: `/assets/images/course/${number}.webp`,
  }));
}

/**
 * more is spread last, so a handwritten special case wins over any derived value.
 */
function course(text: CourseText, teacherId: number): StoredCourse {
  const { id, picture, name, price, offPrice = 0, level, more } = text;
  // This generator is separate from the one in lessonsOf, so a changed lesson list leaves the
  // course's own figures alone.
  const { whole } = dice(id);
  const categories = categoriesOf('course', text.categories);
  // Ids grow with time, and the school grows faster than it used to.
  const age = (56 - id) * 3 + (56 - id) ** 2 / 5;
  const tags = [...categories.map(({ title }) => title), name, 'آموزش تیونینگ'];
  const lessons = lessonsOf(text);
  // Course 46 has an age of 30 + 20 = 50: created 50 days ago, updated about 17 days ago. Ids just
  // above 56 would make the age negative and put both dates in the future.
  return {
    id,
    name,
    price,
    offPrice,
    viewCount: whole(300, 900) + Math.round(age * whole(4, 20)),
    shortDescription: text.text,
    description: [
      paragraph(categories[0].about),
      lessons.length ? section('در این دوره می‌بینید', split(text.lessons).slice(0, 12)) : '',
      level ? `<h3>این دوره برای چه کسانی است؟</h3>${paragraph(audiences[level])}` : '',
    ].join(''),
    imageUrl: `/assets/images/course/${picture}.webp`,
    imageNamePNG: `/assets/images/course/${picture}.png`,
    videoUrl: `kvintro${id}`,
    createDate: ago(age),
    lastUpdateDate: ago(age / 3),
    categoryIds: categories.map((category) => category.id),
    isFinished: id < 48,
    isActive: true,
    videoTime: `0${whole(2, 5)}:${whole(10, 59)}`,
    size: `${whole(12, 48)} MB`,
    level,
    point: whole(78, 96),
    portionPercent: 60,
    portionPrice: 0,
    isStopped: false,
    stoppedReason: '',
    isBuy: true,
    isVip: false,
    hasDegree: price > 0,
    freeExamCount: 2,
    examPrice: 50_000,
    examLevelCount: 3,
    teacherId,
    soldCount: 0,
    lessons,
    images: imagesOf(text),
    tags: tags.map((tag, index) => ({ id: id * 10 + index, name: tag })),
    ...more,
  };
}

export function courses(users: readonly User[]): StoredCourse[] {
  // Course 21 must exist and have at least six lessons, as one is switched off by its position
  // below.
  const all = texts.map((text) => course(text, account(text.teacher, users).id));
  // A lesson that its teacher has sent in and nobody has approved yet.
  all.find(({ id }) => id === 21)!.lessons[5].isActive = false;
  return all;
}
