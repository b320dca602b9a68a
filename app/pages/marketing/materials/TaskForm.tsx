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
import { type OpenedTask, openTask, type TaskLine } from './task';

interface Props<Kind extends MaterialTask> {
  title: string;
  load: (id: Id) => Promise<Kind[]>;
  /** The field of stored lines that contains their quantity. */
  quantityField: 'submitQuantity' | 'receiveQuantity';
  name: (task: OpenedTask<Kind>) => string | undefined;
  facts: (task: OpenedTask<Kind>) => Fact[];
  fields: (task: { isReadOnly: boolean }) => Field<TaskLine>[];
  /** "0" saves a draft, "1" submits it. */
  send: (task: OpenedTask<Kind>, status: '0' | '1') => Promise<unknown>;
  lookAt: { name: string; route: RouteName };
  /** Question before submitting. Drafts are saved without it. */
  confirm?: (task: OpenedTask<Kind>) => string | false;
}

/** Form for a store's material task. Drafts can be saved repeatedly, but it's submitted only once. */
export function TaskForm<Kind extends MaterialTask>(props: Props<Kind>) {
  const { title, load, quantityField, name, facts, fields, send, lookAt, confirm } = props;
  const { sourceId = '', type } = useParams<{ sourceId: Id; type: 'view' | 'hidden' }>();
  return (
    <FormScreen<OpenedTask<Kind>>
      title={title}
      load={async () => openTask(mustExist((await load(sourceId))[0]), type, quantityField)}
      locked={({ isReadOnly }) => isReadOnly}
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
          reads: ['isReadOnly'],
        },
      ]}
      secondButton={{ label: '暂存', send: task => send(task, '0'), done: '暂存成功' }}
      confirm={confirm}
      send={task => send(task, '1')}
      done="提交成功"
      lookAt={lookAt}
    />
  );
}
