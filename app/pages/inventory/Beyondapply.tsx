import { MainApiClient as api, ask } from '../../api';
import type { OverAgeStock } from '../../api/records/agedStock';
import {
  CostlyForm,
  type Field,
  loadPledge,
  NavigationService,
  type Pledge,
  palette,
  pledgeField,
  Tag,
  useLeave,
  useParams,
} from '../../ComponentLibrary';
import { mayDiscard } from '../../components/screen/form/leaving';
import { isSameKey } from '../../core/CommonUtils';
import { AgedFacts, subtract } from './stockAge';

interface ApplicationLine extends OverAgeStock {
  quantity: number;
}
interface Application extends Pledge {
  lines: ApplicationLine[];
}

/** The pieces that aren't in another pending application. */
const maxQuantity = (stock: OverAgeStock) =>
  Math.max(0, subtract(stock.avbshareqty, stock.checkqty));

/** With the names of more lines, the address of the request would be too long for many servers. */
const linesPerRequest = 20;

async function loadStock(selectedStock: OverAgeStock[]): Promise<OverAgeStock[]> {
  const requests = [];
  for (let start = 0; start < selectedStock.length; start += linesPerRequest) {
    const lines = selectedStock.slice(start, start + linesPerRequest);
    const joinValues = (field: 'wmrId' | 'warehouseName' | 'orgName') =>
      lines.map(stock => stock[field]).join(',');
    requests.push(
      ask(api.exceedStockList_applySharehtm_GET, {
        ids: joinValues('wmrId'),
        stockName: joinValues('warehouseName'),
        orgName: joinValues('orgName'),
      }),
    );
  }
  return (await Promise.all(requests)).flatMap((stock = []) => stock);
}

async function load(selectedStock: OverAgeStock[]): Promise<Application> {
  const [stock, pledge] = await Promise.all([loadStock(selectedStock), loadPledge()]);
  return { ...pledge, lines: stock.map(line => ({ ...line, quantity: maxQuantity(line) })) };
}

/** Loads the stock again, and keeps the entered quantities as far as they are still possible. */
async function refresh({ lines }: Application): Promise<Partial<Application>> {
  const current = await load(lines);
  return {
    lines: current.lines.map(line => {
      const { quantity = 0 } = lines.find(({ wmrId }) => isSameKey(wmrId, line.wmrId)) ?? {};
      return { ...line, quantity: Math.min(quantity, maxQuantity(line)) };
    }),
  };
}

const fields: Field<Application>[] = [
  {
    kind: 'lines',
    key: 'lines',
    label: '商品',
    keepOne: '',
    fields: [
      {
        kind: 'block',
        key: 'wmrId',
        draw: (stock: ApplicationLine) => (
          <AgedFacts
            of={stock}
            counts={[
              ['可用', Number(stock.avbbaseqty) || '无'],
              ['可共享', stock.avbshareqty],
            ]}
            notes={[
              ['超期天数', `(${Number(stock.overduedays) || '无'})`],
              ['库存类型：', stock.invtypeName],
              ['货主：', stock.ownerName],
              ['共享审批中: ', stock.checkqty || '0'],
            ]}
            right={<Tag text="未共享" colour={palette.waiting} />}
          />
        ),
      },
      {
        kind: 'quantity',
        key: 'quantity',
        label: '本次申请共享',
        // The minimum is 0 if all pieces are already in other applications.
        min: stock => Math.min(1, maxQuantity(stock)),
        max: maxQuantity,
      },
    ],
  },
  pledgeField(),
];

const submit = ({ lines }: Application): Promise<{ msg: string }> =>
  ask(
    api.exceedStockList_submitApplynd_POST,
    { applys: lines.map(({ wmrId, quantity }) => `${wmrId},${quantity},3ytjl`).join('') },
    { ok: [0] },
  );

export interface Params {
  data: OverAgeStock[];
  /** Called after the application was accepted. */
  onShared?: () => void;
}

/** Applies to share old stock with other dealers. The maker must approve it. */
export default function Beyondapply() {
  const { data: stock = [], onShared } = useParams<Params>();
  const leave = useLeave();

  async function cancel() {
    if (await mayDiscard()) leave();
  }
  return (
    <CostlyForm<Application, { msg: string }>
      title="申请共享"
      load={() => load(stock)}
      fields={fields}
      secondButton={{ label: '取消', next: cancel }}
      send={submit}
      refusalTitle="提交失败"
      afterRefusal={refresh}
      afterwards={answer => {
        onShared?.();
        NavigationService.replace('Beyondresults', { data: answer });
      }}
      lookAt={{ name: '共享申请明细', route: 'Beyondapplylist' }}
    />
  );
}
