import type { MaterialTask } from '../../../api/records/materials';
import { Card, type Fact, Facts, NavigationService, palette } from '../../../ComponentLibrary';
import { isOne } from '../../../core/CommonUtils';
import type { RouteName } from '../../../core/NavigationService';

interface Props {
  task: MaterialTask;
  codeLabel: string;
  /** The status after and before submission. */
  statusTexts: [done: string, waiting: string];
  facts: Fact[];
  /** The page that opens the task. */
  route: RouteName;
}

export function TaskCard({
  task,
  codeLabel,
  statusTexts: [doneText, waitingText],
  facts,
  route,
}: Props) {
  const isDone = isOne(task.status);
  return (
    <Card
      title={`${codeLabel}${task.code}`}
      right={isDone ? doneText : waitingText}
      rightColour={isDone ? palette.accent : undefined}
      onPress={() =>
        NavigationService.navigate(route, { sourceId: task.id, type: isDone ? 'hidden' : 'view' })
      }
    >
      <Facts small rows={facts} />
    </Card>
  );
}
