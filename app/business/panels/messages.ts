import { MainApiClient as api, ask } from '../../api';
import type { FrontAnnouncement } from '../../api/records/announcements';
import type { Notice, ToDo } from '../../api/records/messages';
import { dayOf } from '../../components/dayOf';
import type { RouteName, Target } from '../../core/NavigationService';
import { groupParams } from '../../core/pushTarget';

export interface PanelMessage extends Target {
  title: string;
  day: string;
}

type Row = Partial<FrontAnnouncement & ToDo & Notice>;

const toMessage = (
  row: Row,
  date: string | undefined,
  route: RouteName,
  params: object,
): PanelMessage => ({
  title: row.title ?? '',
  day: dayOf(date),
  route,
  params: { ...params },
});

interface Kind {
  name: string;
  listPage: RouteName;
  load: () => Promise<Row[] | undefined>;
  read: (row: Row) => PanelMessage;
}

const announcements: Kind = {
  name: '公告',
  listPage: 'AnnouncementlistNew',
  load: () => ask(api.menu_noticend_GET, { orgId: '', noticeType: '', visibleType: '' }),
  read: (row: Row) =>
    toMessage(row, row.createdDate || row.createdate, 'Announcementdetails', { id: row.id }),
};

const todos: Kind = {
  name: '待办',
  listPage: 'InHandList',
  load: () => ask(api.priceMessage_delegateListnd_POST, { pageNo: 1, status: 0 }),
  read: (row: Row) =>
    toMessage(row, row.createDateStr || row.createdDate, 'ToDoList', {
      isRead: false,
      code: row.groupId,
      name: row.groupName,
    }),
};

const notices: Kind = {
  name: '通知',
  listPage: 'Notification',
  load: () => ask(api.priceMessage_listnd_POST, { fwOrgId: '', type: '', pageNo: 1, status: 0 }),
  read: (row: Row) =>
    toMessage(
      row,
      row.createdDate,
      'NotificationList',
      groupParams(row.groupId, row.groupName, row.title2, row.type2),
    ),
};

/** In the order in which they are shown. */
export const messageKinds: [Kind, ...Kind[]] = [announcements, todos, notices];

const perPage = 3;

export const pagesOf = <T>(rows: T[]): T[][] =>
  Array.from({ length: Math.ceil(rows.length / perPage) }, (_, page) =>
    rows.slice(page * perPage, (page + 1) * perPage),
  );

/** Loads the messages of all kinds, three per page. If one kind fails, all do. */
export const loadMessages = () =>
  Promise.all(
    messageKinds.map(async ({ load, read }) => {
      const rows = await load();
      if (!rows) throw new Error('系统异常');
      return pagesOf(rows.map(read));
    }),
  );
