import { mall } from '../../api';
import {
  GroupCentre,
  ifNotRefused,
  inMallSession,
  type MessageGroup,
  momentOf,
  NavigationService,
} from '../../ComponentLibrary';
import { containsText } from '../../core/utilities/texts';

const icons: Record<string, string> = {
  操作指导教程: 'menu_notice_guide',
  操作指导视频教程: 'menu_notice_guide',
  活动通知: 'menu_notice_activity',
  O2O公告: 'menu_notice_announcement',
  结算通知: 'menu_notice_settlement',
  常见问题: 'menu_notice_question',
};

/** The mall's menu with notices from headquarters. */
const extra = { menuId: 135 };

async function loadGroups(isRead: boolean, keyword: string | null) {
  const { data = [] } = await inMallSession(() =>
    mall('velmoraApiArticleNoticeChildren', { extra }),
  );
  const unread = await ifNotRefused(mall('velmoraApiArticleCountUnread', { extra }));
  const matches = data
    .filter(
      ({ name, noRead }) => containsText(name, keyword ?? '') && Number(noRead) > 0 !== isRead,
    )
    .sort((first, second) => Number(first.typeId) - Number(second.typeId));
  return {
    list: matches.map(({ id, name, noRead, updatedAt, content }) => ({
      code: id,
      name,
      icon: icons[name],
      text: content,
      date: momentOf(updatedAt),
      count: Number(noRead) || 0,
    })),
    waiting: unread && Math.max(0, Number(unread.data) || 0),
  };
}

const open = ({ code, name }: MessageGroup, isRead: boolean) =>
  NavigationService.navigate('O2OCenterNotificationList', { isRead, code, name });

/** Notices from headquarters to the dealer's shop in the mall, by category. */
export default () => (
  <GroupCentre
    title="总部通知"
    tabs={['未读', '已读']}
    placeholder="请输入标题"
    empty={['暂无数据', '暂无通知哦~']}
    load={loadGroups}
    open={open}
  />
);
