import { useRef, useState } from 'react';
import { MainApiClient as api, ask } from '../../api';
import type { ProblemTicket } from '../../api/records/questions';
import {
  type Action,
  Actions,
  Card,
  DetailScreen,
  Pictures,
  palette,
  AtomicStyles as s,
  Text,
  Timeline,
  useParams,
} from '../../ComponentLibrary';
import { AskToLeave } from '../../components/screen/form/leaving';
import { emptyDraft, messageAction } from './tickets/messageAction';
import { emptyRating, SubmittedRating, sendRating, TicketRating } from './tickets/rating';
import { picturesOf, possibleActions, whenPossible } from './tickets/ticket';

const urge: Action<ProblemTicket> = {
  label: '催办',
  when: whenPossible('reply'),
  send: ({ id }) => ask(api.custProblem_custCbnd_POST, { id }),
  done: '催办成功',
};

/** Only closing a problem needs a confirmation. */
const resolutionActions: Action<ProblemTicket>[] = [
  {
    label: '未解决',
    send: ({ id }) => ask(api.custProblem_unresolvend_POST, { id }),
  },
  {
    label: '已解决(问题关闭)',
    confirm: { content: '确认问题已解决吗?', cancel: '我再想想' },
    send: ({ id }) => ask(api.custProblem_custClosend_POST, { id }),
    done: '关闭问题成功',
    main: true,
  },
];

const countEntries = (text: string, ticket?: ProblemTicket) =>
  (ticket?.custProblemDetail ?? []).filter(({ opeContent }) => opeContent === text).length;

/** A problem, with the conversation about it and the possible actions. */
export default function ProblemCommunication() {
  const { id = '', flag, appeal } = useParams<'ProblemCommunication'>();
  const [rating, setRating] = useState(emptyRating);
  const draft = useRef(emptyDraft);
  const lastTicket = useRef<ProblemTicket>(undefined);
  const [appealAction, replyAction] = [
    messageAction('appeal', draft),
    messageAction('reply', draft),
  ];

  async function load() {
    const ticket: ProblemTicket = {
      ...(await ask(api.custProblem_problemDetailnd_GET, { id })),
      id,
    };
    const { content } = draft.current;
    // A text that appears once more than before has arrived, even if the answer was lost.
    if (countEntries(content, ticket) > countEntries(content, lastTicket.current))
      draft.current = emptyDraft;
    lastTicket.current = ticket;
    return ticket;
  }
  return (
    <DetailScreen<ProblemTicket>
      title="问题沟通"
      load={load}
      actions={[
        appealAction,
        replyAction,
        {
          label: '提交评价',
          when: whenPossible('rate'),
          send: ticket => sendRating(ticket, rating),
          done: '提交成功',
          main: true,
        },
      ]}
      startAction={flag ? (appeal ? appealAction : replyAction) : undefined}
    >
      {ticket => {
        const { settle, rate, rated } = possibleActions(ticket);
        const entries = ticket.custProblemDetail ?? [];
        return (
          <>
            <Card title={ticket.custProblemCategorName}>
              <Text style={[s.mb(8), s.fSize(12), s.color('#AAAAAA')]}>
                {ticket.createdDateStr} 创建
              </Text>
              <Text style={[s.fSize(14), s.lh(21), s.color(palette.ink)]}>{ticket.content}</Text>
              <Pictures urls={picturesOf(ticket)} />
              <Actions of={[urge]} row={ticket} />
            </Card>
            {entries.length > 0 && (
              <Card title="沟通记录">
                <Timeline
                  entries={entries.map(entry => ({
                    title: entry.creator,
                    note: entry.createdDateStr,
                    children: (
                      <>
                        <Text style={[s.mt(6), s.fSize(14), s.lh(21), s.color(palette.ink)]}>
                          {entry.opeContent}
                        </Text>
                        <Pictures urls={picturesOf(entry)} />
                      </>
                    ),
                  }))}
                />
              </Card>
            )}
            {settle && (
              <Card title="问题解决">
                <Actions of={resolutionActions} row={ticket} />
              </Card>
            )}
            {rate && (
              <Card title="邀您评价">
                <TicketRating value={rating} onChange={setRating} />
                {rating !== emptyRating && <AskToLeave values={rating} />}
              </Card>
            )}
            {rated && (
              <Card title="感谢评价">
                <SubmittedRating ticket={ticket} />
              </Card>
            )}
          </>
        );
      }}
    </DetailScreen>
  );
}
