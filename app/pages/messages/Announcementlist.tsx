import { MainApiClient as api, pages } from '../../api';
import type { ListedAnnouncement } from '../../api/records/announcements';
import { dayOf, ListScreen, MessageCard, NavigationService } from '../../ComponentLibrary';

/** All announcements in one list. */
export default function Announcementlist() {
  return (
    <ListScreen<ListedAnnouncement>
      title="公告"
      load={(_, page) =>
        // In this answer, `pageSize` is the number of pages.
        pages(
          api.billboard_loginMessageListnd_GET,
          { page },
          { list: 'messageList', totalPage: 'pageSize' },
        )
      }
      row={({ id, billBoardName, title, organizationName, publishDate }) => (
        <MessageCard
          title={`${billBoardName ? `[${billBoardName}]` : ''}${title ?? ''}`}
          date={dayOf(publishDate)}
          text={organizationName}
          onPress={() => NavigationService.navigate('Announcementdetails', { id })}
        />
      )}
      empty="空白页公告"
    />
  );
}
