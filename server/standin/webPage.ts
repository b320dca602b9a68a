/** A small page of another site, as far as this world has one; it can tell what its visitor does. */
export const webPage = (title: string, body: string) =>
  new Response(
    `<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width">` +
      `<title>${title}</title><body style="font:18px sans-serif;text-align:center;padding:40px">${body}`,
    { headers: { 'content-type': 'text/html; charset=utf-8' } },
  );
