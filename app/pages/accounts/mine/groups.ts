import type { ServerMenuItem } from '../../../core/store';

export interface MenuGroup {
  name: string;
  entries: ServerMenuItem[];
}

const holds = ({ sourceName }: ServerMenuItem, ...words: string[]) =>
  words.some(word => sourceName?.includes(word));

/** What of the dealer's menu stands on their own page: all that no other tab shows. */
export const menuGroups = (sections: ServerMenuItem[]): MenuGroup[] =>
  sections
    .filter(section => !holds(section, '首页') && section.sourceName !== '采购')
    .filter(({ isShow }) => String(isShow) === '0')
    .map(({ sourceName, subMenuList }) => ({
      name: sourceName ?? '',
      entries: subMenuList?.filter(entry => !holds(entry, '搜索框', '购物车')) ?? [],
    }))
    .filter(({ entries }) => entries.length > 0);
