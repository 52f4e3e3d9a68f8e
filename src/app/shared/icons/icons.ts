import { Directive, ElementRef, type OnChanges, inject, input } from '@angular/core';

const known = new Map<string, string>();
const parsed = new Map<string, Node>();

/**
 * Makes drawings known by their files' names, `arrowBack` as "arrow-back". Each comes from a file of its own, so that a
 * screen loads only those it shows.
 */
export function addIcons(icons: Record<string, string>): void {
  for (const [name, drawing] of Object.entries(icons)) {
    known.set(
      name.replace(/[A-Z]/g, (capital) => `-${capital.toLowerCase()}`),
      drawing,
    );
  }
}

/** A drawing is parsed once, however often it is shown. */
function copyOf(drawing: string): Node {
  if (!parsed.has(drawing)) {
    const holder = Object.assign(document.createElement('span'), { innerHTML: drawing });
    holder.firstElementChild!.setAttribute('aria-hidden', 'true');
    parsed.set(drawing, holder.firstElementChild!);
  }
  return parsed.get(drawing)!.cloneNode(true);
}

/**
 * An icon in the size and colour of the text around it: `<app-icon name="search" />`. Screen readers pass it over, unless
 * it is given `role="img"` and a label. A page shows a hundred, so it has neither a view nor a shadow tree of its own.
 */
@Directive({ selector: 'app-icon' })
export class IconDirective implements OnChanges {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly name = input('');
  /** In place of a name: the drawing itself, as imported from "icons/". */
  readonly drawing = input<string>();

  ngOnChanges(): void {
    const drawing = this.drawing() ?? known.get(this.name());
    if (!drawing) return reportError(new Error(`No icon "${this.name()}" was added`));
    this.host.replaceChildren(copyOf(drawing));
    // Arrows are drawn for text that runs from left to right.
    this.host.classList.toggle('mirrored', /arrow|chevron/.test(this.name()));
  }
}
