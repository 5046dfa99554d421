/** The address of a picture as a style. What could end the style early is escaped. */
export const toBackgroundImage = (imageUrl: string | null | undefined): string =>
  imageUrl ? `url("${imageUrl.replace(/["\\\n\r\f]/g, encodeURIComponent)}")` : '';
