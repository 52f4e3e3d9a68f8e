/** HTML that may go into the served frame as it is. A class, so that nothing in an answer can pass for it. */
export class Markup {
  readonly source: string;

  constructor(source: string) {
    this.source = source;
  }
}

/** Texts are escaped, between tags and in quoted attributes alike; markup and lists of it are not. */
export const html = (parts: TemplateStringsArray, ...values: (string | number | Markup | Markup[])[]): Markup =>
  new Markup(String.raw({ raw: parts }, ...values.map(sourceOf)));

/**
 * The style sheets of a component, to stand inside its element. As in the application, they don't reach into components
 * within it, and they win over the global styles.
 */
export function styledBy(...sheets: string[]): Markup {
  const rules = sheets.join('').replaceAll(':host', '&').replaceAll('::ng-deep', '');
  return new Markup(`<style>@scope to (:scope :has(> style) > *){:scope{${rules}}}</style>`);
}

function sourceOf(value: unknown): string {
  if (value instanceof Markup) return value.source;
  if (Array.isArray(value)) return value.map(sourceOf).join('');
  return String(value ?? '').replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);
}
