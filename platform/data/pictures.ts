import { SERVICES_ORIGIN } from '../addresses.ts';

/** The address of a picture in `pictures/`: what costs a browser as much as a photo. */
export const picture = (name: string) => `${SERVICES_ORIGIN}/services/pictures/${name}.webp`;

/** The address of a logo or an icon there. */
export const drawing = (name: string) => `${SERVICES_ORIGIN}/services/pictures/${name}.svg`;

/** The address of a short film there. */
export const film = (name: string) => `${SERVICES_ORIGIN}/services/pictures/${name}.mp4`;
