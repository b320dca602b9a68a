import { type RefObject, useRef } from 'react';
import { MainApiClient as api, ask, options, pages } from '../../api';
import type { ProblemTicket } from '../../api/records/questions';
import {
  type Action,
  askForm,
  choice,
  ListScreen,
  MainButton,
  NavigationService,
  Page,
} from '../../ComponentLibrary';
import { showSheet } from '../../core/popups/Sheet';
import {
  emptyRating,
  type Rating,
  SubmittedRating,
  sendRating,
  TicketRating,
} from './tickets/rating';
import { TicketCard } from './tickets/TicketCard';
import { openTicket, whenPossible } from './tickets/ticket';

const byReplyDate = { key: 'replyDate desc', name: '回复时间' };

const bar = [
  choice('问题类型', 'custProblemCategoryId', () => options(api.custProblem_selectCategorynd_GET)),
  choice('问题状态', 'qvzStatus', () =>
    options(api.custProblem_paramsOfQuerynd_GET, {}, { from: 'data.0.params' }),
  ),
  choice(
    '创建时间',
    'orderBy',
    [{ key: '', name: '全部时间' }, { key: 'createdDate desc', name: '创建时间' }, byReplyDate],
    { initial: () => [byReplyDate], required: true },
  ),
];

/** `lastRating`: a new rating starts with the values of the last one. */
const actionsWith = (lastRating: RefObject<Rating>): Action<ProblemTicket>[] => [
  {
    label: '查看历史回复',
    when: ticket => !whenPossible('reply')(ticket),
    run: ticket => openTicket(ticket),
  },
  {
    label: '查看评价',
    when: whenPossible('rated'),
    run: ticket => showSheet('感谢评价', <SubmittedRating ticket={ticket} />),
  },
  {
    label: '发起申诉',
    when: whenPossible('appeal'),
    run: ticket => openTicket(ticket, { flag: true, appeal: true }),
  },
  {
    label: '关闭问题',
    when: whenPossible('settle'),
    confirm: { content: '确认要关闭问题吗?', cancel: '我再想想' },
    send: ({ id }) => ask(api.custProblem_custClosend_POST, { id }),
    done: '关闭问题成功',
  },
  {
    label: '立即评价',
    when: whenPossible('rate'),
    send: async ticket =>
      !!(await askForm('邀您评价', {
        fields: [
          {
            key: 'stars',
            kind: 'block',
            draw: (value, set) => <TicketRating value={value} onChange={set} />,
          },
        ],
        initial: lastRating,
        ok: '提交',
        send: rating => sendRating(ticket, rating),
      })),
    done: '提交成功',
    main: true,
  },
];

/** The problems that the dealer has reported to the maker, with their status. */
export default function ProblemFeedback() {
  const lastRating = useRef(emptyRating);
  const actions = actionsWith(lastRating);
  return (
    <Page title="问题反馈">
      <ListScreen<ProblemTicket>
        search={{ term: 'content', placeholder: '请输入问题描述/编码' }}
        bar={bar}
        load={(terms, pageNo) =>
          pages(api.custProblem_listnd_POST, {
            custProblemCategoryId: '',
            qvzStatus: '',
            content: '',
            pageSize: 10,
            ...terms,
            pageNo,
          })
        }
        row={ticket => <TicketCard ticket={ticket} actions={actions} />}
        reloadOn="focus"
        empty="暂无数据"
        emptyText="暂无内容哦~"
      />
      <MainButton label="新建问题" onPress={() => NavigationService.navigate('ProblemCreation')} />
    </Page>
  );
}
