const port = Number(process.env.TEST_PORT ?? 4310);

/** The built app with the stand-in services behind it, as the browser tests find them. */
export const SITE_ORIGIN = `http://localhost:${port}`;
export const GALLERY_ORIGIN = `http://localhost:${port + 1}`;
/** The built app as behind TLS. Only pages of browser tests find it there. */
export const SECURE_ORIGIN = 'https://pavo.test';
/** A site that is none of ours. */
export const FOREIGN_ORIGIN = `http://localhost:${port + 2}`;
