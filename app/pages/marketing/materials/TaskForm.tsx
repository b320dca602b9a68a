import type { Id } from '../../../api/records/common';
import type { MaterialTask } from '../../../api/records/materials';
import {
  Card,
  type Fact,
  Facts,
  type Field,
  FormScreen,
  mustExist,
  useParams,
} from '../../../ComponentLibrary';
import type { RouteName } from '../../../core/NavigationService';
import { type OpenedTask, opened, type TaskLine } from './task';

interface Props<Kind extends MaterialTask> {
  title: string;
  load: (id: Id) => Promise<Kind[]>;
  /** Where the quantity is found that was entered before. */
  quantity: 'submitQuantity' | 'receiveQuantity';
  name: (task: OpenedTask<Kind>) => string | undefined;
  facts: (task: OpenedTask<Kind>) => Fact[];
  fields: (task: { shownOnly: boolean }) => Field<TaskLine>[];
  /** "0" keeps it for later, "1" hands it in. */
  send: (task: OpenedTask<Kind>, status: '0' | '1') => Promise<unknown>;
  lookAt: { name: string; route: RouteName };
  /** Asked before it is handed in; keeping it for later needs no question. */
  confirm?: (task: OpenedTask<Kind>) => string | false;
}

/** One task of a store, line by line: kept for later as often as need be, and handed in once. */
export function TaskForm<Kind extends MaterialTask>(props: Props<Kind>) {
  const { title, load, quantity, name, facts, fields, send, lookAt, confirm } = props;
  const { sourceId = '', type } = useParams<{ sourceId: Id; type: 'view' | 'hidden' }>();
  return (
    <FormScreen<OpenedTask<Kind>>
      title={title}
      load={async () => opened(mustExist((await load(sourceId))[0]), type, quantity)}
      locked={({ shownOnly }) => shownOnly}
      header={task => (
        <Card title={name(task)}>
          <Facts small rows={facts(task)} />
        </Card>
      )}
      fields={[
        {
          kind: 'lines',
          key: 'detailList',
          section: '物料明细信息',
          label: '物料',
          title: ({ code }: TaskLine) => code,
          fields,
          reads: ['shownOnly'],
        },
      ]}
      second={{ label: '暂存', send: task => send(task, '0'), done: '暂存成功' }}
      confirm={confirm}
      send={task => send(task, '1')}
      done="提交成功"
      lookAt={lookAt}
    />
  );
}
