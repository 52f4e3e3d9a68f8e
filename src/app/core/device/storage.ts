/** Local storage that may be switched off or full: then nothing is remembered, and nothing breaks. */
export const storage = {
  get(entry: string): string | null {
    try {
      return localStorage.getItem(entry);
    } catch {
      return null;
    }
  },
  set(entry: string, text: string): void {
    try {
      localStorage.setItem(entry, text);
    } catch {
      // Not remembered.
    }
  },
  remove(entry: string): void {
    try {
      localStorage.removeItem(entry);
    } catch {
      // Nothing was remembered.
    }
  },
};
