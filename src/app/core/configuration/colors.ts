/** Red, green and blue, whole numbers from 0 to 255. */
export type Color = [red: number, green: number, blue: number];

/** CIE L*a*b*: lightness from 0 to 100, and how far a colour lies from grey in two directions. */
type Lab = [lightness: number, a: number, b: number];

/** One step of lightness or chroma. */
const STEP = 18;

const WHITE: Color = [255, 255, 255];
const BLACK: Color = [0, 0, 0];

/** Reads all that a browser writes as channels: "#C8102E", "hsl(350 85% 42%)" and so on, but no colour names. */
export function readColor(text: string): Color | undefined {
  const { style } = document.createElement('i');
  style.color = text;
  const channels = /^rgba?\((\d+), (\d+), (\d+)/.exec(style.color);
  return channels?.slice(1).map(Number) as Color | undefined;
}

export const writeColor = (color: Color): string =>
  '#' + color.map((channel) => channel.toString(16).padStart(2, '0')).join('');

export const darken = (color: Color): Color => changeLightness(color, -STEP);

export const brighten = (color: Color): Color => changeLightness(color, STEP);

export function desaturate(color: Color): Color {
  const [lightness, a, b] = toLab(color);
  const chroma = Math.hypot(a, b);
  const rest = chroma > STEP ? 1 - STEP / chroma : 0;
  return fromLab([lightness, a * rest, b * rest]);
}

/** Mixes in as much black or white as it takes to be this bright, by the definition of WCAG. */
export function withLuminance(color: Color, target: number): Color {
  let [darker, brighter] = luminance(color) > target ? [BLACK, color] : [color, WHITE];
  // Each round halves the distance: far more exact than a channel can show.
  for (let round = 0; round < 20; round++) {
    const middle = darker.map((channel, index) => (channel + brighter[index]) / 2) as Color;
    if (luminance(middle) > target) brighter = middle;
    else darker = middle;
  }
  return darker.map(Math.round) as Color;
}

function luminance(color: Color): number {
  const [red, green, blue] = color.map(toLinear) as Color;
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

function changeLightness(color: Color, difference: number): Color {
  const [lightness, a, b] = toLab(color);
  return fromLab([lightness + difference, a, b]);
}

function toLinear(channel: number): number {
  const share = channel / 255;
  return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
}

function fromLinear(light: number): number {
  const share = light <= 0.0031308 ? light * 12.92 : 1.055 * light ** (1 / 2.4) - 0.055;
  return Math.round(255 * Math.min(1, Math.max(0, share)));
}

// The numbers below are those of sRGB, of L*a*b* and of daylight (D65).

function toLab(color: Color): Lab {
  const [red, green, blue] = color.map(toLinear) as Color;
  const curve = (share: number) => (share > 216 / 24389 ? Math.cbrt(share) : (share * 24389) / 3132 + 4 / 29);
  const x = curve((0.4124564 * red + 0.3575761 * green + 0.1804375 * blue) / 0.95047);
  const y = curve(0.2126729 * red + 0.7151522 * green + 0.072175 * blue);
  const z = curve((0.0193339 * red + 0.119192 * green + 0.9503041 * blue) / 1.08883);
  return [116 * y - 16, 500 * (x - y), 200 * (y - z)];
}

function fromLab([lightness, a, b]: Lab): Color {
  const middle = (lightness + 16) / 116;
  const curve = (root: number) => (root > 6 / 29 ? root ** 3 : ((root - 4 / 29) * 3132) / 24389);
  const x = 0.95047 * curve(middle + a / 500);
  const y = curve(middle);
  const z = 1.08883 * curve(middle - b / 200);
  return [
    fromLinear(3.2404542 * x - 1.5371385 * y - 0.4985314 * z),
    fromLinear(-0.969266 * x + 1.8760108 * y + 0.041556 * z),
    fromLinear(0.0556434 * x - 0.2040259 * y + 1.0572252 * z),
  ];
}
