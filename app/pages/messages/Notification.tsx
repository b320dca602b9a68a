import { MainApiClient as api, ask } from '../../api';
import { Gate, GroupCentre, type MessageGroup, NavigationService } from '../../ComponentLibrary';

async function loadGroups(isDone: boolean, searchKeyWords: string | null) {
  const answer = await ask(api.priceMessage_notice_pagend_POST, {
    pageNo: '1',
    pageSize: '100',
    status: isDone ? '1' : '0',
    orderBy: 'desc',
    searchKeyWords,
  });
  return {
    list: (answer ?? []).map(group => ({
      code: group.noticeType,
      name: group.typeName,
      icon: group.iconUrl,
      date: group.noticeDTO?.createdDate,
      text: group.noticeDTO?.content,
      count: group.noticeAmount,
    })),
  };
}

const markAsRead = (groups: MessageGroup[]) =>
  ask(api.priceMessage_batchReadnd_POST, {
    priceMessageIds: [],
    type: groups.map(({ code }) => code).join(),
  });

/** Notices of terminal management have a page of their own. */
const routeOf = ({ code }: MessageGroup) =>
  `${code}` === '101007' ? 'TerminalNotification' : 'NotificationList';

/** The dealer's notices, by category. */
export default function Notification() {
  return (
    <Gate title="通知">
      <GroupCentre
        title="通知"
        tabs={['未读', '已读']}
        empty={['暂无数据', '暂无通知哦~']}
        load={loadGroups}
        clear={markAsRead}
        open={(group, isRead) =>
          NavigationService.navigate(routeOf(group), { isRead, code: group.code, name: group.name })
        }
      />
    </Gate>
  );
}
