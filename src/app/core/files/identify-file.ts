/** Tells whether a file was chosen before: each time it is another object, and phones name their photos alike. */
export const identifyFile = ({ name, size, lastModified }: File): string =>
  JSON.stringify([name, size, lastModified]);
