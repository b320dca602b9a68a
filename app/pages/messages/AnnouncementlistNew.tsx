import { useState } from 'react';
import { MainApiClient as api, ask, pageOf } from '../../api';
import type { SortedAnnouncement } from '../../api/records/announcements';
import {
  Actions,
  joined,
  ListScreen,
  MessageCard,
  momentOf,
  NavigationService,
} from '../../ComponentLibrary';

interface Announcement extends SortedAnnouncement {
  /** Depends on the tab in which the announcement is listed. */
  unread?: boolean;
}

const detailAction = {
  label: '查看详情',
  run: ({ id }: Announcement) => NavigationService.navigate('Announcementdetails', { id }),
};

/** The maker's announcements, in tabs for unread and read ones. */
export default function AnnouncementlistNew() {
  const [unreadCount, setUnreadCount] = useState(0);
  return (
    <ListScreen<Announcement>
      title="公告"
      tabs={{
        term: 'status',
        options: [
          { key: 0, name: '未读', count: unreadCount },
          { key: 1, name: '已读' },
        ],
      }}
      search={{ term: 'noticeText', placeholder: '请输入关键字' }}
      load={async (terms, pageNo) => {
        const answer = await ask(api.billboard_loginMessagenoticeListforplatehtm_GET, {
          noticeText: '',
          pageNo,
          pageSize: 10,
          ...terms,
        });
        const page = pageOf<SortedAnnouncement>(answer);
        const isUnread = !terms.status;
        return {
          ...page,
          list: page.list.map(announcement => ({ ...announcement, unread: isUnread })),
          answer: isUnread ? answer.datasCount : 0,
        };
      }}
      onFresh={({ answer }) => setUnreadCount(Number(answer ?? 0))}
      row={announcement => (
        <MessageCard
          unread={announcement.unread}
          title={announcement.title}
          date={momentOf(announcement.createDate)}
          text={joined(' | ', announcement.organizationName, announcement.classifyName)}
        >
          <Actions of={[detailAction]} row={announcement} />
        </MessageCard>
      )}
      reloadOn="focus"
      empty="空白页公告"
    />
  );
}
