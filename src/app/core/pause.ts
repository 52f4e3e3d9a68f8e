/** Lets the browser paint and answer a tap between two long pieces of work. */
export const pause = (): Promise<void> => new Promise((done) => setTimeout(done));
