/** Brand colours as an operator's theme writes them on the document element; the default one writes none. */
export const BRANDS: Record<string, Record<string, string>> = {
  default: {},
  red: {
    '': '#C8102E',
    '-r': '200',
    '-g': '16',
    '-b': '46',
    '-shade': '#8f0007',
    '-tint': '#e86865',
    '-transparentized': '#c8102e40',
    '-100': '#fcf1f3',
    '-a100': '#f4d1d7',
    '-a200': '#f8e2e5',
    '-200': '#f6dade',
    '-300': '#C8102E',
    '-400': '#d9596e',
  },
  yellow: {
    '': '#FFE27A',
    '-r': '255',
    '-g': '226',
    '-b': '122',
    '-shade': '#cab04b',
    '-tint': '#fefdcd',
    '-transparentized': '#ffe27a40',
    '-100': '#fff4cb',
    '-a100': '#f4d975',
    '-a200': '#ffe68e',
    '-200': '#fcdf79',
    '-300': '#FFE27A',
    '-400': '#948347',
  },
};

export function applyBrand(name: string): void {
  const { style } = document.documentElement;
  for (const shade of Object.keys(BRANDS['red'])) {
    style.setProperty(`--orvel-color-brand${shade}`, BRANDS[name]?.[shade] ?? '');
  }
}
