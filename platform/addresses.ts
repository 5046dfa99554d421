export const PORT = Number(process.env.PORT ?? 4300);
/** Where the browser finds the app: its own development server, or this process when it serves the built app. */
export const APP_ORIGIN = process.env.APP_ORIGIN ?? `http://localhost:${PORT}`;
/** Where it finds the services: there too, unless they run on a host of their own. */
export const SERVICES_ORIGIN = process.env.SERVICES_ORIGIN ?? APP_ORIGIN;
