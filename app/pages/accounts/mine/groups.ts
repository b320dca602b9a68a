import type { ServerMenuItem } from '../../../core/store';

export interface MenuGroup {
  name: string;
  entries: ServerMenuItem[];
}

const nameContains = ({ sourceName }: ServerMenuItem, ...words: string[]) =>
  words.some(word => sourceName?.includes(word));

/** The menu entries that no other tab shows. */
export const menuGroups = (sections: ServerMenuItem[]): MenuGroup[] =>
  sections
    .filter(section => !nameContains(section, '首页') && section.sourceName !== '采购')
    .filter(({ isShow }) => String(isShow) === '0')
    .map(({ sourceName, subMenuList }) => ({
      name: sourceName ?? '',
      entries: subMenuList?.filter(entry => !nameContains(entry, '搜索框', '购物车')) ?? [],
    }))
    .filter(({ entries }) => entries.length > 0);
