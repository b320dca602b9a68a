import type { Way } from './altered';

/** Something that goes wrong on purpose. */
export interface Fault {
  /** Meets every call whose name holds this text: a path, or a relayed operation. */
  on: string;
  /** How many calls it meets; without it, all. */
  times?: number;
  /** Counts the calls of each name by themselves: with `times: 1` everything fails once. */
  each?: boolean;
  /** Milliseconds before the request is looked at. */
  delay?: number;
  /** The back end refuses with this message. */
  refuse?: string;
  /**
   * It is lost on its way: before the back end did anything, or after it did its work, so that the
   * order exists and nobody knows. With a delay beyond the client's patience: a time-out.
   */
  lost?: 'request' | 'answer';
  /**
   * What comes in place of what was lost; the line breaks without it. A page with this HTTP status,
   * as gateways send it (200 too), or a record in which nothing stands.
   */
  instead?: number | '{}';
  /** The answer is right, but written as another back end might do it. */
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
    /** The faults that this call meets, each counted as used. */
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
