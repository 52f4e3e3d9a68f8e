/** Voices of the school's students, and what goes with the kits for teachers and sellers. */

export const voices: Record<string, readonly [voice: string, text: string]> = {
  'audio/1.mp3': ['fa', 'سلام! دوره‌ی توربوشارژر عالی بود. حالا خودم توربو نصب می‌کنم.'],
  'audio/2.mp3': ['fa+f2', 'درس‌ها ساده و کوتاه است. با همین دوره موتور خودرویم را تعمیر کردم.'],
  'audio/3.mp3': ['fa+m3', 'پیش از این از نقشه‌ی سوخت می‌ترسیدم. حالا خودم تنظیمش می‌کنم.'],
  'audio/4.mp3': ['fa+f4', 'از استادم ممنونم. به هر سوالی که پرسیدم، همان روز جواب داد.'],
};

/**
 * Line breaks and leading spaces in the template are part of the text, so its lines must stay
 * unindented. Steps 2 and 3 are the same for every kit; `about` fills step 1 and `last` step 4.
 */
const guide = (title: string, about: string, last: string) => `${title}

در این بسته
- opening.mp4: تیتراژ آغاز ویدیو، سه ثانیه
- watermark.png: نشان کالونمورا با زمینه‌ی شفاف

روش کار
۱. ${about}
۲. ویدیو را با opening.mp4 آغاز کنید.
۳. watermark.png را در یک گوشه‌ی تصویر، به اندازه‌ی یک‌دهم پهنای ویدیو، تا پایان نگه دارید.
۴. ${last}
`;

/**
 * Keyed by the archive's path, but the value is only the guide's text. The film and the watermark
 * are named in it, not included, so their names must match there.
 */
export const kits = {
  'file/teacher.zip': guide(
    'بسته‌ی مدرسان کالونمورا',
    'ضبط هر جلسه را از صفحه‌ی دوره در سایت شروع کنید.',
    'ویدیوی معرفی دوره باید بیش از ۵ دقیقه باشد و با صفحه‌ی نخست سایت باز ضبط شود.',
  ),
  'file/seller.zip': guide(
    'بسته‌ی فروشندگان کالونمورا',
    'ضبط ویدیوی کالا را از صفحه‌ی همان کالا در سایت شروع کنید.',
    'صدا و تصویر باید روشن و بی‌لرزش باشد.',
  ),
};
