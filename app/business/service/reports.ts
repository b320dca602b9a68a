import dayjs from 'dayjs';
import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import type { Target } from '../../core/NavigationService';

/** A repair that was reported in part, on the form that completes it. */
export async function repairDraft(id: Id): Promise<Target> {
  const draft = await ask(
    api.reportInstallRepair_queryRepairOrderInfond_GET,
    { reportInstallRepairId: id },
    { ok: [0] },
  );
  const { userPhone, userName, userAddress, userId, productCode, spartName, colour } = draft;
  const region = (level: string) => ({ name: draft[`${level}Name`], key: draft[`${level}Code`] });
  const bought = draft.buyDate ? dayjs(draft.buyDate).format('YYYY-MM-DD') : '';
  const product = {
    ...{ id, model: productCode, spart: spartName, colour },
    ...{ documentDate: bought, buyDateStr: bought },
    ...{ repairFlag: 1, installFlag: 0, installRepairType: 2, num: 1 },
  };
  return {
    route: 'ReportingAndRepairingAdd2',
    params: {
      ...{ type: '4', installRepairType: 2 },
      ...{ userPhone, userName, userAddress, userId },
      ...{ province: region('province'), city: region('city') },
      ...{ district: region('district'), town: region('town') },
      store: { fullName: draft.shopName, kdvCode: draft.shopKdvCode },
      buyDateStr: bought,
      productArr: [product],
    },
  };
}
