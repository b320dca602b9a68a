import type { Option } from '../../api/options';
import type { ChoiceTag } from '../../core/popups/ChoiceSheet';

const [violet, green] = ['#B992FF', '#18D1BC'];
const equals = (flag: unknown, value: 0 | 1) =>
  flag !== undefined && flag !== '' && Number(flag) === value;

/** Tags for the kind of store; none if the option isn't a store. */
export function storeTags({ isSinkShop, isExclusiveShop }: Option): ChoiceTag[] {
  const tags: [ChoiceTag, boolean][] = [
    [['下沉', violet], equals(isSinkShop, 1)],
    [['专卖', green], equals(isExclusiveShop, 1)],
    [['门店', green], equals(isSinkShop, 0) && equals(isExclusiveShop, 0)],
  ];
  return tags.flatMap(([tag, shown]) => (shown ? [tag] : []));
}

/** Returns a message if an address can't be selected, because its region no longer exists. */
export const outdatedRegion = ({ regionStatus }: Option) =>
  regionStatus === 'D' ? '由于行政区划调整，请您及时更新您的收货地址信息。' : undefined;

export const addressTags = (address: Option): ChoiceTag[] => [
  ...storeTags(address),
  address.defaultType === 'SHOP' ? ['门店', green] : ['仓库', violet],
];
