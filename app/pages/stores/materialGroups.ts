import type { Option } from '../../api';
import { ask, StoreInspectionClient as terminalApi } from '../../api';
import { ifNotRefused } from '../../ComponentLibrary';

/** A material group that a store sells, or all groups, with the code "all". */
export interface StoreGroup {
  title: string;
  code: string;
}

export const allGroups: StoreGroup = { title: '全部', code: 'all' };

/** The code for requests, in which an empty code stands for all groups. */
export const codeOf = ({ code }: StoreGroup) => (code === allGroups.code ? '' : code);

export const optionOf = ({ title, code }: StoreGroup): Option => ({ key: code, name: title });

/** Undefined if the back end refuses, because data about all groups can be shown without the list. */
export async function loadGroups(storeCode: string): Promise<StoreGroup[] | undefined> {
  const groups = ask(terminalApi.app_base_queryAllMatkldo_POST, { storeCode }).then(
    (list = []) => list,
  );
  return (await ifNotRefused(groups))?.map(group => ({
    title: group.materialName,
    code: group.materialCode,
  }));
}
