export const PORT = Number(process.env.PORT ?? 4300);
/** Where the browser finds the app: its own development server, or this process when it serves the built app. */
export const APP_ORIGIN = process.env.APP_ORIGIN ?? `http://localhost:${PORT}`;
