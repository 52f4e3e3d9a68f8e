/*
 * Pins down how lengths and sizes are added, including entries that are empty or no number.
 */
import { totalSize, totalVideoTime } from './totals.ts';

// A third part is ignored: '1:02:03' counts as 62 seconds.
it.each([
  [['10:30', '05:45', '00:00', null, ''], '00:16:15'],
  [['00:00', '1:02:03'], '00:01:02'],
  [['3000:00', '2999:59', '00:01'], '100:00:00'],
  [['۱۲:۳۰', '05:45', 'نامعلوم', '02:xx'], '00:20:15'],
])('adds the lengths %j to %s', (lengths, total) => expect(totalVideoTime(lengths)).toBe(total));

// Twice 512 MB carries over as 1 GB, which makes 2.5 with the 1.5 GB.
it.each([
  [['512 MB', '1.5 GB', '512 MB'], '2.500 GB'],
  [['0 KB', '768 KB', '512 KB'], '1.250 MB'],
  [['250'], '250.000 MB'],
  [['3 Mb', null, ''], '3.000 MB'],
  [['1536 GB'], '1.500 TB'],
  [['1 TB', '512 GB', '512 MB'], '1.500 TB'],
  [['5 PB'], '0 KB'],
  [['۱٫۵ GB', '512 MB', 'کم', '12MB'], '2.000 GB'],
])('adds the sizes %j to %s', (sizes, total) => expect(totalSize(sizes)).toBe(total));
