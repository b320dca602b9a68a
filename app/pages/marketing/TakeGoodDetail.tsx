import { MainApiClient as api, ask } from '../../api';
import type { MaterialDelivery } from '../../api/records/materials';
import { Facts, momentOf } from '../../ComponentLibrary';
import { session } from '../../core/store';
import { loadDeliveries } from './materials/delivery';
import { TaskForm } from './materials/TaskForm';

/** Form in which a store reports how much of a delivery it has received. */
export default function TakeGoodDetail() {
  return (
    <TaskForm<MaterialDelivery>
      title="收货详情"
      load={async id => (await loadDeliveries({ id })).list}
      quantityField="receiveQuantity"
      name={({ supplier }) => supplier?.name}
      facts={({ code, deliveryDate }) => [
        ['发货单编码：', code],
        ['发货日期：', deliveryDate],
      ]}
      fields={() => [
        {
          kind: 'block',
          key: 'name',
          draw: ({ name, deliveryQuantity }) => (
            <Facts
              rows={[
                ['物料名称：', name],
                ['发货数量：', deliveryQuantity],
              ]}
            />
          ),
        },
        {
          kind: 'quantity',
          key: 'quantity',
          label: '收货数量(单位)',
          max: ({ deliveryQuantity }) => Number(deliveryQuantity) || 0,
        },
      ]}
      send={({ taskId, detailList }, status) =>
        ask(api.pms_pmsApi_omsShopDeliveryShopReceivend_POST, {
          id: taskId,
          status,
          userName: session().account?.account,
          receiveDate: momentOf(Date.now()),
          detailList: detailList.map(({ id, quantity }) => ({ id, quantity })),
        })
      }
      confirm={({ detailList }) => {
        const missing = detailList.filter(
          ({ deliveryQuantity, quantity }) => Number(deliveryQuantity) && !quantity,
        );
        return (
          missing.length > 0 &&
          `有${missing.length}种物料的收货数量为0，提交后不可修改，确定提交吗？`
        );
      }}
      lookAt={{ name: '终包收货', route: 'TakeGoodList' }}
    />
  );
}
