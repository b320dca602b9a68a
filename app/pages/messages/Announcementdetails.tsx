import { MainApiClient as api, ask } from '../../api';
import type { Announcement } from '../../api/records/announcements';
import {
  Card,
  DetailScreen,
  dayOf,
  Gate,
  palette,
  RenderHtml,
  AtomicStyles as s,
  Text,
  useParams,
} from '../../ComponentLibrary';

export default function Announcementdetails() {
  const { id = '' } = useParams<'Announcementdetails'>();
  return (
    <Gate title="公告详情" roleOnly>
      <DetailScreen<Announcement>
        title="公告详情"
        load={() => ask(api.billboard_messageDetailnd_GET, { id, noticeCode: id })}
        reloadOn="focus"
      >
        {announcement => (
          <Card
            title={announcement.title}
            right={announcement.billBoardName}
            rightColour={palette.accent}
          >
            <Text style={[s.mb(12), s.fSize(12), s.color(palette.muted)]}>
              {announcement.organizationName} {dayOf(announcement.publishDate)}
            </Text>
            <RenderHtml html={announcement.content} />
          </Card>
        )}
      </DetailScreen>
    </Gate>
  );
}
