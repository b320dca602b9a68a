type Request = () => Promise<unknown>;

interface WaitingRequest {
  send: Request;
  /** The request is sent as soon as fewer other requests than this are running. */
  maxRunning: number;
}

/** Milliseconds to wait, so that requests which follow from an answer or a tap go first. */
const delay = 50;

let runningCount = 0;
/** New requests, and those that were already waiting at the last check. */
let newRequests: WaitingRequest[] = [];
let waitingRequests: WaitingRequest[] = [];
let isPlanned = false;
let isQuiet = false;

/** Whether the request that is starting runs in the background. Then users see no message if it fails. */
export const isInBackground = () => isQuiet;

/** Runs a function. Users see no messages about the requests that it starts immediately. */
export function quietly<T>(ask: () => T): T {
  isQuiet = true;
  try {
    return ask();
  } finally {
    isQuiet = false;
  }
}

const start = (ask: Request) => quietly(ask).catch(() => {});

function sendNext() {
  isPlanned = false;
  const requests = [...newRequests, ...waitingRequests];
  newRequests = [];
  waitingRequests = [];
  let count = runningCount;
  for (const request of requests) {
    if (count < request.maxRunning) {
      count += 1;
      start(request.send);
    } else waitingRequests.push(request);
  }
  if (waitingRequests.length < requests.length) plan();
}

function plan() {
  if (isPlanned || !(newRequests.length + waitingRequests.length)) return;
  isPlanned = true;
  setTimeout(sendNext, delay);
}

/** Counts a request, or the download of a page's code, while it is running. */
export async function track<T>(load: () => Promise<T>): Promise<T> {
  runningCount += 1;
  try {
    return await load();
  } finally {
    runningCount -= 1;
    plan();
  }
}

/**
 * Phones and browsers open only five or six connections to a back end, and the actions of the user need
 * some. These requests are therefore sent a few at a time. The latest come first, because they belong to
 * the page in front.
 */
const queue =
  (maxRunning: number) =>
  (...requests: Request[]) => {
    newRequests.push(...requests.map(send => ({ send, maxRunning })));
    plan();
  };

/** For data and code that will soon be needed. */
export const prefetch = queue(4);
/** For requests that the user doesn't wait for. */
export const inBackground = queue(2);
