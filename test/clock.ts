/**
 * On a busy machine time passes as slowly as the tests' own work: in short steps, between which
 * everything that is ready runs. So what a test waits for can't be over before it has looked.
 */
const { setTimeout: begin, clearTimeout: end } = globalThis;
const step = 5;

/** What libraries know of a timer of Node. */
class Timer {
  started?: ReturnType<typeof begin>;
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

function tick(since: number) {
  const passed = Date.now();
  now += Math.min(passed - since, 2 * step);
  const due = timers.filter(timer => timer.due <= now).sort((one, other) => one.due - other.due);
  timers = timers.filter(timer => timer.due > now);
  for (const timer of due) timer.started = begin(timer.run, 0);
  isTicking = timers.length > 0;
  if (isTicking) begin(tick, step, passed);
}

function start(run: (...args: unknown[]) => void, wait = 0, ...args: unknown[]) {
  if (!(wait > step)) return begin(run, wait, ...args);
  if (!isTicking) begin(tick, step, Date.now());
  isTicking = true;
  const timer = new Timer(now + wait, () => run(...args));
  timers.push(timer);
  return timer;
}

function stop(timer?: unknown) {
  if (!(timer instanceof Timer)) return end(timer as Parameters<typeof end>[0]);
  timers = timers.filter(one => one !== timer);
  end(timer.started);
}

Object.assign(globalThis, { setTimeout: start, clearTimeout: stop });
