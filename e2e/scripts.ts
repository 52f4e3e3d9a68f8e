import { readFileSync, readdirSync } from 'node:fs';

const folder = 'dist/local/browser';

/** The built scripts that hold a text, such as a screen's tag, as addresses for `page.route`. */
export function scriptsWith(text: string): RegExp {
  const scripts = readdirSync(folder).filter((file) => file.endsWith('.js'));
  const found = scripts.filter((file) => readFileSync(`${folder}/${file}`, 'utf8').includes(text));
  if (!found.length) throw new Error(`No script holds ${text}`);
  return new RegExp(`/(${found.join('|')})$`);
}
