import { MainApiClient as api, ask } from '../../api';
import type { NotificationSubGroup } from '../../api/records/messages';
import { Gate, GroupRow, ListScreen, NavigationService, useParams } from '../../ComponentLibrary';
import { groupParams } from '../../core/pushTarget';

/** The notices of terminal management, grouped by title. */
export default function TerminalNotification() {
  const { code = '', isRead, name = '' } = useParams<'TerminalNotification'>();
  async function loadGroups() {
    const answer = await ask(api.priceMessage_titleListnd_GET, {
      groupId: code,
    });
    const list = (answer ?? []).filter(({ unreadQty }) => isRead || Number(unreadQty ?? 1));
    return { list, total: list.length };
  }
  return (
    <Gate title="终端管理通知">
      <ListScreen<NotificationSubGroup>
        title="终端管理通知"
        load={loadGroups}
        keyOf={group => group.name}
        row={({ name: title, type, pic, unreadQty }) => (
          <GroupRow
            group={{ code: title, name: title, icon: pic, count: isRead ? 0 : Number(unreadQty) }}
            onPress={() =>
              NavigationService.navigate('NotificationList', {
                ...groupParams(code, name, title, type),
                isRead,
              })
            }
          />
        )}
        reloadOn="focus"
        empty="暂无数据"
        emptyText="暂无终端管理通知哦~"
      />
    </Gate>
  );
}
