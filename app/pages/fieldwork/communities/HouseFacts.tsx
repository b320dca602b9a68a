/*
 * Shows a community's address above a table of its facts, turning a household or task count of 0
 * into undefined before `Facts` gets it. The year's text is never empty, so its row passes the raw
 * year as `when`.
 */
import type { Community } from '../../../api/records/communities';
import { dayOf, Facts, palette, AtomicStyles as s, Text } from '../../../ComponentLibrary';

const half = { half: true };

/** Facts about a community. Figures of 0 are unknown. */
export const HouseFacts = ({ house }: { house: Community }) => (
  <>
    <Text style={[s.mb(2), s.fSize(13), s.lh(18), s.color(palette.body)]}>{house.address}</Text>
    <Facts
      small
      rows={[
        ['交房时间：', dayOf(house.deliverDate), half],
        ['建筑年代：', `${house.buildYear}年`, { ...half, when: house.buildYear }],
        ['业主(户)：', house.totalRoom || undefined, half],
        ['挂牌价：', house.avgPrice && `${house.avgPrice} 元/m²`, half],
        ['拓展次数：', house.taskNum || undefined, half],
        ['装修情况：', house.fitment, half],
        ['物业公司：', house.managerCompany],
      ]}
    />
  </>
);
