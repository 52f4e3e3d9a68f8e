/*
 * Checks the outside-HTML component through a small page that binds a signal to it and reads back
 * the element's innerHTML.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { OutsideHtmlComponent } from './outside-html.ts';

@Component({ imports: [OutsideHtmlComponent], template: '<div class="prose" [appOutsideHtml]="text()"></div>' })
class PageComponent {
  readonly text = signal('');
}

it('shows what is written, without what runs and without classes, also after a change', () => {
  const fixture = TestBed.createComponent(PageComponent);
  const shown = (text: string) => {
    fixture.componentInstance.text.set(text);
    fixture.detectChanges();
    return (fixture.nativeElement as Element).querySelector('.prose')!.innerHTML;
  };
  expect(shown('<p>می‌خوانیم</p><table width="9"><tbody><tr><td>۱</td></tr></tbody></table>')).toBe(
    '<p>می‌خوانیم</p><table width="9"><tbody><tr><td>۱</td></tr></tbody></table>',
  );
  // The second call reuses the fixture, so the new text must replace the table. The component
  // itself takes off only the class; id, style and onclick are dropped by Angular's sanitizer.
  expect(shown('<a class="ion-page" href="/a"><b class="card" id="b" style="top:0" onclick="x()">ب</b></a>')).toBe(
    '<a href="/a"><b>ب</b></a>',
  );
});
