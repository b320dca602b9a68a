import { HostConfig } from '../../core/HostConfig';

const fileNames: Record<string, string> = {
  电视: 'ds',
  冰箱: 'bx',
  冷柜: 'lg',
  空调: 'kt',
  洗衣机: 'xyj',
  厨卫: 'cw',
};

/** The picture of a category. It's highlighted for sold products, and for parts of a set. */
export const categoryIcon = (category = '', isHighlighted?: unknown) =>
  `${HostConfig.kdvhost}/assets/images/potential/${fileNames[category] ?? ''}${isHighlighted ? 1 : 2}.png`;
