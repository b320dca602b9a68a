import { dms } from '../../api';
import {
  askPage,
  CostlyForm,
  type Defect,
  type DefectItem,
  type DefectProductLine,
  defectFields,
  Facts,
  type Field,
  notice,
  ProductRow,
  submitDefect,
  useParams,
  useSteps,
} from '../../ComponentLibrary';
import { messageOf, ShownError } from '../../core/ShownError';
import { loadOrderDefect, type Params, receiptPayload, withReceiptDate } from './orderDefect';

const resizeUnits = ({ units, num, of }: DefectItem) =>
  Array.from({ length: num }, (_, index) => units[index] ?? { ...of });

const itemFields = ({ appraised }: Defect, params: Partial<Params>): Field<DefectItem>[] => [
  { kind: 'block', key: 'goods', draw: ({ goods }) => <ProductRow {...goods} /> },
  {
    kind: 'quantity',
    key: 'num',
    label: '退货数量',
    max: ({ rest }) => rest,
    // The machines stay at 0, because a field that is cleared to type another quantity counts as 0.
    fills: item => (item.num ? { units: resizeUnits(item) } : {}),
  },
  {
    kind: 'lines',
    key: 'units',
    label: '退机',
    shown: ({ num }) => num,
    fields: [
      {
        kind: 'block',
        key: 'model',
        draw: ({ MachineList: [machine] = [], ...unit }: DefectProductLine) => (
          <Facts
            small
            rows={[
              ['物料编码：', machine?.selectMaterialCode || unit.materialCode],
              ['仓库：', unit.warehouseName],
              ['机编码：', machine?.machineCodeObj?.name ?? machine?.machineCode],
            ]}
          />
        ),
      },
    ],
    pick: ({ units }: DefectItem, unit?: DefectProductLine) =>
      askPage<DefectProductLine[]>(
        'DefectReturnMachine',
        {
          isIdentifyed: appraised.key,
          isDefectiveReturn: true,
          ...params,
          ckdItemArr: units,
          selectObj: unit,
          selectIndex: unit && units.indexOf(unit),
        },
        'navGoBack',
      ),
    edit: '查看/添加退机申请',
    max: 0,
    fills: ({ units }) => ({ num: units.length }),
    rules: [[({ units }) => units.some(({ MachineList }) => !MachineList), '请填写产品信息']],
  },
];

/** Returns damaged machines of an order to the maker. */
export default function DefectiveReturn() {
  const { id, method } = useParams<Params>();
  const step = useSteps();

  /**
   * Records the receipt from the customer, then sends the application to the maker, and finally links
   * both. A retry doesn't record the receipt again.
   */
  async function send(defect: Defect) {
    const { items = [], orderNum } = defect;
    const quantities = items.map(({ num }) => num).join();
    const application = await submitDefect(
      { ...defect, items: items.filter(({ num }) => num).map(withReceiptDate) },
      async () => {
        const receivedQuantities = await step('inbound', undefined, async () => {
          await dms('createReturnOrderInbound', { returnOrder: receiptPayload(defect) });
          return quantities;
        });
        if (receivedQuantities !== quantities)
          throw new ShownError('商品已按原数量入库，请改回退货数量，或到“残次退”中退回');
      },
    );
    // If this fails, the application is valid anyway.
    await dms('addImperfectReturnOrder', {
      orderId: id,
      orderNum,
      returnOrderId: application.id,
      returnOrderNum: application.data,
    }).catch(failure =>
      notice(`退货申请已提交，请勿重复提交。原订单可能未关联此申请：${messageOf(failure)}`),
    );
  }
  return (
    <CostlyForm<Defect>
      title="残次退录入"
      load={() => loadOrderDefect({ id, method })}
      fields={[
        ...defectFields({ party: '开票户头', given: true }),
        {
          kind: 'lines',
          key: 'items',
          label: '',
          fields: (defect: Defect) => itemFields(defect, { id, method }),
          rules: [[({ items = [] }) => !items.some(({ num }) => num), '请至少选择一个商品']],
        },
      ]}
      send={send}
      done="提交成功"
      // The receipt may be recorded without an application, so the message names both lists. It adds
      // the outer quotes itself.
      lookAt="退货入库”和“退残明细"
    />
  );
}
