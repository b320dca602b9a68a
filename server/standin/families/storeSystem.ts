import { type Ask, type Fields, inspection, refuse } from '../kit';
import type { Store } from '../world/stores';

const storeOf = ({ world, fields }: Pick<Ask, 'world' | 'fields'>) =>
  world.stores.find(({ kdvCode }) => kdvCode === fields.storeCode) ?? refuse('门店不存在');

/** The terminal system's way to say yes. */
const given = (returnData: unknown): Fields => ({ success: true, returnCode: 100, returnData });

/** Who works there; one store keeps the maker waiting for that. */
const staffOf = ({ id }: Store) =>
  id % 10 === 3
    ? []
    : [
        { positionName: '店长', name: '周玲', tel: `1380532${`${id}`.slice(-4)}` },
        { positionName: '导购员', name: '高磊', tel: `1390532${`${id}`.slice(-4)}` },
      ];

/** What the terminal system knows of a store. */
export const storeSystemFamily = inspection({
  'GET /app/nearStores/getPwxSessionId.do': ({ account }) => given(`session-of-${account.account}`),
  'GET /app/nearStores/getStoryPersons.do': ask => given(staffOf(storeOf(ask))),
});
