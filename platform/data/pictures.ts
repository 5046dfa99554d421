import { APP_ORIGIN } from '../addresses.ts';

/** The address of a drawing in `pictures/`. */
export const picture = (name: string) => `${APP_ORIGIN}/services/pictures/${name}.svg`;

/** The address of a short film there. */
export const film = (name: string) => `${APP_ORIGIN}/services/pictures/${name}.mp4`;
