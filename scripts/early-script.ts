import { readFileSync } from 'node:fs';
import { type Plugin, build, transformSync } from 'esbuild';
import { settings } from '../src/settings.ts';

/** So many characters of a text fill the first view. */
const firstView = 800;

/** An opening imports its page's own style sheets, and the beginning of its prose, as texts. */
const pageFiles: Plugin = {
  name: 'page files',
  setup({ onLoad }) {
    onLoad({ filter: /\.css$/ }, ({ path }) => {
      const { code } = transformSync(readFileSync(path, 'utf8'), { loader: 'css', minify: true });
      return { loader: 'text', contents: code.trim() };
    });
    onLoad({ filter: /\.html$/ }, ({ path }) => {
      const prose = readFileSync(path, 'utf8').replace(/\s+/g, ' ');
      return { loader: 'text', contents: prose.slice(0, prose.indexOf('</p>', firstView) + '</p>'.length) };
    });
  },
};

/** `src/early.ts` as one script for the head of the served page; it is told the scripts that each area starts with. */
export async function earlyScript(scripts: Record<string, string[]>): Promise<string> {
  const values = [scripts, settings.backEnd].map((value) => JSON.stringify(value)).join();
  const { outputFiles } = await build({
    stdin: { contents: `import { startEarly } from './src/early.ts'; startEarly(${values})`, resolveDir: '.' },
    bundle: true,
    minify: true,
    charset: 'utf8',
    write: false,
    plugins: [pageFiles],
  });
  return outputFiles[0].text.trim();
}
