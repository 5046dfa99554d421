import address from './icon-set.css' with { loader: 'file' };

/** Brings the glyphs that the global styles leave out, without holding up the first paint. */
export function loadIconSet(): void {
  const link = document.createElement('link');
  link.rel = 'stylesheet';
  link.href = address;
  document.head.append(link);
}
