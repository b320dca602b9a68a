import { MainApiClient as api, ask } from '../../api';
import { Gate, GroupCentre, NavigationService } from '../../ComponentLibrary';

async function loadGroups(isDone: boolean, searchKeyWords: string | null) {
  const answer = await ask(api.priceMessage_backlog_pageNewnd_POST, {
    pageNo: 1,
    pageSize: 100,
    status: isDone ? 1 : 0,
    orderBy: 'desc',
    searchKeyWords,
  });
  return {
    list: (answer ?? []).map(group => ({
      code: group.backlogType,
      name: group.typeName,
      icon: group.iconUrl,
      date: group.backlogDto?.createDateStr,
      text: group.backlogDto?.content,
      count: group.backlogAmount,
    })),
  };
}

/** The dealer's to-dos, by category. */
export default function InHandList() {
  return (
    <Gate title="待办">
      <GroupCentre
        title="待办"
        tabs={['待处理', '已处理']}
        empty={['暂无数据', '暂无待办哦~']}
        load={loadGroups}
        open={({ code, name }, isRead) =>
          NavigationService.navigate('ToDoList', { isRead, code, name })
        }
      />
    </Gate>
  );
}
