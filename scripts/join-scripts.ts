import { readFileSync, rmSync } from 'node:fs';
import { basename, join } from 'node:path';
import { type OutputChunk, rolldown } from 'rolldown';
import type { Script } from './check-scripts.ts';

interface Output {
  entryPoint?: string;
  bytes: number;
  inputs: Record<string, unknown>;
  imports: { path: string; kind: string }[];
}

/** A script of fewer bytes costs far more time for its request than for its content. */
const smallSize = 4000;

/** Lets the browser compile the whole script while it loads, instead of each function at its first call. */
const compileAhead = '//# allFunctionsCalledOnLoad';

/**
 * The build makes a script of every few lines that some areas share: fifty for one screen, where a phone has six
 * connections. Here what many areas start with joins the main script, and the other small scripts become two: one of
 * those that some area starts with, and one of those that public pages load later. Answers the main script, those that
 * each area starts with beside it, and what all scripts are made of.
 */
export async function joinScripts(
  folder: string,
  areas: Record<string, readonly string[]>,
): Promise<{ main: string; scripts: Record<string, string[]>; built: Script[] }> {
  const { outputs } = JSON.parse(readFileSync(join(folder, 'browser-stats.json'), 'utf8')) as {
    outputs: Record<string, Output>;
  };

  function scriptOf(source: string): string {
    const found = Object.keys(outputs).find((name) => outputs[name].entryPoint === `src/${source}.ts`);
    if (!found) throw new Error(`No script for ${source}`);
    return found;
  }

  /** A script and all that it imports at once. */
  function withImports(name: string, found = new Set<string>()): Set<string> {
    if (found.has(name) || !outputs[name]) return found;
    found.add(name);
    for (const { path, kind } of outputs[name].imports) if (kind === 'import-statement') withImports(path, found);
    return found;
  }

  const main = scriptOf('main');
  const initial = withImports(main);
  const starts = Object.entries(areas).map(([area, files]) => {
    const scripts = files.flatMap((file) => [...withImports(scriptOf(`app/pages/${file}`))]);
    return { area, scripts: new Set(scripts) };
  });
  const startedBy = (name: string) => starts.filter(({ scripts }) => scripts.has(name)).length;
  const isCommon = (name: string) => initial.has(name) || startedBy(name) > starts.length / 3;

  const isSmallAndShared = (name: string) => {
    const { entryPoint, bytes, inputs } = outputs[name];
    return !entryPoint && bytes < smallSize && !Object.keys(inputs).some((file) => file.startsWith('src/app/pages/'));
  };
  /** Whether nothing large loads with a script: not by itself, and not by what it imports. */
  const isLight = (name: string) => [...withImports(name)].every((part) => isCommon(part) || isSmallAndShared(part));
  const ofPublic = new Set(
    Object.keys(outputs)
      .filter((name) => outputs[name].entryPoint && !outputs[name].entryPoint.startsWith('src/app/pages/panels/'))
      .flatMap((name) => [...withImports(name)]),
  );
  const groups = Object.entries({
    main: isCommon,
    first: (name: string) => startedBy(name) > 0 && isLight(name),
    later: (name: string) => ofPublic.has(name) && isLight(name),
  }).map(([name, takes]) => ({ name, test: (id: string) => takes(basename(id)) }));

  const browser = join(folder, 'browser');
  const bundle = await rolldown({ input: join(browser, main), preserveEntrySignatures: 'allow-extension' });
  const { output } = await bundle.write({
    dir: browser,
    entryFileNames: 'main-[hash].js',
    chunkFileNames: 'chunk-[hash].js',
    minify: { mangle: true, compress: false },
    postBanner: compileAhead,
    codeSplitting: { groups },
  });
  await bundle.close();

  const joined = output.filter((file): file is OutputChunk => file.type === 'chunk');
  const holders = new Map(joined.flatMap(({ fileName, moduleIds }) => moduleIds.map((id) => [basename(id), fileName])));
  const written = new Set(holders.values());
  for (const old of holders.keys()) if (!written.has(old)) rmSync(join(browser, old));
  const now = (name: string) => holders.get(name) ?? name;
  const scripts = Object.fromEntries(
    starts.map(({ area, scripts }) => [area, [...new Set([...scripts].map(now))].filter((name) => name !== now(main))]),
  );
  const built = joined.map(({ fileName, code, imports, moduleIds }) => ({
    name: fileName,
    code,
    imports,
    sources: moduleIds.flatMap((id) => Object.keys(outputs[basename(id)]?.inputs ?? {})),
  }));
  return { main: now(main), scripts, built };
}
