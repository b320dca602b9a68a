import { MainApiClient as api, ask } from '../../api';
import { Gate, GroupCentre, type MessageGroup, NavigationService } from '../../ComponentLibrary';

async function groups(done: boolean, searchKeyWords: string | null) {
  const found = await ask(api.priceMessage_notice_pagend_POST, {
    pageNo: '1',
    pageSize: '100',
    status: done ? '1' : '0',
    orderBy: 'desc',
    searchKeyWords,
  });
  return {
    list: (found ?? []).map(group => ({
      code: group.noticeType,
      name: group.typeName,
      icon: group.iconUrl,
      date: group.noticeDTO?.createdDate,
      text: group.noticeDTO?.content,
      count: group.noticeAmount,
    })),
  };
}

const clear = (all: MessageGroup[]) =>
  ask(api.priceMessage_batchReadnd_POST, {
    priceMessageIds: [],
    type: all.map(({ code }) => code).join(),
  });

/** Terminal management has groups of its own. */
const pageOf = ({ code }: MessageGroup) =>
  `${code}` === '101007' ? 'TerminalNotification' : 'NotificationList';

/** What the dealer is told, by kind. */
export default function Notification() {
  return (
    <Gate title="通知">
      <GroupCentre
        title="通知"
        tabs={['未读', '已读']}
        empty={['暂无数据', '暂无通知哦~']}
        load={groups}
        clear={clear}
        open={(group, isRead) =>
          NavigationService.navigate(pageOf(group), { isRead, code: group.code, name: group.name })
        }
      />
    </Gate>
  );
}
