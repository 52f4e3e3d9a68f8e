/** A browser's storage may be switched off or full: then nothing is remembered, and nothing breaks. */
const keeper = (area: () => Storage) => ({
  get(entry: string): string | null {
    try {
      return area().getItem(entry);
    } catch {
      return null;
    }
  },
  set(entry: string, text: string): void {
    try {
      area().setItem(entry, text);
    } catch {
      // Not remembered.
    }
  },
  remove(entry: string): void {
    try {
      area().removeItem(entry);
    } catch {
      // Nothing was remembered.
    }
  },
  names(): string[] {
    try {
      return Object.keys(area());
    } catch {
      return [];
    }
  },
});

/** What all windows share, for good. */
export const storage = keeper(() => localStorage);
/** What one window knows, as long as it is open. */
export const windowStorage = keeper(() => sessionStorage);
