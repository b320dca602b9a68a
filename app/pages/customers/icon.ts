import { HostConfig } from '../../core/HostConfig';

const stems: Record<string, string> = {
  电视: 'ds',
  冰箱: 'bx',
  冷柜: 'lg',
  空调: 'kt',
  洗衣机: 'xyj',
  厨卫: 'cw',
};

/** The picture of a kind of products: lit for what was sold, or belongs to a set. */
export const categoryIcon = (category = '', lit?: unknown) =>
  `${HostConfig.kdvhost}/assets/images/potential/${stems[category] ?? ''}${lit ? 1 : 2}.png`;
