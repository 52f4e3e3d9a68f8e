/*
 * Shows the category roots as a bar of buttons and opens a popover for the one that is clicked.
 * Two thin headers fix the kind, `course` or `product`. The bar takes the popover component from
 * the list of that kind, at the index of the clicked root, and hands it to `Overlays` with the
 * click event and the root's text. Nothing but position ties a root to its popover.
 */
import { Component, inject, input } from '@angular/core';
import { Overlays } from '../../core/overlays/overlays.ts';
import { roots } from './categories.ts';
import {
  DesignCategoryPopover2Component,
  DesignCategoryPopoverComponent,
  MechanicCategoryPopover2Component,
  MechanicCategoryPopoverComponent,
  TuningCategoryPopover2Component,
  TuningCategoryPopoverComponent,
} from './category-popovers.ts';

/**
 * Each list must keep the order of `roots`: on a product bar the second button passes index 1 and
 * gets `TuningCategoryPopover2Component`. A root added there needs an entry in both lists, and the
 * bar's grid counts on three buttons.
 */
export const popovers = {
  course: [MechanicCategoryPopoverComponent, TuningCategoryPopoverComponent, DesignCategoryPopoverComponent],
  product: [MechanicCategoryPopover2Component, TuningCategoryPopover2Component, DesignCategoryPopover2Component],
};

/** The three category roots as buttons; each opens the list of its categories. */
@Component({
  selector: 'app-category-bar',
  template: `
    <span class="name" lang="en">Kalvenmora</span>
    @for (root of roots; track root.key) {
      <button type="button" aria-haspopup="dialog" (click)="open($index, root.text, $event)">{{ root.text }}</button>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: repeat(3, 1fr);
      gap: 1px;
      background: var(--line);
      border-block-end: 1px solid var(--line);
    }
    .name {
      grid-column: 1 / -1;
      padding: 6px;
      background: var(--surface);
      color: var(--muted);
      font-size: 0.75rem;
      font-weight: 700;
      letter-spacing: 0.3em;
      text-align: center;
      text-transform: uppercase;
    }
    button {
      min-height: 44px;
      border: 0;
      background: var(--surface);
      color: var(--text);
      font: inherit;
      font-weight: 600;
      cursor: pointer;
    }
    button:hover {
      color: var(--accent);
    }
    @media (min-width: 700px) {
      :host {
        grid-template-columns: auto repeat(3, minmax(120px, 160px)) 1fr;
      }
      :host::after {
        content: '';
        background: var(--surface);
      }
      .name {
        grid-column: auto;
        padding: 12px 24px;
      }
    }
  `,
})
export class CategoryBarComponent {
  private readonly overlays = inject(Overlays);
  readonly kind = input.required<'course' | 'product'>();

  /**
   * A template sees only the members of its class, so the imported list needs a field here.
   */
  protected readonly roots = roots;

  protected open(root: number, name: string, event: Event): void {
    // The kind is read at the click, so a changed input counts from the next opening on.
    this.overlays.openPopover(popovers[this.kind()][root], event, name);
  }
}

@Component({
  selector: 'app-header',
  imports: [CategoryBarComponent],
  template: `
    <app-category-bar kind="course" />
  `,
})
export class HeaderComponent {}

@Component({
  selector: 'app-header2',
  imports: [CategoryBarComponent],
  template: `
    <app-category-bar kind="product" />
  `,
})
export class Header2Component {}
