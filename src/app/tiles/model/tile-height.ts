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

/** The value of `--orvel-tile-height`; without one the tiles take the height that is set around them. */
export const getTileHeight = (key: TileHeightKey | undefined): string | undefined => key && TileHeight[key];
