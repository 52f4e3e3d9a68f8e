/*
 * Sorts a table of fields into titled groups and binds each shown field to its control in the
 * given form. The model is read back from the form's state, so groups, options and visibility
 * follow every change. When the user edits a line, `follow` writes what else must change into that
 * same state.
 */
import { Component, computed, input } from '@angular/core';
import { type FieldTree, FormField } from '@angular/forms/signals';
import { FieldLineComponent } from './field-line.ts';
import type { Field } from './field.ts';

/** Draws a table of fields as a form; the screen builds the form itself and owns its model. */
@Component({
  selector: 'app-fields',
  imports: [FieldLineComponent, FormField],
  template: `
    @for (group of groups(); track group.title) {
      <div class="group" [attr.role]="group.title ? 'group' : null" [attr.aria-label]="group.title || null">
        @if (group.title) {
          <p class="title" aria-hidden="true">{{ group.title }}</p>
        }
        @for (field of group.fields; track field.name) {
          <app-field-line
            [class]="field.type"
            [line]="field"
            [options]="field.options?.(model())"
            [formField]="controls()[field.name]"
            (edited)="follow(field)"
          />
        }
      </div>
    }
  `,
  styleUrl: './fields.css',
})
export class FieldsComponent<Model extends object> {
  readonly fields = input.required<readonly Field<Model>[]>();
  readonly form = input.required<FieldTree<Model>>();

  private readonly state = computed(() => (this.form() as FieldTree<unknown>)());
  protected readonly model = computed(() => this.state().value() as Model);
  protected readonly controls = computed(() => this.form() as unknown as Record<string, FieldTree<unknown>>);

  /**
   * A title opens its group even if the field that bears it is hidden, so the fields after it
   * don't slip into the group before. With a shown, b hidden under the title X, and c shown, the
   * groups are "" with a, and X with c. Groups left without a field are dropped.
   */
  protected readonly groups = computed(() => {
    const groups: { title: string; fields: Field<Model>[] }[] = [];
    for (const field of this.fields()) {
      if (field.group || !groups.length) groups.push({ title: field.group ?? '', fields: [] });
      if (field.isShown?.(this.model()) !== false) groups.at(-1)!.fields.push(field);
    }
    return groups.filter(({ fields }) => fields.length);
  });

  protected follow(field: Field<Model>): void {
    // The line sets its value before it emits `edited`, so `changes` already sees the new one. Its
    // result is laid over the model last and wins.
    if (field.changes) this.state().value.set({ ...this.model(), ...field.changes(this.model()) });
  }
}
