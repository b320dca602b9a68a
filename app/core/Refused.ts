/** How a button tells why its handler stopped; "silent" when the user chose to stop. */
export type Telling = 'fail' | 'info' | 'offline' | 'silent';

/** The phone's own "no", before or instead of the back end's. */
export class Refused extends Error {
  constructor(
    message: string,
    readonly telling: Telling = 'fail',
  ) {
    super(message);
  }
}
