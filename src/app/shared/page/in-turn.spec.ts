/*
 * Checks when and in which order `appInTurn` draws its pieces, with fake timers holding back the
 * waiting ones. A small page has one piece outside the first view and a first-view piece nested in
 * another. Each test opens it, compares the paragraphs before and after the timers run, and varies
 * the start frame or the data.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { startFrame } from '../../core/start-up/start-frame.ts';
import { InTurnDirective } from './in-turn.ts';

@Component({
  imports: [InTurnDirective],
  template: `
    @if (item()) {
      <p *appInTurn>{{ item()!.text }}</p>
      <div *appInTurn="'first'">
        <p>head</p>
        <p *appInTurn="'first'">name</p>
      </div>
    }
  `,
})
class PageComponent {
  /**
   * Setting it to undefined removes the whole block; a piece still drawn after that would fail on
   * `item()!.text`.
   */
  readonly item = signal<{ text: string } | undefined>({ text: 'below' });
}

function open() {
  const fixture = TestBed.createComponent(PageComponent);
  fixture.detectChanges();
  const shown = () => [...(fixture.nativeElement as Element).querySelectorAll('p')].map((line) => line.textContent);
  return { fixture, shown };
}

describe('drawing in turns', () => {
  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => {
    // Work still waiting is done here, under the fake clock, so none is left over for the next
    // test.
    vi.runAllTimers();
    vi.useRealTimers();
  });

  it('shows the first view at once, and the rest unasked', () => {
    const { shown } = open();
    expect(shown()).toEqual(['head', 'name']);
    vi.runAllTimers();
    // The order is that of the document: `below` comes first although it is drawn last.
    expect(shown()).toEqual(['below', 'head', 'name']);
  });

  it('keeps the served frame until the whole first view stands, and no longer', () => {
    const frame = document.body.appendChild(Object.assign(document.createElement('div'), { id: 'frame' }));
    const { shown } = open();
    let behindFrame: unknown;
    // Records what stands at the moment of removal. The element is then taken out through its
    // parent, as `remove` itself is replaced.
    vi.spyOn(frame, 'remove').mockImplementation(() => {
      behindFrame = shown();
      document.body.removeChild(frame);
    });
    startFrame.remove();
    expect(shown()).toEqual([]);
    vi.runAllTimers();
    expect(behindFrame).toEqual(['head', 'name']);
  });

  it.each([
    ['and the page has been redrawn', true],
    ['and the page is still to be redrawn', false],
  ])('draws nothing of what went before its turn came, %s', (_, isRedrawn) => {
    const { fixture, shown } = open();
    // Redrawn, the block destroys its directives, which withdraw their work. Not redrawn, the
    // waiting piece has to notice the change itself when its turn comes.
    fixture.componentInstance.item.set(undefined);
    if (isRedrawn) fixture.detectChanges();
    vi.runAllTimers();
    expect(shown()).toEqual([]);
  });
});
