import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import type { CustomerLabel } from '../../api/records/potentialUsers';
import { Chip, ChipRow } from '../../components/screen/form/ChipRow';
import { useAnswer } from '../../core/frames/useAnswer';
import { useOnChange } from '../../core/frames/useOnChange';
import { ShownError } from '../../core/ShownError';
import { askNew, type Entered } from './askNew';
import { Headed } from './Heading';

interface Props {
  /** The merchant whose labels they are. */
  id?: Id;
  /** Those that are chosen. */
  data?: Pick<CustomerLabel, 'id' | 'label'>[];
  isRequired?: boolean;
  isEdit?: boolean;
  /** Gets all labels, each with whether it is chosen. */
  onChange?: (labels: (CustomerLabel & { select: boolean })[]) => void;
  style?: StyleProp<ViewStyle>;
}

const most = 8;

function toggled(chosen: Id[], id: Id): Id[] {
  if (chosen.includes(id)) return chosen.filter(other => other !== id);
  if (chosen.length >= most) throw new ShownError(`最多可选${most}个标签`, 'offline');
  return [...chosen, id];
}

const asOption = ({ id, label }: CustomerLabel) => ({ key: id, name: label });

/** Says what kind of customer somebody is, in the merchant's own words. */
export function UserLabels(props: Props) {
  const { id: custInfoId = '', data = [], isRequired, isEdit, onChange, style } = props;
  const {
    value: listed,
    failure,
    reload,
  } = useAnswer(`of ${custInfoId}`, () =>
    ask(api.shopPotentialLabel_findListnd_POST, { custInfoId }, { ok: [0] }),
  );
  const [added, setAdded] = useState<CustomerLabel[]>([]);
  const [chosen, setChosen] = useState<Id[]>([]);
  // What was chosen before shows while the others are on their way.
  const labels = [...(listed ?? data), ...added];

  function give(ids: Id[], all: CustomerLabel[] = labels) {
    setChosen(ids);
    onChange?.(all.map(label => ({ ...label, select: ids.includes(label.id) })));
  }

  const preset = data.map(({ id }) => id).join();
  useOnChange([listed, preset], () => {
    const ids = preset.split(',');
    if (listed) give(labels.flatMap(({ id }) => (ids.includes(`${id}`) ? id : [])));
  });

  async function finish({ marked, text, remark }: Entered) {
    if (!text) return give(marked);
    if (marked.length >= most) throw new ShownError(`已选中${most}个，如需添加请移除`, 'offline');
    const fields = { custInfoId, type: '2', label: text, remark };
    const id = await ask(api.shopPotentialLabel_saveInfond_POST, fields, { ok: [0] });
    const label = { id, label: text, remark };
    setAdded(now => [...now, label]);
    give([...marked, id], [...labels, label]);
  }

  function renew() {
    setAdded([]);
    return reload();
  }
  const create = () => {
    const title = '新建用户标签';
    const options = labels.map(asOption);
    const described = '标签说明';
    return askNew({ title, options, marked: chosen, toggle: toggled, described, finish }, renew);
  };
  const shown = listed ? chosen : data.map(({ id }) => id);
  return (
    <Headed
      title={isEdit ? '修改用户标签' : '用户标签'}
      required={isRequired}
      hint={`(最多选择${most}个)`}
      style={style}
    >
      <ChipRow
        label="用户标签"
        options={labels.map(asOption)}
        chosen={shown}
        onPick={({ key }) => give(toggled(shown, key))}
      >
        <Chip name="+" onPress={create} />
        {!!failure && <Chip name="重试" onPress={reload} />}
      </ChipRow>
    </Headed>
  );
}
