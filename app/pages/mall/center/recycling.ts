import { type MallShopAccount, ShopMallSession } from '../../../api';
import { choose, ShownError, Toast } from '../../../ComponentLibrary';
import { outcome } from '../../../core/outcome';

/** Who gets rid of the appliances that customers hand in. */
const others = { key: '2', name: '第三方回收' };
const itself = { key: '1', name: '门店自行回收' };

const wayOf = async (kdvCode: string) =>
  `${await ShopMallSession.shopTradeIn(kdvCode)}` === itself.key ? itself : others;

/** Asks who is to do it from now on. */
export async function chooseRecycling(shop?: MallShopAccount) {
  const { kdvCode } = shop ?? {};
  if (!kdvCode) throw new ShownError('未查询到门店');
  const selected = await wayOf(kdvCode).catch(() => undefined);
  const way = await choose('旧电回收方式设置', [others, itself], { selected });
  if (!way) return;
  await outcome(
    () => ShopMallSession.shopRecyclingType(kdvCode, way.key),
    '修改结果未知，请重新进入“旧电回收方式”确认',
  );
  Toast.success('修改成功');
}
