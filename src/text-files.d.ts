/**
 * Types matching asset imports as default-exported strings; declarations emit no code, so the
 * build must supply the values.
 */
declare module 'icons/*.svg' {
  const svg: string;
  export default svg;
}

// Only for openings.ts: see scripts/early-script.ts.
declare module '*.css' {
  const sheet: string;
  export default sheet;
}
declare module '*-text.html' {
  const beginning: string;
  export default beginning;
}
