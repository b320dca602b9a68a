/** Small drawings, as substitutes for real pictures. */
export const text = (content: string, size: number, colour: string) =>
  `<text x="50%" y="50%" dy=".35em" text-anchor="middle" font-family="sans-serif" ` +
  `font-size="${size}" letter-spacing="4" fill="${colour}">${content}</text>`;

/**
 * The background comes first because SVG paints in document order, and it would otherwise cover
 * the drawing. The drawing is inserted as markup, so its text must already be escaped.
 */
export const svg = (width: number, height: number, background: string, drawing: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" ` +
  `height="${height}"><rect width="100%" height="100%" fill="${background}"/>${drawing}</svg>`;

/**
 * Expects the complete result of svg, since browsers need its xmlns attribute to show it.
 */
export const picture = (drawing: string) =>
  new Response(drawing, {
    headers: { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=3600' },
  });

/** A drawing as a data URL, for answers. */
export const image = (...drawing: Parameters<typeof svg>) =>
  `data:image/svg+xml,${encodeURIComponent(svg(...drawing))}`;
