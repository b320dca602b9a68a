import type { MaterialTask } from '../../../api/records/materials';
import { Card, type Fact, Facts, NavigationService, palette } from '../../../ComponentLibrary';
import { isOne } from '../../../core/CommonUtils';
import type { RouteName } from '../../../core/NavigationService';

interface Props {
  task: MaterialTask;
  /** What its code is called. */
  code: string;
  /** How the state reads once it is handed in, and before. */
  states: [done: string, waiting: string];
  facts: Fact[];
  /** The page on which it is done. */
  route: RouteName;
}

/** A task in its list; a tap leads to it. */
export function TaskCard({ task, code, states: [done, waiting], facts, route }: Props) {
  const isDone = isOne(task.status);
  return (
    <Card
      title={`${code}${task.code}`}
      right={isDone ? done : waiting}
      rightColour={isDone ? palette.accent : undefined}
      onPress={() =>
        NavigationService.navigate(route, { sourceId: task.id, type: isDone ? 'hidden' : 'view' })
      }
    >
      <Facts small rows={facts} />
    </Card>
  );
}
