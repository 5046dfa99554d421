// Leads from the development servers to the stand-in services.
const target = `http://127.0.0.1:${process.env.PORT ?? 4300}`;

export default { '/services': { target, ws: true }, '/assistant/': { target } };
