import { mall } from '../../api';
import type { O2OArticleItem } from '../../api/records/mall';
import {
  Actions,
  MessageCard,
  mallPage,
  momentOf,
  NavigationService,
  type NoticeKind,
  NoticeList,
  useParams,
} from '../../ComponentLibrary';
import { holds } from '../../core/utilities/texts';

const pageSize = 20;

const read = ({ id }: O2OArticleItem) =>
  mall('velmoraApiArticleRead', { extra: { articleId: id } });

const clear = (notices: O2OArticleItem[]) => Promise.all(notices.map(read));

function open(notice: O2OArticleItem) {
  read(notice).catch(() => {});
  NavigationService.navigate('O2OCenterNotificationDetails', { articleId: notice.id });
}

/** What headquarters tells the dealer's shop in the mall: one kind of notices. */
export default function O2OCenterNotificationList() {
  const { code = '' } = useParams<NoticeKind>();

  async function load(keyword: string, pageNo: number) {
    const extra = { menuId: code, pageNo, pageSize };
    const { data = [] } = await mall('velmoraApiArticleNoticePaging', {
      extra,
    });
    // The mall can't search: the phone leaves out what doesn't fit.
    return { list: data.filter(({ name }) => holds(name, keyword)), more: data.length >= pageSize };
  }

  return (
    <NoticeList<O2OArticleItem>
      clear={clear}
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
