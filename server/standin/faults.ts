import type { Alteration } from './alterAnswer';

/** A failure that a test has requested. */
export interface Fault {
  /** Applies to every call whose name contains this text: a path, or a relayed operation. */
  on: string;
  /** The number of calls that fail; without it, all. */
  times?: number;
  /** Counts the calls of each name separately: with `times: 1`, each name fails once. */
  each?: boolean;
  /** Milliseconds before the request is handled. */
  delay?: number;
  /** The back end refuses with this message. */
  refuse?: string;
  /**
   * 'request': lost before the back end has done anything. 'answer': lost afterwards, so an order exists, but
   * the user doesn't know. Add a `delay` longer than the client's timeout to test timeouts.
   */
  lost?: 'request' | 'answer';
  /**
   * The response in place of a lost answer: a web page with this HTTP status, as gateways send it (even with
   * 200), or an empty record. By default the connection breaks.
   */
  instead?: number | '{}';
  /** Changes the form of the answer, see `Alteration`. */
  alter?: Alteration[];
  /** Which third of the fields is missing or null: 0, 1 or 2. Default: 0. */
  lostThird?: number;
}

export function createFaults() {
  let plannedFaults: Fault[] = [];
  return {
    add(...faults: Fault[]) {
      plannedFaults.push(...faults.map(fault => ({ ...fault })));
    },
    clear() {
      plannedFaults = [];
    },
    /** Returns the faults for this call, and counts them as used. */
    meet(call: string): Omit<Fault, 'on' | 'times'> {
      for (const { each, ...fault } of plannedFaults.filter(
        ({ each, on }) => each && call.includes(on),
      ))
        if (!plannedFaults.some(({ on }) => on === call))
          plannedFaults.push({ ...fault, on: call });
      const matching = plannedFaults.filter(
        ({ on, each, times }) => !each && call.includes(on) && times !== 0,
      );
      for (const fault of matching) if (fault.times) fault.times -= 1;
      return Object.assign({}, ...matching);
    },
  };
}
