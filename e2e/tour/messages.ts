import type { Line, World } from '../everyPage';

/** What the first dealer has to do, of this kind. */
const todo = (kind: string) => (world: World) => {
  const found = world.messages.todos.find(({ to, targetUrl }) => to === 501 && targetUrl === kind);
  return { id: found?.id, sourceUrl: JSON.parse(found?.sourceUrl || 'null') };
};

/** Something of the first dealer's that has a page of its own. */
const first = (of: 'problems' | 'questions') => (world: World) => ({ id: world[of][0]?.id });

export default [
  ['InHandList'],
  ['ToDoList', { code: '102005', name: '市场活动', isRead: false }],
  ['Tododetails', todo('consultationToDo')],
  ['SpecialtyTodo', todo('specialtyTodo')],
  ['Contractissigned', world => ({ uri: `/kdvapi/contract/${todo('contractToDo')(world).id}` })],
  ['Notification'],
  ['NotificationList', { code: '101001', name: '订单' }],
  ['TerminalNotification', { code: '101007', name: '终端管理通知' }],
  ['ProblemFeedback'],
  ['ProblemCommunication', first('problems')],
  ['AnnouncementlistNew'],
  ['Announcementlist'],
  ['Announcementdetails', { id: 43001 }],
  ['CommonProblemList'],
  ['Problemdatile', { id: 9100 }],
  ['AdvisoryList'],
  ['Advisorydetails', first('questions')],
  ['ProblemCreation', { firstLevelLabel: 721, secondLevelLabel: 754 }],
] satisfies Line[];
