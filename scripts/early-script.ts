import { readFileSync } from 'node:fs';
import { basename } from 'node:path';
import { fileURLToPath } from 'node:url';
import { type Plugin, build, transformSync } from 'esbuild';
import { type Operation, operationAddress } from '../src/app/services/contract.ts';
import { articleOperations } from '../src/app/services/operations/articles.ts';
import { courseOperations } from '../src/app/services/operations/courses.ts';
import { productOperations } from '../src/app/services/operations/products.ts';
import { siteOperations } from '../src/app/services/operations/site.ts';
import { settings } from '../src/settings.ts';

/** So many characters of a text fill the first view. */
const firstView = 800;

/** Lets openings.ts import style sheets, and the beginning of a page's long text, as strings. */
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

const tables: Record<string, Record<string, Operation<never, unknown>>> = {
  ...articleOperations,
  ...courseOperations,
  ...productOperations,
  ...siteOperations,
};

/** Where the back end answers the operations that early.ts names: it has no room for the tables. */
const addresses: Plugin = {
  name: 'addresses',
  setup({ onLoad }) {
    onLoad({ filter: /\bearly\.ts$/ }, ({ path }) => {
      const addressed = readFileSync(path, 'utf8').replace(/'(\w+)\/(\w+)'/g, (text, service: string, name: string) => {
        const line = tables[service]?.[name];
        return line ? `'${operationAddress(service, name, line)}'` : text;
      });
      return { loader: 'ts', contents: addressed };
    });
  },
};

const small = {
  bundle: true,
  minify: true,
  charset: 'utf8',
  // The same ones as here: those of the host, or the local ones.
  alias: { '#settings': fileURLToPath(import.meta.resolve('#settings')) },
} as const;

/** Writes `src/openings.ts` as one script, and answers its address. */
async function writeOpenings(outdir: string): Promise<string> {
  const { metafile } = await build({
    ...small,
    entryPoints: ['src/openings.ts'],
    entryNames: '[name]-[hash]',
    format: 'esm',
    outdir,
    metafile: true,
    plugins: [pageFiles],
  });
  return `/${basename(Object.keys(metafile.outputs)[0])}`;
}

/**
 * `src/early.ts` as a script for the head of the served page. It is told the scripts that each area starts with and
 * the typeface's files; the openings that it loads are written into the given folder.
 */
export async function earlyScript(folder: string, scripts: Record<string, string[]>, fonts: string[]): Promise<string> {
  const path = await writeOpenings(folder);
  const values = [scripts, fonts, settings.backEnd].map((value) => JSON.stringify(value)).join();
  const { outputFiles } = await build({
    ...small,
    stdin: { contents: `import { startEarly } from './src/early.ts'; startEarly(${values})`, resolveDir: '.' },
    write: false,
    plugins: [
      addresses,
      {
        name: 'openings',
        setup: ({ onResolve }) => onResolve({ filter: /\/openings\.ts$/ }, () => ({ path, external: true })),
      },
    ],
  });
  return outputFiles[0].text.trim();
}
