import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import type { CustomerLabel } from '../../api/records/potentialUsers';
import { Chip, ChipRow } from '../../components/screen/form/ChipRow';
import { byKey } from '../../core/CommonUtils';
import { useAnswer } from '../../core/frames/useAnswer';
import { useOnChange } from '../../core/frames/useOnChange';
import { ShownError } from '../../core/ShownError';
import { askNew, type Entered } from './askNew';
import { Section } from './Section';

interface Props {
  /** The dealer whose labels are offered. */
  id?: Id;
  /** The chosen labels. */
  data?: Pick<CustomerLabel, 'id' | 'label'>[];
  isRequired?: boolean;
  isEdit?: boolean;
  /** Called with all labels. `select` marks the chosen ones. */
  onChange?: (labels: (CustomerLabel & { select: boolean })[]) => void;
  style?: StyleProp<ViewStyle>;
}

const maxLabels = 8;

function toggle(chosenIds: Id[], id: Id): Id[] {
  if (chosenIds.includes(id)) return chosenIds.filter(other => other !== id);
  if (chosenIds.length >= maxLabels) throw new ShownError(`最多可选${maxLabels}个标签`, 'offline');
  return [...chosenIds, id];
}

const asOption = ({ id, label }: CustomerLabel) => ({ key: id, name: label });

/** The labels of a customer. Dealers can add labels of their own. */
export function UserLabels(props: Props) {
  const { id: custInfoId = '', data = [], isRequired, isEdit, onChange, style } = props;
  const {
    value: loaded,
    failure,
    reload,
  } = useAnswer(`of ${custInfoId}`, () =>
    ask(api.shopPotentialLabel_findListnd_POST, { custInfoId }, { ok: [0] }),
  );
  const [added, setAdded] = useState<CustomerLabel[]>([]);
  const [chosen, setChosen] = useState<Id[]>([]);
  // The chosen labels are shown until all are loaded.
  const isNew = ({ id }: CustomerLabel) => !byKey(loaded, id, 'id');
  const labels = loaded ? [...loaded, ...added.filter(isNew)] : data;

  function select(ids: Id[], allLabels: CustomerLabel[] = labels) {
    setChosen(ids);
    onChange?.(allLabels.map(label => ({ ...label, select: ids.includes(label.id) })));
  }

  const preset = data.map(({ id }) => id).join();
  useOnChange([loaded, preset], () => {
    const ids = preset.split(',');
    if (loaded) select(labels.flatMap(({ id }) => (ids.includes(`${id}`) ? id : [])));
  });

  async function finish({ marked, text, remark }: Entered) {
    if (!text) return select(marked);
    if (marked.length >= maxLabels)
      throw new ShownError(`已选中${maxLabels}个，如需添加请移除`, 'offline');
    const fields = { custInfoId, type: '2', label: text, remark };
    const id = await ask(api.shopPotentialLabel_saveInfond_POST, fields, { ok: [0] });
    const label = { id, label: text, remark };
    setAdded(list => [...list, label]);
    select([...marked, id], [...labels, label]);
  }

  function reloadAll() {
    setAdded([]);
    return reload();
  }
  const create = () => {
    const title = '新建用户标签';
    const options = labels.map(asOption);
    const descriptionLabel = '标签说明';
    return askNew(
      { title, options, marked: chosenIds, toggle, descriptionLabel, finish },
      reloadAll,
    );
  };
  const chosenIds = loaded ? chosen : data.map(({ id }) => id);
  return (
    <Section
      title={isEdit ? '修改用户标签' : '用户标签'}
      required={isRequired}
      hint={`(最多选择${maxLabels}个)`}
      style={style}
    >
      <ChipRow
        label="用户标签"
        options={labels.map(asOption)}
        chosen={chosenIds}
        onPick={({ key }) => select(toggle(chosenIds, key))}
      >
        <Chip name="+" onPress={create} />
        {!!failure && <Chip name="重试" onPress={reloadAll} />}
      </ChipRow>
    </Section>
  );
}
