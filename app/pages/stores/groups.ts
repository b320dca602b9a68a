import type { Option } from '../../api';
import { ask, StoreInspectionClient as terminal } from '../../api';
import { ifNotRefused } from '../../ComponentLibrary';

/** One of the maker's families in a store; "all" stands for them together. */
export interface StoreFamily {
  title: string;
  code: string;
}

export const allFamilies: StoreFamily = { title: '全部', code: 'all' };

/** As requests want it. */
export const codeOf = ({ code }: StoreFamily) => (code === allFamilies.code ? '' : code);

/** As chips and choices show it. */
export const optionOf = ({ title, code }: StoreFamily): Option => ({ key: code, name: title });

/** Nothing where they were refused: what is told of all of them stands without the list. */
export async function familiesOf(storeCode: string): Promise<StoreFamily[] | undefined> {
  const found = ask(terminal.app_base_queryAllMatkldo_POST, { storeCode }).then(
    (list = []) => list,
  );
  return (await ifNotRefused(found))?.map(one => ({
    title: one.materialName,
    code: one.materialCode,
  }));
}
