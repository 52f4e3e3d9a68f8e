/*
 * Checks what `Files.open` makes of an answer's type and content, once where a picture is wanted
 * and once for another file. `outcomeOf` puts fakes in place of the window, the object addresses
 * and `save`, and sums up what reached them in one text for the table.
 */
import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { Files } from './files.ts';

beforeEach(() => {
  const ui = { loading: () => undefined, dismissLoading: () => undefined };
  TestBed.configureTestingModule({ providers: [{ provide: UiHelper, useValue: ui }] });
});
afterEach(() => vi.unstubAllGlobals());

/** What became of an answer: the type that a window shows, the name of a saved file, or a refusal. */
async function outcomeOf(sent: Blob, picture?: 'image/jpeg'): Promise<string> {
  const files = TestBed.inject(Files);
  const view = { closed: false, location: { href: '' }, close: () => (view.closed = true) };
  vi.stubGlobal('open', () => view);
  // The address of a file is its type here, so `location.href` tells which type the window was
  // given.
  vi.stubGlobal('URL', { createObjectURL: ({ type }: Blob) => type, revokeObjectURL: () => undefined });
  const save = vi.spyOn(files, 'save').mockResolvedValue();
  const isRefused = await files.open('name', of(sent), picture).then(
    () => false,
    () => true,
  );
  // A window either shows something or is closed again, also after a refusal; none stays open and
  // blank.
  expect(view.closed).toBe(!view.location.href);
  return isRefused ? 'refused' : view.location.href || `saved as ${save.mock.calls[0][0]}`;
}

const plain = 'text/plain;charset=utf-8';
const refusal = '{"status":"Error"}';
/**
 * The byte 0xff is never valid UTF-8, so it decodes to U+FFFD, by which `withEnding` knows that
 * this is no text.
 */
const binary = new Uint8Array([0x50, 0x4b, 0xff]);

// `image/jpg` is not on the list of harmless types: as a certificate it is shown as `image/jpeg`,
// otherwise saved with the ending from its type. `octet` is too long for an ending, so that name
// stays bare.
it.each([
  ['image/jpg', binary, 'image/jpeg', 'saved as name.jpg'],
  ['application/octet-stream', binary, 'image/jpeg', 'saved as name'],
  ['', binary, 'image/jpeg', 'saved as name'],
  ['', 'a text', 'image/jpeg', 'saved as name.txt'],
  ['application/x-zip-compressed', binary, 'image/jpeg', 'saved as name.zip'],
  ['image/svg+xml', '<svg />', 'image/jpeg', 'saved as name.svg'],
  ['image/png', binary, 'image/png', 'image/png'],
  ['application/pdf', binary, 'application/pdf', 'application/pdf'],
  ['text/plain; charset=utf-8', '10.0.0.1', 'refused', plain],
  ['text/html', '<script></script>', 'refused', plain],
  ['application/json', '["10.0.0.1"]', 'refused', plain],
  ['application/json', refusal, 'refused', 'refused'],
])('an answer of the type "%s" (%s) is, as a certificate: %s, as another file: %s', async (type, body, ...outcomes) => {
  const sent = new Blob([body], { type });
  expect([await outcomeOf(sent, 'image/jpeg'), await outcomeOf(sent)]).toEqual(outcomes);
});
