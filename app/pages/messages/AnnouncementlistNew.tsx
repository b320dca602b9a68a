import { useState } from 'react';
import { MainApiClient as api, pages } from '../../api';
import type { Id } from '../../api/records/common';
import {
  Actions,
  joined,
  ListScreen,
  MessageCard,
  momentOf,
  NavigationService,
} from '../../ComponentLibrary';
import type { PageOf } from '../../core/frames/usePages';
import type { Answer } from '../../core/request';

interface Announcement {
  id: Id;
  title: string;
  organizationName?: string;
  classifyName?: string;
  createDate: string;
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
        const page: PageOf<Announcement> = await pages(
          api.billboard_loginMessagenoticeListforplatehtm_GET,
          { noticeText: '', pageNo, pageSize: 10, ...terms },
        );
        const unread = !terms.status;
        return {
          ...page,
          list: page.list.map(announcement => ({ ...announcement, unread })),
          answer: unread ? (page.answer as Answer).datasCount : 0,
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
