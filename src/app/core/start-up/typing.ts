const isTyping = () => !!document.activeElement?.matches('input, textarea, select, [contenteditable]');

/** What comes unasked waits for this: it takes the focus, and would swallow keys. */
export async function untilNobodyTypes(): Promise<void> {
  while (isTyping()) await new Promise((done) => setTimeout(done, 1000));
}
