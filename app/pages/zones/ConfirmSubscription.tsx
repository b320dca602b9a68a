import { MainApiClient as api, ask } from '../../api';
import { activitySuppliers } from '../../business/order/activity';
import { CostlyForm, NavigationService, useParams } from '../../ComponentLibrary';
import { byKey } from '../../core/CommonUtils';
import type { PickedOffer } from './activity/records';
import { claimOnce, type Deposit, depositSums, payDeposit } from './deposit/deposit';
import { depositFields, depositSummary } from './deposit/fields';

export interface Params {
  /** The selected products, and a callback that deselects them. */
  goodsList: PickedOffer[];
  onOrdered: () => void;
}

interface Deposits {
  deposits: Deposit[];
}

async function load(offers: PickedOffer[]): Promise<Deposits> {
  const answer = await ask(api.marketActivity_unionSaveInitnd_POST, { data: offers });
  return {
    deposits: (answer ?? []).map(({ activityList: lines }) => {
      const [first] = lines;
      const offer = byKey(offers, first?.activityId, 'id');
      const suppliers = activitySuppliers(offer?.orgDict);
      return {
        id: first?.activityId,
        name: first?.activityName,
        discount: first?.discountTypeName,
        until: first?.transferExpireDateDesc,
        suppliers,
        supplier: suppliers[0],
        lines,
        sets: 1,
        agreed: false,
      };
    }),
  };
}

/** Claims all products at once. Resolves with the URL of the payment page. */
const save = ({ deposits }: Deposits) =>
  ask(
    api.marketActivity_unionSavend_POST,
    {
      data: deposits.map(({ id, supplier, lines }) => ({
        id,
        activityId: id,
        orgId: supplier?.key,
        list: lines.map(line => ({ id: line.id, buyNum: line.buyQty })),
      })),
    },
    { ok: [0] },
  );

const fields = depositFields({});

/** Form to secure products of several activities with one payment. */
export default function ConfirmSubscription() {
  const { goodsList: offers = [], onOrdered } = useParams<Params>();
  return (
    <CostlyForm<Deposits, string | undefined>
      title="确认认购"
      load={() => load(offers)}
      fields={[{ kind: 'lines', key: 'deposits', label: '活动', title: () => '', fields }]}
      summary={({ deposits }) => depositSummary(deposits)}
      sendLabel="确认认购"
      send={form => claimOnce(save(form), onOrdered)}
      afterwards={(payInfo, { deposits }) =>
        depositSums(deposits.flatMap(({ lines }) => lines)).amount
          ? payDeposit(payInfo)
          : NavigationService.replace('CommitSuccess')
      }
      lookAt={{ name: '认购结果', route: 'MyRushPurchase' }}
    />
  );
}
