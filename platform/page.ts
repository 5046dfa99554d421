/** A plain page of a service, as a browser opens it. */
export const page = (name: string, content: string) => {
  const title = name.replaceAll('&', '&amp;').replaceAll('<', '&lt;');
  return `<!doctype html>
<html lang="en">
  <meta charset="utf-8">
  <meta name="viewport" content="width=device-width">
  <title>${title}</title>
  <link rel="icon" href="data:,">
  <style>
    body { margin: 0; min-height: 100vh; display: grid; place-items: center; background: #f4f4f6;
      color: #2d3142; font: 500 16px/1.5 system-ui, sans-serif; }
    main { box-sizing: border-box; width: min(100%, 400px); padding: 40px 32px; background: #fff; border-radius: 24px; }
    h1 { margin: 0 0 24px; font-size: 24px; }
    label { display: block; margin-bottom: 16px; font-size: 14px; font-weight: 600; }
    input, button, a { box-sizing: border-box; display: block; width: 100%; min-height: 48px; margin-top: 6px;
      padding: 11px 14px; border: 1px solid #8a8da0; border-radius: 10px; font: inherit; }
    button, a { border: 0; background: #301e4a; color: #fff; font-weight: 600; text-align: center; text-decoration: none; }
    :focus-visible { outline: 2px solid #301e4a; outline-offset: 2px; }
    [role=alert] { padding: 10px 14px; border-radius: 8px; background: #fdecec; color: #a3161f; }
  </style>
  <main>
    <h1>${title}</h1>
    ${content}
  </main>
</html>`;
};
