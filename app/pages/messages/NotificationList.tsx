import { useRef } from 'react';
import { MainApiClient as api, ask, pages } from '../../api';
import type { Notice } from '../../api/records/messages';
import { type NoticeKind, NoticeList, useParams } from '../../ComponentLibrary';
import { NoticeCard } from './notices/NoticeCard';

const markAsRead = (notices: Notice[]) =>
  ask(api.priceMessage_batchReadnd_POST, {
    priceMessageIds: notices.map(({ id }) => id),
    type: '',
  });

/** The notices of one category. */
export default function NotificationList() {
  const { code = '', title = '', isRead, type } = useParams<NoticeKind>();
  const callerNumber = useRef<string>(undefined);
  return (
    <NoticeList<Notice>
      clear={markAsRead}
      search={{ term: 'content', placeholder: '请输入通知标题/内容' }}
      load={(terms, pageNo) =>
        pages(api.priceMessage_listnd_POST, {
          fwOrgId: '',
          beginDate: '',
          endDate: '',
          content: '',
          ...terms,
          pageNo,
          title,
          type: code,
          status: isRead ? 1 : 0,
        })
      }
      row={(notice, _, change) => (
        <NoticeCard notice={notice} change={change} toFollow={!!type} callerNumber={callerNumber} />
      )}
    />
  );
}
