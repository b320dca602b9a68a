/** The first two digits of each region's numbers. */
const regions =
  '11 12 13 14 15 21 22 23 31 32 33 34 35 36 37 41 42 43 44 45 46 50 51 52 53 54 61 62 63 64 65 71 81 82 91'.split(
    ' ',
  );

const weights = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2];

function isPastDay(text: string) {
  const [year, month, day] = [text.slice(0, 4), text.slice(4, 6), text.slice(6)].map(Number);
  const date = new Date(Number(year), Number(month) - 1, day);
  return (
    Number(year) >= 1000 &&
    date.getMonth() + 1 === month &&
    date.getDate() === day &&
    date.getTime() < Date.now()
  );
}

/** Whether a text is a resident identity number with 18 characters (GB 11643-1999). */
export function validateIdCard(text: unknown): boolean {
  if (typeof text !== 'string' || !/^\d{17}[\dXx]$/.test(text)) return false;
  if (!regions.includes(text.slice(0, 2)) || !isPastDay(text.slice(6, 14))) return false;
  const sum = weights.reduce((total, weight, index) => total + weight * Number(text[index]), 0);
  return '10X98765432'[sum % 11] === text[17];
}
