import { useState } from 'react';
import { Card, Facts, phrase } from '../../../ComponentLibrary';
import { CostTabs } from './CostTabs';
import { GroupSales } from './GroupSales';
import type { AgentActivity } from './record';

const half = true;

/** Read-only cards with an activity's planned and actual costs. */
export function SpentCards({ activity }: { activity: AgentActivity }) {
  const [open, setOpen] = useState(activity.open);
  const { agent, start, end, shares } = activity;
  const period = { id: agent?.key ?? '', applyStartTime: start, applyEndTime: end };
  return (
    <>
      <Card title="投入明细">
        <CostTabs showsActual activity={{ ...activity, open }} onOpen={setOpen} />
      </Card>
      {open === 'shares'
        ? shares.map((line, index) => (
            <Card key={index} title={line.group?.name}>
              <GroupSales of={line} period={period} />
              <Facts rows={[['预计销售额（万元）', line.expected, { fallback: '' }]]} />
            </Card>
          ))
        : activity[open].map((line, index) => (
            <Card key={index} title={line.type}>
              <Facts
                rows={[
                  ['数量', line.num, { half }],
                  ['实际数量', line.realNum, { half }],
                  ['单价(元)', line.price, { half }],
                  ['实际单价(元)', line.realPrice, { half }],
                  ['小计：', phrase`￥${line.total}`, { half }],
                  ['实际小计：', phrase`￥${line.realTotal}`, { half }],
                  ['备注', line.note],
                ]}
              />
            </Card>
          ))}
    </>
  );
}
