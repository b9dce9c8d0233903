/** The bundler gives what an image takes as its source. */
declare module '*.jpg' {
  const source: number;
  export default source;
}
