/**
 * Types the default export of imported `icons/` SVGs as a string.
 */
declare module 'icons/*.svg' {
  const svg: string;
  export default svg;
}
