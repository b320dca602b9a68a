import { MainApiClient as api, pages } from '../../api';
import type { ToDo } from '../../api/records/messages';
import { Actions, Gate, ListScreen, MessageCard, useParams } from '../../ComponentLibrary';
import { isOpenMessage } from './message';
import { todoActions } from './todos/kinds';

/** The to-dos of one category: open ones, or those that are done. */
export default function ToDoList() {
  const { code = '', name = '', isRead = false } = useParams<'ToDoList'>();
  return (
    <Gate title={name} roleOnly>
      <ListScreen<ToDo>
        title={name}
        load={(_, pageNo) =>
          pages(api.priceMessage_delegateListnd_POST, {
            typeValue: code,
            status: isRead ? 1 : 0,
            pageNo,
            pageSize: 10,
          })
        }
        row={todo => (
          <MessageCard
            unread={isOpenMessage(todo)}
            title={todo.title}
            date={todo.createDateStr}
            org={todo.orgName}
            text={todo.content}
          >
            <Actions of={todoActions(todo, isRead)} row={todo} />
          </MessageCard>
        )}
        reloadOn="focus"
        empty="暂无数据"
        emptyText={`暂无${name}哦~`}
      />
    </Gate>
  );
}
