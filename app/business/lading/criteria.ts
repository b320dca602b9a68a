import { choice, text } from '../../components/screen/list/criteria';

/** By the powers of attorney for picking up a document's goods; `state` is the back end's term. */
export const ladingCriteria = (state: string) => [
  choice('委托书状态', state, [
    { key: '1', name: '未签' },
    { key: '0', name: '已签' },
  ]),
  text('委托书编号', 'link'),
];
