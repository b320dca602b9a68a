import { MainApiClient as api, pages } from '../../api';
import type { CommonQuestion } from '../../api/records/questions';
import {
  dayOf,
  ListScreen,
  MessageCard,
  NavigationService,
  useParams,
} from '../../ComponentLibrary';

export default function CommonProblemList() {
  const { title: parentTitle = '常见问题' } = useParams<'CommonProblemList'>();
  return (
    <ListScreen<CommonQuestion>
      title={parentTitle}
      load={(_, page) => pages(api.question_commonListnd_GET, { page, beginDate: '', title: '' })}
      row={({ id, title, startTime }) => (
        <MessageCard
          title={title}
          date={dayOf(startTime)}
          onPress={() => NavigationService.navigate('Problemdatile', { parentTitle, id })}
        />
      )}
      empty="常见问题"
    />
  );
}
