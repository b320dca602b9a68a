/**
 * Builds a one-page PDF by joining five numbered objects, then a table of their positions, which
 * readers use to find them.
 */
const page = '/Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]';
const font = '/Font<</F 5 0 R>>';

/** A PDF with one line of Latin text, as a substitute for real documents. */
export function pdf(text: string) {
  const content = `BT /F 20 Tf 60 760 Td (${text.replace(/[()\\]/g, '')}) Tj ET`;
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    '<</Type/Pages/Kids[3 0 R]/Count 1>>',
    `<<${page}/Contents 4 0 R/Resources<<${font}>>>>`,
    `<</Length ${content.length}>>stream\n${content}\nendstream`,
    '<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>',
  ];
  const offsets: number[] = [];
  let file = '%PDF-1.4\n';
  objects.forEach((object, index) => {
    // The first offset is 9, the length of the header line. Lengths count characters, which equal
    // the sent bytes just for ASCII text.
    offsets.push(file.length);
    file += `${index + 1} 0 obj${object}endobj\n`;
  });
  const table = offsets.map(offset => `${String(offset).padStart(10, '0')} 00000 n \n`).join('');
  const end = `xref\n0 6\n0000000000 65535 f \n${table}trailer<</Size 6/Root 1 0 R>>`;
  // At this point file ends where "xref" begins, so its length is the startxref value.
  return new Response(`${file}${end}\nstartxref\n${file.length}\n%%EOF`, {
    headers: { 'content-type': 'application/pdf' },
  });
}
