import { View } from 'react-native';
import { ChipRow, Facts, money } from '../../../ComponentLibrary';
import { type AgentActivity, costCategories, costTotals } from './record';

const tabs = [{ key: 'shares', name: '物料组分摊' }, ...costCategories] as const;

interface Props {
  activity: AgentActivity;
  /** Adds actual quantities and amounts. */
  showsActual?: boolean;
  onOpen: (open: AgentActivity['open']) => unknown;
}

/** Tabs for the cost categories, with the totals of the open one. */
export function CostTabs({ activity, showsActual, onOpen }: Props) {
  const { open } = activity;
  const options = tabs.map(({ key, name }) => {
    const { length } = activity[key];
    return { key, name: length ? `${name} ${length}` : name };
  });
  const totals = open !== 'shares' && costTotals(activity[open]);
  const half = true;
  return (
    <View style={{ gap: 8 }}>
      <ChipRow label="活动投入" options={options} chosen={open} onPick={({ key }) => onOpen(key)} />
      {totals && (
        <Facts
          small
          rows={[
            ['计划数量：', totals.num, { half }],
            ['计划金额：', `￥${money(totals.amount)}`, { half }],
            ['实际数量：', totals.realNum, { half, when: showsActual }],
            ['实际金额：', `￥${money(totals.realAmount)}`, { half, when: showsActual }],
          ]}
        />
      )}
    </View>
  );
}
