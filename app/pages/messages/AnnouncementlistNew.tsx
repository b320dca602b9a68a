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
  /** As the tab says that it stands in. */
  unread?: boolean;
}

const look = {
  label: '查看详情',
  run: ({ id }: Announcement) => NavigationService.navigate('Announcementdetails', { id }),
};

/** What the maker announces: what is new, and what was read. */
export default function AnnouncementlistNew() {
  const [unread, setUnread] = useState(0);
  return (
    <ListScreen<Announcement>
      title="公告"
      tabs={{
        term: 'status',
        options: [
          { key: 0, name: '未读', count: unread },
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
        const unread = !terms.status;
        return {
          ...page,
          list: page.list.map(announcement => ({ ...announcement, unread })),
          answer: unread ? answer.datasCount : 0,
        };
      }}
      onFresh={({ answer }) => setUnread(Number(answer ?? 0))}
      row={announcement => (
        <MessageCard
          unread={announcement.unread}
          title={announcement.title}
          date={momentOf(announcement.createDate)}
          text={joined(' | ', announcement.organizationName, announcement.classifyName)}
        >
          <Actions of={[look]} row={announcement} />
        </MessageCard>
      )}
      reloadOn="focus"
      empty="空白页公告"
    />
  );
}
