import { mall } from '../../api';
import type { O2OArticleItem } from '../../api/records/mall';
import {
  Actions,
  inMallSession,
  MessageCard,
  mallPage,
  momentOf,
  NavigationService,
  type NoticeKind,
  NoticeList,
  useParams,
} from '../../ComponentLibrary';
import { refuses } from '../../core/request';
import { containsText } from '../../core/utilities/texts';

const pageSize = 20;

/** The mall may have nothing to answer. */
const markAsRead = ({ id }: O2OArticleItem) =>
  mall('velmoraApiArticleRead', { extra: { articleId: id } }, { ok: answer => !refuses(answer) });

const markAllAsRead = (notices: O2OArticleItem[]) =>
  inMallSession(() => Promise.all(notices.map(markAsRead)));

function open(notice: O2OArticleItem) {
  markAsRead(notice).catch(() => {});
  NavigationService.navigate('O2OCenterNotificationDetails', { articleId: notice.id });
}

/** Notices from headquarters to the dealer's shop in the mall, of one category. */
export default function O2OCenterNotificationList() {
  const { code = '' } = useParams<NoticeKind>();

  async function load(keyword: string, pageNo: number) {
    const extra = { menuId: code, pageNo, pageSize };
    const { data = [] } = await inMallSession(() =>
      mall('velmoraApiArticleNoticePaging', { extra }),
    );
    // The mall can't search, so the notices are filtered here.
    return {
      list: data.filter(({ name }) => containsText(name, keyword)),
      more: data.length >= pageSize,
    };
  }

  return (
    <NoticeList<O2OArticleItem>
      clear={markAllAsRead}
      search={{ term: 'keyword', placeholder: '请输入通知标题' }}
      load={({ keyword = '' }, pageNo) => load(`${keyword}`, pageNo)}
      row={notice => (
        <MessageCard
          unread={`${notice.status}` === '0'}
          title={notice.name ?? ''}
          date={momentOf(notice.updatedAt)}
          org={notice.orgName}
          onPress={() => open(notice)}
        >
          <Actions
            row={notice}
            of={[
              {
                label: '查看详情',
                when: ({ url }) => url,
                run: ({ url = '' }) =>
                  NavigationService.navigate('O2OWebview', {
                    uri: mallPage(url.replace(/^\//, '')),
                    title: '',
                  }),
              },
            ]}
          />
        </MessageCard>
      )}
    />
  );
}
