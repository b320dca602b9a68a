import dayjs from 'dayjs';
import { AccountCard } from '../../business/order/AccountCard';
import { receiverFields } from '../../business/order/fields';
import { fromMaker, makerChoices, rebateField } from '../../business/order/maker';
import { goodsTotals } from '../../business/order/order';
import type { LineLook } from '../../business/order/spec';
import {
  badgesOf,
  Delivery,
  joined,
  money,
  OrderForm,
  useParams,
  volume,
} from '../../ComponentLibrary';
import { withCurrentPrices } from './offer/order';
import { siteChecks } from './site/checks';
import { InvoiceCard } from './site/invoice';
import { loadProject, loadProjectMethods, loadSiteOrder } from './site/load';
import { agreedPiecesLeft, type Params, type SiteOrder, type SiteOrderLine } from './site/order';
import { sendSiteOrder } from './site/send';
import { loadSiteStores } from './zone';

function look({ agreed, fixed }: SiteOrderLine): LineLook {
  const { baseProductInfo, batchId_name, pricingGroup, diffentPrice } = agreed;
  const { id, zzprdmodel, productLabel, z_brand, z_color, loadVolume } = baseProductInfo;
  return {
    picture: { productId: id, model: zzprdmodel },
    badges: [Number(agreed.freeDelivery) === 1 && '免运费', ...badgesOf(productLabel, ['翎澈'])],
    specs: [z_brand, z_color, volume(loadVolume), batchId_name && `批次${batchId_name}`],
    notes: [
      joined('  ', pricingGroup, `竣工后补差金额:￥${money(diffentPrice)}`),
      agreed.errorMessage,
    ],
    maxQuantity: agreedPiecesLeft(agreed),
    fixed,
  };
}

/** Orders goods for a building site from the maker, on the terms that were agreed for it. */
export default function EngineeringOrder() {
  const params = useParams<Params>();
  return (
    <OrderForm<SiteOrder>
      {...fromMaker}
      title="工程机订单确认"
      load={() => loadSiteOrder(params)}
      loadMethods={loadProjectMethods}
      methodsDependOn={({ lines }) => goodsTotals(lines).quantity >= 5}
      methodsHelp={<Delivery isGongcheng={1} />}
      choices={makerChoices.map(choice =>
        choice.kind === 'store'
          ? { ...choice, loadOptions: loadSiteStores, deselectable: true }
          : choice,
      )}
      receiver={receiverFields({ subsidy: false })}
      fields={[
        { ...rebateField, shown: ({ hasRebate }) => hasRebate },
        {
          label: '截止日期',
          key: 'endDate',
          kind: 'date',
          min: dayjs(),
          max: ({ latest }) => latest,
        },
      ]}
      line={look}
      retail={() => true}
      loadCurrent={async ({ lines }) => withCurrentPrices(lines, await loadProject(params))}
      checks={siteChecks}
      approval="payPassword"
      send={sendSiteOrder}
      back={{ buttonTitle: '返回工程机', route: 'EngineeringList' }}
    >
      {(order, change) => (
        <>
          {order.needsRemark !== false && (
            <InvoiceCard invoice={order.invoice} onChange={invoice => change({ invoice })} />
          )}
          <AccountCard order={order} />
        </>
      )}
    </OrderForm>
  );
}
