import type { MaterialDelivery } from '../../api/records/materials';
import { choice, ListScreen } from '../../ComponentLibrary';
import { loadDeliveries } from './materials/delivery';
import { TaskCard } from './materials/TaskCard';

/** Deliveries of display material to the dealer's stores. */
export default function TakeGoodList() {
  return (
    <ListScreen<MaterialDelivery>
      title="终包收货"
      terms={{ status: '', supplierName: '' }}
      bar={[
        choice('收货状态', 'status', [
          { key: 1, name: '已收货' },
          { key: 0, name: '待收货' },
        ]),
      ]}
      load={(terms, page) => loadDeliveries({ ...terms, page, rows: 10 })}
      row={delivery => (
        <TaskCard
          task={delivery}
          codeLabel="发货单编码："
          statusTexts={['已收货', '待收货']}
          facts={[
            ['采购组织：', delivery.purchaseOrg?.name],
            ['发货日期：', delivery.deliveryDate],
          ]}
          route="TakeGoodDetail"
        />
      )}
      reloadOn="focus"
      empty="空白页消息中心"
    />
  );
}
