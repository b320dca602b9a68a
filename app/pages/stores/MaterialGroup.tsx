import { useState } from 'react';
import {
  Button,
  Card,
  ChipRow,
  Page,
  palette,
  AtomicStyles as s,
  Text,
  useLeave,
  useParams,
} from '../../ComponentLibrary';
import { byKey } from '../../core/CommonUtils';
import { optionOf, type StoreGroup } from './materialGroups';

export interface Params {
  category: StoreGroup[];
  selectedItem: StoreGroup;
  callback: (group: StoreGroup) => void;
}

/** Picker for one of a store's material groups. */
export default function MaterialGroup() {
  const { category: groups = [], selectedItem: initialGroup, callback } = useParams<Params>();
  const leave = useLeave();
  const [code, setCode] = useState(initialGroup?.code);
  const group = byKey(groups, code, 'code') ?? groups[0];

  function confirm() {
    if (group) callback?.(group);
    leave();
  }
  return (
    <Page
      title="选择物料组"
      right={
        <Button onPress={confirm} style={[s.plr(12), s.ujc]}>
          <Text style={[s.fSize(15), s.color(palette.accent)]}>确定</Text>
        </Button>
      }
    >
      <Card title="当前选择">
        <Text style={[s.fSize(14), s.color(palette.body)]}>{group?.title}</Text>
      </Card>
      <Card title="物料组">
        <ChipRow
          label="物料组"
          options={groups.map(optionOf)}
          chosen={group?.code}
          onPick={({ key }) => setCode(`${key}`)}
        />
      </Card>
    </Page>
  );
}
