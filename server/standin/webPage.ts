/** A small substitute for a page of another site. */
export const webPage = (title: string, body: string) =>
  new Response(
    `<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width">` +
      `<title>${title}</title><body style="font:18px sans-serif;text-align:center;padding:40px">${body}`,
    { headers: { 'content-type': 'text/html; charset=utf-8' } },
  );
