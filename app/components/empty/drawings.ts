/*
 * Describes small pictures as lists of filled SVG paths, built with the helpers from ./shapes and
 * some handwritten path strings. A caller passes a subject's name to `drawingOf` and gets the
 * shared background followed by that subject's own paths. The order inside a list matters, because
 * later shapes cover earlier ones: `lens` puts a white disc of radius 22 on a coloured one of
 * radius 29, which leaves a ring 7 units wide.
 */
import type { DrawnPath } from '../../core/controls/Drawing';
import { block, fill, line, mist, oval, pale, softColour, teal, white } from './shapes';

/**
 * Derived from the keys of `subjects`, so a new drawing extends this type without a second list.
 * `satisfies` checks the paths there but keeps the exact keys; a type annotation with
 * `Record<string, ...>` would widen this to any string.
 */
export type Subject = keyof typeof subjects;

/**
 * A large disc, a flat ellipse as the ground below it, and five small dots. The ground spans y =
 * 97 to 111 (104 ± 7), so it stays inside the height of 117.
 */
const background: DrawnPath[] = [
  fill(mist, oval(72, 52, 50), oval(72, 104, 46, 7)),
  fill(pale, oval(20, 30, 4), oval(127, 44, 3), oval(116, 14, 5)),
  fill(softColour, oval(14, 66, 2), oval(32, 12, 2.5)),
];

/** Each drawing is 144 × 117. */
const subjects = {
  box: [
    fill(softColour, 'M38 48L72 36L106 48L72 60Z'),
    fill(white, 'M52 48L72 41L92 48L72 55Z'),
    fill(pale, 'M38 48L72 60V102L38 90Z'),
    fill(softColour, 'M106 48L72 60V102L106 90Z'),
    fill(teal, 'M38 48L72 60L62 72L28 60Z'),
    fill(teal, 'M106 48L72 60L82 72L116 60Z'),
  ],
  sheet: [
    fill(softColour, block(52, 22, 54, 72, 6)),
    fill(white, block(42, 30, 54, 72, 6)),
    fill(pale, block(42, 30, 54, 16, 6), block(42, 40, 54, 6)),
    fill(teal, line(50, 36, 22)),
    fill(pale, line(50, 56, 38), line(50, 67, 38), line(50, 78, 24)),
  ],
  coins: [
    fill(softColour, block(34, 80, 34, 22, 8), block(74, 62, 34, 40, 8)),
    fill(pale, oval(51, 82, 17, 6), oval(91, 64, 17, 6)),
    fill(
      white,
      block(34, 92, 34, 2),
      block(74, 75, 34, 2),
      block(74, 84, 34, 2),
      block(74, 93, 34, 2),
    ),
    fill(teal, oval(56, 44, 17)),
    fill(
      white,
      'M48 34H53L56 40L59 34H64L59 43H64V46H58V49H64V52H58V56H54V52H48V49H54V46H48V43H53Z',
    ),
  ],
  cart: [
    fill(teal, 'M26 34a3 3 0 0 1 3-3h11l14 46h46v6H50L36 37h-7a3 3 0 0 1-3-3Z'),
    fill(softColour, 'M43 42H112L102 71H52Z'),
    fill(white, line(56, 50, 44), line(59, 59, 37)),
    fill(teal, oval(60, 94, 7), oval(94, 94, 7)),
    fill(white, oval(60, 94, 3), oval(94, 94, 3)),
  ],
  lens: [
    fill(teal, 'M84 74l6-6 22 22a4.5 4.5 0 0 1-6 6Z'),
    fill(softColour, oval(66, 52, 29)),
    fill(white, oval(66, 52, 22)),
    fill(pale, 'M50 52a16 16 0 0 1 16-16v5a11 11 0 0 0-11 11Z'),
  ],
  lock: [
    fill(softColour, 'M50 56V44a22 22 0 0 1 44 0v12h-9V44a13 13 0 0 0-26 0v12Z'),
    fill(teal, block(40, 54, 64, 48, 8)),
    fill(white, oval(72, 73, 6), block(69.5, 74, 5, 14, 2.5)),
  ],
  talk: [
    fill(softColour, block(64, 30, 50, 38, 10), 'M100 64V78L86 64Z'),
    fill(teal, block(30, 46, 58, 42, 10), 'M44 84H60L44 100Z'),
    fill(white, oval(46, 67, 3.5), oval(59, 67, 3.5), oval(72, 67, 3.5)),
  ],
  place: [
    fill(pale, 'M34 80L58 72L86 80L110 72V96L86 104L58 96L34 104Z'),
    fill(softColour, 'M58 72L86 80V104L58 96Z'),
    fill(teal, 'M72 88C60 70 50 60 50 46a22 22 0 0 1 44 0C94 60 84 70 72 88Z'),
    fill(white, oval(72, 46, 9)),
  ],
  star: [
    fill(softColour, block(40, 26, 64, 76, 8)),
    fill(white, block(46, 32, 52, 64, 4)),
    fill(
      teal,
      'M72 44l6 12.500 14 2-10 9.700 2.400 13.800L72 75.500 59.600 82 62 68.200 52 58.500l14-2Z',
    ),
  ],
  gift: [
    fill(pale, block(42, 60, 60, 42, 5)),
    fill(softColour, block(36, 46, 72, 18, 4)),
    fill(teal, block(66, 46, 12, 56)),
    fill(teal, 'M72 46C60 46 48 42 50 32C53 22 68 28 72 46C76 28 91 22 94 32C96 42 84 46 72 46Z'),
    fill(
      white,
      'M66 41C60 40 55 38 56 34C58 30 64 34 66 41ZM78 41C84 40 89 38 88 34C86 30 80 34 78 41Z',
    ),
  ],
} satisfies Record<string, DrawnPath[]>;

/**
 * Returns a new array for each call, but the path objects in it are shared by all callers and must
 * not be changed. "box" gives 3 background entries and then its own 6.
 */
export const drawingOf = (subject: Subject): DrawnPath[] => [...background, ...subjects[subject]];
