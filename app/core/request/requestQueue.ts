type Question = () => Promise<unknown>;

interface Waiting {
  ask: Question;
  /** It goes when fewer others are under way. */
  others: number;
}

/** Milliseconds in which what follows from an answer, or from a tap, takes its lines. */
const rest = 50;

let busy = 0;
/** Asked since the last look, and left from before. */
let fresh: Waiting[] = [];
let waiting: Waiting[] = [];
let isPlanned = false;
let isUnseen = false;

/** Does nobody wait for the request that begins now? Then nobody needs to hear that it failed. */
export const goesUnseen = () => isUnseen;

function begin(ask: Question) {
  isUnseen = true;
  try {
    ask().catch(() => {});
  } finally {
    isUnseen = false;
  }
}

function look() {
  isPlanned = false;
  const all = [...fresh, ...waiting];
  fresh = [];
  waiting = [];
  let taken = busy;
  for (const one of all) {
    if (taken < one.others) {
      taken += 1;
      begin(one.ask);
    } else waiting.push(one);
  }
  if (waiting.length < all.length) plan();
}

function plan() {
  if (isPlanned || !(fresh.length + waiting.length)) return;
  isPlanned = true;
  setTimeout(look, rest);
}

/** Everything that comes over a line. */
export async function track<T>(come: () => Promise<T>): Promise<T> {
  busy += 1;
  try {
    return await come();
  } finally {
    busy -= 1;
    plan();
  }
}

/**
 * Phones and browsers have five or six lines to a back end, and what the user does needs some. So these
 * questions go a few at a time; the newest first, for they belong to the page in front.
 */
const queue =
  (others: number) =>
  (...questions: Question[]) => {
    fresh.push(...questions.map(ask => ({ ask, others })));
    plan();
  };

/** For what will soon be needed. */
export const prefetch = queue(4);
/** For what nobody waits for. */
export const inBackground = queue(2);
