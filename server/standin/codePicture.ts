import { crc32, deflateSync } from 'node:zlib';

const side = 29;
const margin = 2;
/** Pixels per square. */
const scale = 6;

function chunk(name: string, data: Buffer) {
  const body = Buffer.concat([Buffer.from(name), data]);
  const frame = Buffer.alloc(8);
  frame.writeUInt32BE(data.length, 0);
  frame.writeUInt32BE(crc32(body), 4);
  return Buffer.concat([frame.subarray(0, 4), body, frame.subarray(4)]);
}

/** The three marks by which scanners find a QR code. */
function finderPattern(x: number, y: number) {
  const corners = [
    [0, 0],
    [side - 7, 0],
    [0, side - 7],
  ] as const;
  const [left, top] =
    corners.find(([a, b]) => x >= a - 1 && x < a + 8 && y >= b - 1 && y < b + 8) ?? [];
  if (left === undefined || top === undefined) return undefined;
  const distance = Math.max(Math.abs(x - left - 3), Math.abs(y - top - 3));
  return distance === 3 || distance < 2;
}

/** A PNG in Base64 that looks like a QR code, different for each text. It can't be scanned. */
export function codePicture(text: string) {
  const size = scale * (side + 2 * margin);
  let state = crc32(text);
  const isDark = Array.from({ length: side }, (_, y) =>
    Array.from({ length: side }, (_, x) => {
      state = (Math.imul(state, 1_103_515_245) + 12_345) >>> 0;
      return finderPattern(x, y) ?? state > 2 ** 31;
    }),
  );
  const squareAt = (point: number) => Math.floor(point / scale) - margin;
  const rows = Array.from({ length: size }, (_, y) =>
    Buffer.from([
      0,
      ...Array.from({ length: size }, (_, x) => (isDark[squareAt(y)]?.[squareAt(x)] ? 0 : 255)),
    ]),
  );
  const header = Buffer.alloc(13);
  header.writeUInt32BE(size, 0);
  header.writeUInt32BE(size, 4);
  // One grey byte per pixel.
  header.writeUInt8(8, 8);
  return Buffer.concat([
    Buffer.from('89504e470d0a1a0a', 'hex'),
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(Buffer.concat(rows))),
    chunk('IEND', Buffer.alloc(0)),
  ]).toString('base64');
}
