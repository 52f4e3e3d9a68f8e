/** Puts a text on the clipboard, or fails. Over plain HTTP browsers offer only the old way: to copy what is selected. */
export async function copyText(text: string): Promise<void> {
  if (navigator.clipboard) return navigator.clipboard.writeText(text);
  const pressed = document.activeElement as HTMLElement;
  const field = Object.assign(document.createElement('textarea'), { value: text, readOnly: true });
  field.style.cssText = 'position: fixed; top: 0; left: 0; opacity: 0';
  // An open dialog keeps the focus inside: the field stands there, too.
  pressed.after(field);
  field.focus({ preventScroll: true });
  field.select();
  const isCopied = document.execCommand('copy');
  field.remove();
  pressed.focus({ preventScroll: true });
  if (!isCopied) throw new Error('The browser does not copy');
}
