import type { Id } from '../../../api/records/common';
import { isOne, listed } from '../../../core/CommonUtils';
import { NavigationService } from '../../../core/NavigationService';

/** One step of the talk between the dealer and the maker's service. */
interface Entry {
  creator: string;
  createdDateStr: string;
  opeContent: string;
  /** Pictures by their addresses, joined by commas. */
  attachs?: string;
}

/** A problem that a dealer has raised with the maker. */
export interface Ticket {
  id: Id;
  code: string;
  createdDateStr: string;
  custProblemCategorName: string;
  content: string;
  attachs?: string;
  currentDealName?: string;
  qvzStatus: string;
  qvzStatusName: string;
  /** How many replies nobody has seen yet. */
  replyText?: number | string;
  /** The dealer may appeal, may say whether it is solved. */
  ssButtonFlag?: number | string;
  closeBtnFlag?: number | string;
  evaluateStar?: number | string;
  evaluateStarStr?: string;
  evaluateContent?: string;
  custProblemDetail?: Entry[];
}

const colours: Record<string, string> = {
  WAITREPLY: '#FF7474',
  EVALUATE: '#FF9F59',
  CLOSED: '#9BB1D2',
};

export const colourOf = ({ qvzStatus }: Ticket) => colours[qvzStatus] ?? '#18D1BC';

/** What can be done about it. Statuses that nobody here knows are those of work in progress. */
export function offersOf({ qvzStatus, ssButtonFlag, closeBtnFlag }: Ticket) {
  const rate = qvzStatus === 'EVALUATE';
  const rated = qvzStatus === 'CLOSED';
  return {
    rate,
    rated,
    reply: !rate && !rated,
    settle: isOne(closeBtnFlag),
    appeal: isOne(ssButtonFlag),
  };
}

/** An action that only some tickets offer: `when: offered('appeal')`. */
export const offered = (what: keyof ReturnType<typeof offersOf>) => (ticket: Ticket) =>
  offersOf(ticket)[what];

/** `flag`: to write at once; `appeal`: against how it ended. */
export const openTicket = ({ id }: Ticket, how: { flag?: boolean; appeal?: boolean } = {}) =>
  NavigationService.navigate('ProblemCommunication', { id, ...how });

export const picturesOf = ({ attachs }: { attachs?: string }) => listed(attachs);
