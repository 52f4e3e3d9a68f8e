import {
  Component,
  type ElementRef,
  ViewEncapsulation,
  afterRenderEffect,
  input,
  model,
  signal,
  viewChild,
} from '@angular/core';
import Quill from 'quill/core';
import Blockquote from 'quill/formats/blockquote';
import Bold from 'quill/formats/bold';
import Header from 'quill/formats/header';
import Image from 'quill/formats/image';
import Italic from 'quill/formats/italic';
import Link from 'quill/formats/link';
import List from 'quill/formats/list';
import Underline from 'quill/formats/underline';

// What is not among these is dropped, from pasted texts too.
for (const format of [Blockquote, Bold, Header, Image, Italic, Link, List, Underline]) Quill.register(format, true);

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

/** The Tab key leads on to the next field, as everywhere else. */
const bindings = { tab: null, 'remove tab': null, indent: null, outdent: null };

/** Rich text, as HTML; an editor without words or pictures holds the empty text. */
@Component({
  selector: 'app-html-editor',
  templateUrl: './html-editor.html',
  styleUrl: './html-editor.css',
  encapsulation: ViewEncapsulation.None,
})
export class HtmlEditorComponent {
  readonly value = model('');
  readonly labelledBy = input.required<string>();
  readonly placeholder = input('');

  private readonly paper = viewChild.required<ElementRef<HTMLElement>>('paper');
  private readonly addressBox = viewChild<ElementRef<HTMLInputElement>>('address');
  private quill!: Quill;
  /** The text that the editor shows; one that differs comes from the screen. */
  private shown = '';

  protected readonly tools = tools;
  protected readonly formats = signal<Record<string, unknown>>({});
  /** What an address is being asked for. */
  protected readonly asking = signal<'link' | 'image' | undefined>(undefined);

  constructor() {
    afterRenderEffect(() => this.addressBox()?.nativeElement.focus());
    afterRenderEffect(() => {
      this.quill ??= this.start();
      if (this.value() === this.shown) return;
      this.shown = this.value();
      this.quill.setContents(this.quill.clipboard.convert({ html: this.shown }), 'silent');
      this.quill.history.clear();
    });
  }

  private start(): Quill {
    const quill = new Quill(this.paper().nativeElement, {
      placeholder: this.placeholder(),
      modules: { keyboard: { bindings }, uploader: { handler: () => undefined } },
    });
    const attributes = {
      role: 'textbox',
      'aria-multiline': 'true',
      'aria-labelledby': this.labelledBy(),
      translate: 'no',
    };
    for (const [name, value] of Object.entries(attributes)) quill.root.setAttribute(name, value);
    quill.on('editor-change', () => {
      const range = quill.getSelection();
      if (range) this.formats.set(quill.getFormat(range));
    });
    quill.on('text-change', () => {
      const isEmpty = !quill.getText().trim() && !quill.root.querySelector('img');
      // Every blank comes as one that no line may break at.
      this.shown = isEmpty ? '' : quill.getSemanticHTML().replaceAll('&nbsp;', ' ');
      this.value.set(this.shown);
    });
    return quill;
  }

  protected toggle({ format, value }: (typeof tools)[number]): void {
    this.quill.focus();
    this.quill.format(format, this.formats()[format] === value ? false : value, 'user');
    this.formats.set(this.quill.getFormat());
  }

  /** An empty address takes the link off the chosen words. */
  protected insert(typed: string): void {
    const address = typed && !/^(https?:\/)?\//i.test(typed) ? `https://${typed}` : typed;
    const { index, length } = this.quill.getSelection(true);
    if (this.asking() === 'link' && length) this.quill.format('link', address || false, 'user');
    else if (this.asking() === 'link') this.quill.insertText(index, address, { link: address }, 'user');
    else if (address) this.quill.insertEmbed(index, 'image', address, 'user');
    this.asking.set(undefined);
  }
}
