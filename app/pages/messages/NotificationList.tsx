import { useRef } from 'react';
import { MainApiClient as api, ask, pages } from '../../api';
import type { Id } from '../../api/records/common';
import { FollowHint, ListScreen, PushSwitch, useClearing, useParams } from '../../ComponentLibrary';
import { NoticeCard } from './notices/NoticeCard';
import type { Notice } from './notices/notice';

interface Params {
  code: Id;
  name: string;
  title: string;
  isRead: boolean;
  /** 1 or 2: about people who may buy; those of the second kind have a virtual number. */
  type: Id;
}

const clear = (notices: Notice[]) =>
  ask(api.priceMessage_batchReadnd_POST, {
    priceMessageIds: notices.map(({ id }) => id),
    type: '',
  });

/** The notices of one kind. */
export default function NotificationList() {
  const { code = '', name = '', title = '', isRead, type } = useParams<Params>();
  const caller = useRef<string>(undefined);
  return (
    <ListScreen<Notice>
      title={title || name}
      {...useClearing(isRead ? undefined : clear)}
      search={{ term: 'content', placeholder: '请输入通知标题/内容' }}
      header={
        <>
          {!!type && <FollowHint type={type} />}
          {Number(code) === 101001 && <PushSwitch />}
        </>
      }
      load={(terms, pageNo) =>
        pages(api.priceMessage_listnd_POST, {
          ...{ fwOrgId: '', beginDate: '', endDate: '', content: '' },
          ...{ ...terms, pageNo, title, type: code, status: isRead ? 1 : 0 },
        })
      }
      row={(notice, _, change) => (
        <NoticeCard notice={notice} change={change} toFollow={!!type} caller={caller} />
      )}
      reloadOn="focus"
      empty="暂无数据"
      emptyText={`暂无${title || name}哦~`}
    />
  );
}
