type Question = () => Promise<unknown>;

interface Waiting {
  ask: Question;
  /** It is sent when fewer other requests than this are under way. */
  others: number;
}

/** Milliseconds to wait, so that requests which follow from an answer or a tap go first. */
const rest = 50;

let busy = 0;
/** Added since the last `look`, and those that were waiting before. */
let fresh: Waiting[] = [];
let waiting: Waiting[] = [];
let isPlanned = false;
let isUnseen = false;

/** Whether the request that starts now runs in the background: then users aren't told if it fails. */
export const isInBackground = () => isUnseen;

/** Users aren't told if the requests fail that `ask` starts at once. */
export function quietly<T>(ask: () => T): T {
  isUnseen = true;
  try {
    return ask();
  } finally {
    isUnseen = false;
  }
}

const begin = (ask: Question) => quietly(ask).catch(() => {});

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

/** Counts a request, or a page's code, while it is being loaded. */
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
 * Phones and browsers open only five or six connections to a back end, and what the user does needs some.
 * So these requests go a few at a time, the newest first, for they belong to the page in front.
 */
const queue =
  (others: number) =>
  (...questions: Question[]) => {
    fresh.push(...questions.map(ask => ({ ask, others })));
    plan();
  };

/** For data and code that will soon be needed. */
export const prefetch = queue(4);
/** For requests that the user doesn't wait for. */
export const inBackground = queue(2);
