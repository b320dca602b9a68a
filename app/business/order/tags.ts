import type { Option } from '../../api/options';
import type { ChoiceTag } from '../../core/popups/ChoiceSheet';

const [violet, green] = ['#B992FF', '#18D1BC'];
const is = (flag: unknown, value: 0 | 1) =>
  flag !== undefined && flag !== '' && Number(flag) === value;

/** What kind of store it is; nothing for what is no store. */
export function storeTags({ isSinkShop, isExclusiveShop }: Option): ChoiceTag[] {
  const tags: [ChoiceTag, boolean][] = [
    [['下沉', violet], is(isSinkShop, 1)],
    [['专卖', green], is(isExclusiveShop, 1)],
    [['门店', green], is(isSinkShop, 0) && is(isExclusiveShop, 0)],
  ];
  return tags.flatMap(([tag, shown]) => (shown ? [tag] : []));
}

/** Why an address can't be chosen whose region is no more. */
export const outdated = ({ regionStatus }: Option) =>
  regionStatus === 'D' ? '由于行政区划调整，请您及时更新您的收货地址信息。' : undefined;

export const addressTags = (address: Option): ChoiceTag[] => [
  ...storeTags(address),
  address.defaultType === 'SHOP' ? ['门店', green] : ['仓库', violet],
];
