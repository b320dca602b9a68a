import { main } from '../kit';
import { raiseProblem } from '../world/problems';

const categories: Record<string, Record<string, string>> = {
  '721 价格问题': { 754: '价格投诉', 755: '政策未兑现' },
  '722 物流问题': { 760: '配送延误', 761: '货物破损', 762: '少件错件' },
  '723 系统问题': { 770: '页面打不开', 771: '数据不正确' },
};
const codeOf = (entry: string) => entry.split(' ')[0];

/** Problems that dealers raise with the maker. */
export const problemFamily = main({
  'GET /custProblem/selectCategory.nd': ({ fields }) => {
    if (!fields.parentId) {
      const data = Object.keys(categories).map(entry => ({
        code: codeOf(entry),
        name: entry.split(' ')[1],
      }));
      return { data };
    }
    const found = Object.entries(categories).find(
      ([entry]) => codeOf(entry) === `${fields.parentId}`,
    );
    return { data: Object.entries(found?.[1] ?? {}).map(([code, name]) => ({ code, name })) };
  },
  'POST /custProblem/createProblem.nd': ({ fields, account, world }) => ({
    data: raiseProblem(world, account.account, fields),
  }),
});
