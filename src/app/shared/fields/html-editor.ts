import {
  Component,
  ElementRef,
  ViewEncapsulation,
  afterRenderEffect,
  inject,
  input,
  model,
  signal,
  viewChild,
} from '@angular/core';
import type Quill from 'quill/core';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { completeAddress, htmlOf, startPaper } from './html-paper.ts';

const tools = [
  { text: 'پررنگ', format: 'bold', value: true },
  { text: 'کج', format: 'italic', value: true },
  { text: 'زیرخط', format: 'underline', value: true },
  { text: 'عنوان', format: 'header', value: 2 },
  { text: 'زیرعنوان', format: 'header', value: 3 },
  { text: 'فهرست', format: 'list', value: 'bullet' },
  { text: 'شماره دار', format: 'list', value: 'ordered' },
  { text: 'نقل قول', format: 'blockquote', value: true },
] as const;

/** Rich text, as HTML; an editor without words or pictures holds the empty text. */
@Component({
  selector: 'app-html-editor',
  templateUrl: './html-editor.html',
  styleUrl: './html-editor.css',
  encapsulation: ViewEncapsulation.None,
})
export class HtmlEditorComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly ui = inject(UiHelper);

  readonly value = model('');
  /** What screen readers are told of the text, each name without its "aria-". */
  readonly aria = input.required<Record<string, string | boolean | null>>();
  readonly placeholder = input('');

  private readonly paper = viewChild.required<ElementRef<HTMLElement>>('paper');
  private readonly addressBox = viewChild<ElementRef<HTMLInputElement>>('address');
  protected quill!: Quill;
  /** The text that the editor shows; one that differs comes from the screen. */
  private shown = '';

  protected readonly tools = tools;
  protected readonly formats = signal<Record<string, unknown>>({});
  /** What an address is being asked for. */
  protected readonly asking = signal<'link' | 'image' | undefined>(undefined);

  constructor() {
    afterRenderEffect(() => this.asking() && this.addressBox()?.nativeElement.focus());
    afterRenderEffect(() => {
      this.quill ??= this.start();
      for (const [name, value] of Object.entries(this.aria())) {
        if (value === null) this.quill.root.removeAttribute(`aria-${name}`);
        else this.quill.root.setAttribute(`aria-${name}`, String(value));
      }
      if (this.value() === this.shown) return;
      this.shown = this.value();
      this.quill.setContents(this.quill.clipboard.convert({ html: this.shown }), 'silent');
      this.quill.history.clear();
    });
  }

  private start(): Quill {
    const quill = startPaper(this.paper().nativeElement, this.placeholder(), () => {
      this.ui.toast('تصویر را با آدرس آن درج کنید');
      this.asking.set('image');
    });
    quill.on('editor-change', () => {
      const range = quill.getSelection();
      if (range) this.formats.set(quill.getFormat(range));
    });
    quill.on('text-change', () => {
      this.shown = htmlOf(quill);
      this.value.set(this.shown);
      requestAnimationFrame(() => this.uncoverCaret());
    });
    return quill;
  }

  /** The form's button may cover the line being written, and the browser doesn't notice. */
  private uncoverCaret(): void {
    const range = this.quill.getSelection();
    const caret = range && this.quill.selection.getBounds(range.index);
    if (!caret) return;
    const above = document.elementFromPoint(caret.left, caret.bottom - 1);
    if (!this.host.contains(above)) this.host.scrollIntoView({ block: 'end' });
  }

  protected toggle({ format, value }: (typeof tools)[number]): void {
    this.quill.focus();
    this.quill.format(format, this.formats()[format] === value ? false : value, 'user');
    this.formats.set(this.quill.getFormat());
  }

  /** The tools are one stop for the Tab key; the arrows lead from one to the next, leftwards. */
  protected step(event: Event, by: 1 | -1): void {
    const buttons = [...(event.currentTarget as Element).querySelectorAll('button')];
    buttons.at((buttons.indexOf(event.target as HTMLButtonElement) + by) % buttons.length)!.focus();
    event.preventDefault();
  }

  protected insert(typed: string): void {
    const address = completeAddress(typed.trim());
    const { index, length } = this.quill.getSelection(true);
    if (this.asking() === 'link') this.link(address, index, length);
    else if (address) {
      this.quill.insertEmbed(index, 'image', address, 'user');
      this.quill.setSelection(index + 1);
    }
    this.back();
  }

  /** Links the chosen words or changes the link under the caret, else writes the address; an empty one unlinks. */
  private link(address: string, index: number, length: number): void {
    const [leaf] = this.quill.getLeaf(index);
    if (length) this.quill.formatText(index, length, 'link', address || false, 'user');
    else if (leaf && this.formats()['link']) {
      this.quill.formatText(this.quill.getIndex(leaf), leaf.length(), 'link', address || false, 'user');
    } else {
      this.quill.insertText(index, address, { link: address }, 'user');
      this.quill.setSelection(index + address.length);
    }
  }

  protected back(): void {
    this.asking.set(undefined);
    this.quill.focus();
  }
}
