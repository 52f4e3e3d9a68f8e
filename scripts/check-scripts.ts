import { brotliCompressSync } from 'node:zlib';

export interface Script {
  name: string;
  code: string;
  /** The scripts that load together with this one. */
  imports: readonly string[];
  /** The files that it is made of. */
  sources: readonly string[];
}

/** In bytes, compressed: every visitor waits for them. */
const firstScriptLimit = 150_000;

const isOfPanels = (source: string) => source.startsWith('src/app/pages/panels/');
const isPublic = (source: string) =>
  source === 'src/main.ts' || (source.startsWith('src/app/pages/') && !isOfPanels(source));

/** Ends a build that would make visitors wait: for too large a first script, or for code of the panels. */
export function checkScripts(scripts: readonly Script[]): void {
  const first = scripts.find(({ sources }) => sources.includes('src/main.ts'))!;
  const size = withImports(first, scripts).reduce((sum, { code }) => sum + brotliCompressSync(code).length, 0);
  const weight = `The first script weighs ${(size / 1000).toFixed(1)} of ${firstScriptLimit / 1000} kB`;
  if (size > firstScriptLimit) throw new Error(`${weight}: load later what the first screen does not need.`);

  for (const script of scripts) {
    const page = script.sources.find(isPublic);
    const stray =
      page &&
      withImports(script, scripts)
        .flatMap(({ sources }) => sources)
        .find(isOfPanels);
    if (stray) throw new Error(`${stray} loads with ${page}: the panels' code is only for those who open a panel.`);
  }
  console.log(weight);
}

function withImports(script: Script, all: readonly Script[]): Script[] {
  const found = new Set([script]);
  for (const { imports } of found) for (const other of all) if (imports.includes(other.name)) found.add(other);
  return [...found];
}
