import type { Way } from './altered';

/** A failure that a test asks for. */
export interface Fault {
  /** Applies to every call whose name contains this text: a path, or a relayed operation. */
  on: string;
  /** The number of calls that fail; without it, all. */
  times?: number;
  /** Counts the calls of each name separately: with `times: 1` every name fails once. */
  each?: boolean;
  /** Milliseconds before the request is handled. */
  delay?: number;
  /** The back end refuses with this message. */
  refuse?: string;
  /**
   * The request is lost before the back end does anything, or the answer after it has: then the order
   * exists, but the user doesn't know. With a delay beyond the client's timeout: a time-out.
   */
  lost?: 'request' | 'answer';
  /**
   * What is sent instead of the lost answer; without it the connection breaks. A web page with this HTTP
   * status, as gateways send it (even with 200), or an empty record.
   */
  instead?: number | '{}';
  /** The answer is right, but written in another back end's way. */
  alter?: Way[];
}

export function createFaults() {
  let planned: Fault[] = [];
  return {
    add(...faults: Fault[]) {
      planned.push(...faults.map(fault => ({ ...fault })));
    },
    clear() {
      planned = [];
    },
    /** The faults for this call; each is counted as used. */
    meet(call: string): Omit<Fault, 'on' | 'times'> {
      for (const { each, ...fault } of planned.filter(({ each, on }) => each && call.includes(on)))
        if (!planned.some(({ on }) => on === call)) planned.push({ ...fault, on: call });
      const met = planned.filter(
        ({ on, each, times }) => !each && call.includes(on) && times !== 0,
      );
      for (const fault of met) if (fault.times) fault.times -= 1;
      return Object.assign({}, ...met);
    },
  };
}
