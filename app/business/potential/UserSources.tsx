import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import type { CustomerSource } from '../../api/records/potentialUsers';
import { Chip, ChipRow } from '../../components/screen/form/ChipRow';
import { byKey, isSameKey } from '../../core/CommonUtils';
import { useAnswer } from '../../core/frames/useAnswer';
import { ShownError } from '../../core/ShownError';
import { askNew, type Entered } from './askNew';
import { Section } from './Section';

interface Props {
  /** The dealer whose sources are offered. */
  id?: Id;
  /** The chosen source. */
  data?: CustomerSource | null;
  isRequired?: boolean;
  /** Called without a source when the choice is removed. */
  onChange?: (source?: CustomerSource) => void;
  style?: StyleProp<ViewStyle>;
}

const asOption = ({ id, source }: CustomerSource) => ({ key: id, name: source });

/** How somebody became a customer. Dealers can add sources of their own. */
export function UserSources({ id: custInfoId = '', data, isRequired, onChange, style }: Props) {
  const {
    value: loaded = [],
    failure,
    reload,
  } = useAnswer(`of ${custInfoId}`, () =>
    ask(api.shopPotentialSource_findListnd_POST, { custInfoId }, { ok: [0] }),
  );
  const [added, setAdded] = useState<CustomerSource[]>([]);
  const allSources = [...loaded, ...added];
  // The customer's present source is offered even if it isn't in the list.
  const sources =
    data && !allSources.some(({ id }) => isSameKey(id, data.id))
      ? [data, ...allSources]
      : allSources;
  const sourceOf = (id: unknown) => byKey(sources, id, 'id');

  async function finish({ marked, text }: Entered) {
    const [key] = marked;
    if (!text && key === undefined) throw new ShownError('请选择用户来源', 'info');
    if (!text) return onChange?.(sourceOf(key));
    const fields = { custInfoId, type: 2, source: text, remark: '' };
    const id = await ask(api.shopPotentialSource_saveInfond_POST, fields, { ok: [0] });
    const source = { id, source: text };
    setAdded(list => [...list, source]);
    onChange?.(source);
  }

  function reloadAll() {
    setAdded([]);
    return reload();
  }
  const create = () => {
    const marked = data ? [data.id] : [];
    const toggle = (_: Id[], id: Id) => [id];
    const options = sources.map(asOption);
    return askNew({ title: '用户来源', options, marked, toggle, finish }, reloadAll);
  };
  return (
    <Section title="用户来源" required={isRequired} style={style}>
      <ChipRow
        label="用户来源"
        options={sources.map(asOption)}
        chosen={data?.id}
        onPick={({ key }) => onChange?.(isSameKey(key, data?.id) ? undefined : sourceOf(key))}
      >
        <Chip name="+" onPress={create} />
        {!!failure && <Chip name="重试" onPress={reload} />}
      </ChipRow>
    </Section>
  );
}
