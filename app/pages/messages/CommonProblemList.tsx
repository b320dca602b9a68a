import { MainApiClient as api, pages } from '../../api';
import type { Id } from '../../api/records/common';
import {
  dayOf,
  ListScreen,
  MessageCard,
  NavigationService,
  useParams,
} from '../../ComponentLibrary';

interface Question {
  id: Id;
  title: string;
  startTime: string;
}

/** What dealers often ask, each with the maker's answer. */
export default function CommonProblemList() {
  const { title: parentTitle = '常见问题' } = useParams<'CommonProblemList'>();
  return (
    <ListScreen<Question>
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
