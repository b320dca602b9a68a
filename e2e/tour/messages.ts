/*
 * Lists the pages for to-dos, notices, announcements and questions. To-dos are found by their
 * targetUrl, while problems and questions are taken from the start of their lists.
 */
import type { Line, World } from '../visitEveryPage';

/** The demo dealer's first to-do of this kind. */
const todoParams = (kind: string) => (world: World) => {
  const todo = world.messages.todos.find(({ to, targetUrl }) => to === 501 && targetUrl === kind);
  // sourceUrl holds JSON text. If it is missing or empty, 'null' is parsed in its place, which
  // gives null instead of a syntax error.
  return { id: todo?.id, sourceUrl: JSON.parse(todo?.sourceUrl || 'null') };
};

const firstOf = (list: 'problems' | 'questions') => (world: World) => ({ id: world[list][0]?.id });

/**
 * Contractissigned takes an address instead of an id, so the id of the to-do is built into the
 * path.
 */
export default [
  ['InHandList'],
  ['ToDoList', { code: '102005', name: '市场活动', isRead: false }],
  ['Tododetails', todoParams('consultationToDo')],
  ['SpecialtyTodo', todoParams('specialtyTodo')],
  [
    'Contractissigned',
    world => ({ uri: `/kdvapi/contract/${todoParams('contractToDo')(world).id}` }),
  ],
  ['Notification'],
  ['NotificationList', { code: '101001', name: '订单' }],
  ['TerminalNotification', { code: '101007', name: '终端管理通知' }],
  ['ProblemFeedback'],
  ['ProblemCommunication', firstOf('problems')],
  ['AnnouncementlistNew'],
  ['Announcementlist'],
  ['Announcementdetails', { id: 43001 }],
  ['CommonProblemList'],
  ['Problemdatile', { id: 9100 }],
  ['AdvisoryList'],
  ['Advisorydetails', firstOf('questions')],
  ['ProblemCreation', { firstLevelLabel: 721, secondLevelLabel: 754 }],
] satisfies Line[];
