/**
 * Timers whose time passes in short steps, between which everything that is ready runs. On a busy machine it
 * therefore passes more slowly, and nothing times out before the test could check it. `performance.now` tells the same
 * time.
 */
const { setTimeout: originalSetTimeout, clearTimeout: originalClearTimeout } = globalThis;
const step = 5;

/** Has the methods of Node's timers that libraries use. */
class Timer {
  started?: ReturnType<typeof originalSetTimeout>;
  constructor(
    readonly due: number,
    readonly run: () => void,
  ) {}
  ref = () => this;
  unref = () => this;
  hasRef = () => true;
}

let now = 0;
let timers: Timer[] = [];
let isTicking = false;

function tick(previousTime: number) {
  const time = Date.now();
  now += Math.min(time - previousTime, 2 * step);
  const due = timers.filter(timer => timer.due <= now).sort((a, b) => a.due - b.due);
  timers = timers.filter(timer => timer.due > now);
  for (const timer of due) timer.started = originalSetTimeout(timer.run, 0);
  isTicking = timers.length > 0;
  if (isTicking) originalSetTimeout(tick, step, time);
}

function start(run: (...args: unknown[]) => void, delay = 0, ...args: unknown[]) {
  if (!(delay > step)) return originalSetTimeout(run, delay, ...args);
  if (!isTicking) originalSetTimeout(tick, step, Date.now());
  isTicking = true;
  const timer = new Timer(now + delay, () => run(...args));
  timers.push(timer);
  return timer;
}

function stop(timer?: unknown) {
  if (!(timer instanceof Timer))
    return originalClearTimeout(timer as Parameters<typeof originalClearTimeout>[0]);
  timers = timers.filter(other => other !== timer);
  originalClearTimeout(timer.started);
}

Object.assign(globalThis, { setTimeout: start, clearTimeout: stop });
performance.now = () => now;
