import {
  Component,
  DestroyRef,
  ElementRef,
  ViewEncapsulation,
  afterRenderEffect,
  inject,
  input,
  model,
  signal,
  viewChild,
} from '@angular/core';
import { type Editor, getMarkRange } from '@tiptap/core';
import { redo, undo } from '@tiptap/pm/history';
import type { Node as Piece } from '@tiptap/pm/model';
import { type EditorState, Selection } from '@tiptap/pm/state';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { leavePicture } from './html-keys.ts';
import { newWindow } from './html-page.ts';
import { firstLine, htmlOf, isCentred, lay, startPaper, toggleCentre } from './html-paper.ts';

interface Tool {
  text: string;
  /** The piece that it makes and takes away. */
  name: string;
  press(editor: Editor): void;
  isPressed?(state: EditorState): boolean;
}

function heading(text: string, name: string): Tool {
  const isPressed = (state: EditorState) => firstLine(state).parent.type.name === name;
  return {
    text,
    name,
    isPressed,
    press: ({ state, commands }) => commands.setNode(isPressed(state) ? 'paragraph' : name),
  };
}

const tools: readonly Tool[] = [
  { text: 'پررنگ', name: 'strong', press: ({ commands }) => commands.toggleMark('strong') },
  { text: 'کج', name: 'em', press: ({ commands }) => commands.toggleMark('em') },
  { text: 'زیرخط', name: 'u', press: ({ commands }) => commands.toggleMark('u') },
  heading('عنوان', 'h2'),
  heading('زیرعنوان', 'h3'),
  { text: 'فهرست', name: 'ul', press: ({ commands }) => commands.toggleList('ul', 'li') },
  { text: 'شماره دار', name: 'ol', press: ({ commands }) => commands.toggleList('ol', 'li') },
  { text: 'نقل قول', name: 'blockquote', press: ({ commands }) => commands.toggleWrap('blockquote') },
  { text: 'وسط چین', name: 'centre', press: toggleCentre, isPressed: isCentred },
];

const isLink = (address: string): boolean => /^(https?:\/\/|mailto:|tel:|\/(?!\/))/i.test(address);

/** People leave out "https://" and "mailto:". */
function completeAddress(typed: string): string {
  if (!typed || isLink(typed)) return typed;
  return /^[^\s/:@]+@[^\s/:@]+$/.test(typed) ? `mailto:${typed}` : `https://${typed.replace(/^\/+/, '')}`;
}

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
  protected editor!: Editor;
  /** The text that the editor shows; one that differs comes from the screen. */
  private shown = '';
  /** What came from the screen last: whoever undoes all changes has changed nothing. */
  private laid?: { html: string; doc: Piece };
  /** Runs while a letter has not been told yet. */
  private pause = 0;

  protected readonly tools = tools;
  protected readonly undo = undo;
  protected readonly redo = redo;
  /** The tools whose piece the caret stands in. */
  protected readonly pressed = signal<readonly Tool[]>([]);
  /** The address of the link under the caret. */
  protected readonly linked = signal('');
  /** What an address is being asked for. */
  protected readonly asking = signal<'link' | 'image' | undefined>(undefined);

  constructor() {
    afterRenderEffect(() => this.asking() && this.addressBox()?.nativeElement.focus());
    afterRenderEffect(() => {
      this.editor ??= this.start();
      for (const [name, value] of Object.entries(this.aria())) {
        if (value === null) this.editor.view.dom.removeAttribute(`aria-${name}`);
        else this.editor.view.dom.setAttribute(`aria-${name}`, String(value));
      }
      if (this.value() === this.shown) return;
      this.shown = this.value();
      this.laid = { html: this.shown, doc: lay(this.editor, this.shown) };
      this.look();
    });
    inject(DestroyRef).onDestroy(() => {
      clearTimeout(this.pause);
      this.pause = 0;
      this.editor?.destroy();
    });
  }

  private start(): Editor {
    const editor = startPaper(this.paper().nativeElement, this.placeholder(), () => {
      this.ui.toast('تصویر را با آدرس آن درج کنید');
      this.asking.set('image');
    });
    editor.on('transaction', () => this.look());
    editor.on('update', () => {
      clearTimeout(this.pause);
      // A phone changes a word with each of its letters; telling a long text as often would hold them up.
      this.pause = editor.view.composing ? window.setTimeout(() => this.tell(), 300) : 0;
      if (!this.pause) this.tell();
    });
    editor.on('blur', () => this.pause && this.tell());
    return editor;
  }

  private tell(): void {
    clearTimeout(this.pause);
    this.pause = 0;
    const { state } = this.editor;
    this.shown = this.laid?.doc.eq(state.doc) ? this.laid.html : htmlOf(state);
    this.value.set(this.shown);
    requestAnimationFrame(() => this.uncoverCaret());
  }

  /** Tells the tools where the caret stands. */
  private look(): void {
    const { editor } = this;
    this.pressed.set(tools.filter(({ name, isPressed }) => isPressed?.(editor.state) ?? editor.isActive(name)));
    const link = getMarkRange(editor.state.selection.$from, editor.schema.marks['a']);
    const words = link && editor.state.doc.nodeAt(link.from);
    this.linked.set(words?.marks.find(({ type }) => type.name === 'a')?.attrs['href'] ?? '');
  }

  /** The form's button may cover the line being written, and the browser doesn't notice. */
  private uncoverCaret(): void {
    if (this.editor.isDestroyed || !this.editor.view.hasFocus()) return;
    const caret = this.editor.view.coordsAtPos(this.editor.state.selection.head);
    const above = document.elementFromPoint(caret.left, caret.bottom - 1);
    if (!this.host.contains(above)) this.host.scrollIntoView({ block: 'end' });
  }

  protected travel(step: typeof undo): void {
    step(this.editor.state, this.editor.view.dispatch);
  }

  protected press(tool: Tool): void {
    this.editor.view.focus();
    leavePicture(this.editor.view);
    const { doc, selection } = this.editor.state;
    const { $from, $to, from } = selection;
    // Who takes a line by Shift and an arrow doesn't mean the next one, of which nothing is chosen.
    if (!$from.sameParent($to) && !$to.parentOffset && $to.parent.isTextblock)
      this.editor.commands.setTextSelection({ from, to: Selection.near(doc.resolve($to.before()), -1).to });
    tool.press(this.editor);
  }

  /** The tools are one stop for the Tab key; the arrows lead from one to the next, leftwards. */
  protected step(event: Event, by: 1 | -1): void {
    const buttons = [...(event.currentTarget as Element).querySelectorAll('button')];
    buttons.at((buttons.indexOf(event.target as HTMLButtonElement) + by) % buttons.length)!.focus();
    event.preventDefault();
  }

  protected insert(typed: string): void {
    const address = completeAddress(typed.trim());
    leavePicture(this.editor.view);
    const { from, empty } = this.editor.state.selection;
    const isLink = this.asking() === 'link';
    this.back();
    if (isLink) this.link(address, empty);
    else if (address) this.editor.commands.insertContentAt(from, { type: 'img', attrs: { src: address } });
  }

  /** Links the chosen words or changes the link under the caret, else writes the address; an empty one unlinks. */
  private link(href: string, isCaret: boolean): void {
    const { from, to } = this.editor.state.selection;
    const attrs = { href, ...newWindow };
    const chain = this.editor.chain();
    if (!isCaret || this.linked()) {
      chain.extendMarkRange('a');
      if (href) chain.setMark('a', attrs);
      else chain.unsetMark('a');
      // What is typed next doesn't take the place of the link.
      chain.setTextSelection(isCaret ? from : to);
    } else if (href)
      chain.insertContent({ type: 'text', text: href.replace('mailto:', ''), marks: [{ type: 'a', attrs }] });
    chain.run();
  }

  protected back(): void {
    this.asking.set(undefined);
    this.editor.view.focus();
  }
}
