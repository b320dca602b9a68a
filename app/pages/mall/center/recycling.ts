import { type MallShopAccount, ShopMallSession } from '../../../api';
import { choose, Refused, Toast } from '../../../ComponentLibrary';

/** Who gets rid of the appliances that customers hand in. */
const others = { key: '2', name: '第三方回收' };
const itself = { key: '1', name: '门店自行回收' };

async function wayOf(kdvCode: string) {
  const { code, data } = await ShopMallSession.shopTradeIn(kdvCode);
  if (Number(code) !== 0) return undefined;
  return `${data?.recyclingType}` === itself.key ? itself : others;
}

/** Asks who is to do it from now on. */
export async function chooseRecycling(shop?: MallShopAccount) {
  if (!shop?.kdvCode) throw new Refused('未查询到门店');
  const selected = await wayOf(shop.kdvCode).catch(() => undefined);
  const way = await choose('旧电回收方式设置', [others, itself], { selected });
  if (!way) return;
  const { code, message } = await ShopMallSession.shopRecyclingType(shop.kdvCode, way.key);
  if (Number(code) !== 0) throw new Refused(message || '修改失败');
  Toast.success('修改成功');
}
