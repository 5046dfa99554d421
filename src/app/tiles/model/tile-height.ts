/** Lists name the height of their tiles by these keys. */
export const TileHeight = {
  tile57: '57px',
  tile78: '78px',
  tile140: '140px',
  tile223: '223px',
  tile230: '230px',
  tile265: '265px',
  tile300: '300px',
  tile400: '400px',
  tile405: '405px',
  tile418: '418px',
  tile420: '420px',
};

export type TileHeightKey = keyof typeof TileHeight;

/**
 * The value of `--orvel-tile-height`; without one the tiles take the height that is set around them. It grows with the
 * text size of the browser, or large letters would be cut off: 1rem is 10px at first.
 */
export function getTileHeight(key: TileHeightKey | undefined): string | undefined {
  const height = key && TileHeight[key];
  return height && `calc(0.2 * ${height} + 0.08 * ${height.replace('px', 'rem')})`;
}
