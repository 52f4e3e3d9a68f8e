import { posix, relative, sep } from 'node:path';
import type { Rule } from 'eslint';

/** The floors of src/app, from the top down. The contract is what client and server share of `services`. */
const floors = ['root', 'pages', 'shared', 'core', 'services', 'contract', 'rules', 'settings'] as const;
type Place = (typeof floors)[number] | 'backend' | 'tools';

const sharedWithServer: readonly Place[] = ['contract', 'rules', 'settings'];
const framework = /^(@angular|@ionic|@capacitor[\w-]*|rxjs|ionicons|icons)(\/|$)/;

function placeOf(file: string): Place {
  const [top, app, floor] = file.split('/');
  if (top !== 'src') return top === 'backend' ? 'backend' : 'tools';
  if (app === 'settings.ts') return 'settings';
  if (floor === 'services') return /(\.service|\/back-end)(\.spec)?(\.ts)?$/.test(file) ? 'services' : 'contract';
  return floors.find((name) => name === floor) ?? 'root';
}

/** A page's area, and inside the panels its subject; their route tables have none. */
function homeOf(file: string): { area: string; subject?: string } {
  const [area, folder, more] = file.split('/').slice(3);
  return { area, subject: area === 'panels' && more ? folder : undefined };
}

function betweenPages(file: string, target: string): string | undefined {
  const [from, to] = [homeOf(file), homeOf(target)];
  if (from.area !== to.area) return 'No area imports another one: what both need belongs in shared/.';
  if (!from.subject || to.subject === from.subject || to.subject === 'kit') return undefined;
  return 'In the panels imports run from routes to subjects to the kit: what two subjects need belongs in kit/.';
}

/** What speaks against an import; files are named from the project's folder. */
function objection(file: string, source: string): string | undefined {
  const from = placeOf(file);
  if (from === 'tools') return undefined;
  if (!source.startsWith('.')) {
    const runsOnServer = from === 'backend' || sharedWithServer.includes(from);
    return runsOnServer && framework.test(source) ? 'The server runs this file: no framework here.' : undefined;
  }
  const target = posix.join(posix.dirname(file), source);
  const to = placeOf(target);
  if (from === 'backend') {
    const isOpen = to === 'backend' || sharedWithServer.includes(to);
    return isOpen ? undefined : 'The server takes only tables, records and rules from the client.';
  }
  if (to === 'backend' || to === 'tools') return 'The client imports nothing from outside src/.';
  if (from === 'pages' && to === 'pages') return betweenPages(file, target);
  // Records are plain types, open to all.
  if (target.startsWith('src/app/services/records/')) return undefined;
  return floors.indexOf(to) < floors.indexOf(from) ? `Imports run downwards: ${floors.join(' → ')}.` : undefined;
}

/** The lint rule that keeps the layers, for every way to import. */
export const layers: Rule.RuleModule = {
  create(context) {
    const file = relative(context.cwd, context.physicalFilename).replaceAll(sep, '/');
    const check = ({ source }: { source?: Rule.Node & { value?: unknown } }) => {
      if (!source) return;
      // The server finds its handlers by reading a folder; the client's build must know every file.
      const computed = file.startsWith('src/') && 'An import names its file as a plain text.';
      const message = typeof source.value === 'string' ? objection(file, source.value) : computed;
      if (message) context.report({ node: source, message });
    };
    return {
      'ImportDeclaration, ImportExpression, TSImportType, ExportNamedDeclaration, ExportAllDeclaration': check,
    };
  },
};
