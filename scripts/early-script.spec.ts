/*
 * Checks that what is served before the application starts agrees with the application: the early
 * script with the tables of operations, and the static page with the home page's template.
 */
import { readFileSync } from 'node:fs';
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { courseOperations } from '../src/app/services/operations/courses.ts';
import { siteOperations } from '../src/app/services/operations/site.ts';
import { earlyScript } from './early-script.ts';

it('the early request goes where the tables say', async () => {
  // The tables are changed in memory before the script is built, so addresses written out by hand
  // would show up in the match below.
  Object.assign(siteOperations.Site.GetSliders, { path: 'Banners' });
  Object.assign(courseOperations.Course.GetCourseDetailById, { controller: 'Lessons' });
  const folder = await mkdtemp(join(tmpdir(), 'early-'));
  const script = await earlyScript(folder, {}, []);
  await rm(folder, { recursive: true });
  expect(script.match(/Site\/Banners|Lessons\/GetCourseDetailById|\w+\/GetSliders|Course\/GetCourseD\w+/g)).toEqual([
    'Site/Banners',
    'Lessons/GetCourseDetailById',
  ]);
});

it('the served page opens the school’s landing page in its own words', () => {
  // Splitting at the tags leaves the bare texts, so markup and classes may differ but not the
  // words or their order.
  const words = (file: string) => {
    const [hero] = /<section class="hero"[^]+?<\/section>/.exec(readFileSync(file, 'utf8'))!;
    return hero.split(/\s*<[^>]+>\s*/).filter(Boolean);
  };
  expect(words('src/index.html')).toEqual(words('src/app/pages/home/home.html'));
});
