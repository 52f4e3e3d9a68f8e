// The package's own entry would bring a loader that nothing here uses.
import { addIcons as add } from 'ionicons/components';

/** Makes icons known by their names. Each comes from a file of its own, so that a screen loads only those it shows. */
export const addIcons = (icons: Record<string, string>): void =>
  add(Object.fromEntries(Object.entries(icons).map(([name, svg]) => [name, `data:image/svg+xml;utf8,${svg}`])));
