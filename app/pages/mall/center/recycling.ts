import { type MallShopAccount, ShopMallSession } from '../../../api';
import { choose, ShownError, Toast } from '../../../ComponentLibrary';
import { whileBusy } from '../../../core/kit/whileBusy';
import { outcome } from '../../../core/outcome';

/** Options for who recycles old appliances. */
const thirdParty = { key: '2', name: '第三方回收' };
const shopItself = { key: '1', name: '门店自行回收' };

const loadRecycler = async (kdvCode: string) =>
  `${await ShopMallSession.shopTradeIn(kdvCode)}` === shopItself.key ? shopItself : thirdParty;

/** Asks who will recycle the shop's old appliances, and saves the choice. */
export async function chooseRecycling(shop?: MallShopAccount) {
  const { kdvCode } = shop ?? {};
  if (!kdvCode) throw new ShownError('未查询到门店');
  const selected = await whileBusy(loadRecycler(kdvCode)).catch(() => undefined);
  const recycler = await choose('旧电回收方式设置', [thirdParty, shopItself], { selected });
  if (!recycler) return;
  await outcome(
    () => ShopMallSession.shopRecyclingType(kdvCode, recycler.key),
    '修改结果未知，请重新进入“旧电回收方式”确认',
  );
  Toast.success('修改成功');
}
