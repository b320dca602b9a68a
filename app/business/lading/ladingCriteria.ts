import { choice, text } from '../../components/screen/list/criteria';

/** Filters by power of attorney. `statusTerm` is the name of the back end's term for its status. */
export const ladingCriteria = (statusTerm: string) => [
  choice('委托书状态', statusTerm, [
    { key: '1', name: '未签' },
    { key: '0', name: '已签' },
  ]),
  text('委托书编号', 'link'),
];
