import type { Option } from '../../api';
import type { SiteDemand } from '../../api/records/siteReports';
import { type Field, FormScreen, useLeave, useParams } from '../../ComponentLibrary';
import { byKey } from '../../core/CommonUtils';
import { loadProductTypes } from './report';

interface DemandForm extends Pick<SiteDemand, 'expectNum' | 'modelUnit' | 'expectPrice'> {
  type?: Option;
  types: Option[];
}

const emptyDemand = { expectNum: 1, modelUnit: '', expectPrice: '' };

const fields: Field<DemandForm>[] = [
  {
    kind: 'chips',
    key: 'type',
    label: '产品类型',
    options: ({ types }) => types,
    required: '请选择产品类型',
    // The entered values belong to the previous type.
    fills: () => emptyDemand,
  },
  { kind: 'quantity', key: 'expectNum', label: '预计数量', min: 1, required: true },
  {
    kind: 'amount',
    key: 'modelUnit',
    places: 4,
    label: '产品规格',
    placeholder: '请输入产品规格',
    unit: ({ type }) => type?.unit as string | undefined,
    required: '请输入产品规格',
  },
  {
    kind: 'amount',
    key: 'expectPrice',
    label: '预计单价',
    placeholder: '请输入预计单价',
    unit: '元',
    required: '请输入预计单价',
  },
];

export interface Params {
  /** A demand to edit. Missing for a new one. */
  demand?: SiteDemand;
  callBack: (demand: SiteDemand) => void;
}

async function loadForm(demand?: SiteDemand): Promise<DemandForm> {
  const types = await loadProductTypes();
  if (!demand) return { ...emptyDemand, types };
  const { matklId, expectNum, modelUnit, expectPrice } = demand;
  return { type: byKey(types, matklId), types, expectNum, modelUnit, expectPrice };
}

/** Form for a building site's expected demand for one type of product. Returns it to the report. */
export default function AddProductDemand() {
  const { demand, callBack } = useParams<Params>();
  const leave = useLeave();
  function returnDemand({ type, types, ...values }: DemandForm) {
    if (!type) return;
    callBack?.({
      matklId: type.key,
      matklName: type.name,
      unit: type.unit as string | undefined,
      ...values,
    });
    leave();
  }
  return (
    <FormScreen<DemandForm>
      title="产品需求"
      load={() => loadForm(demand)}
      fields={fields}
      sendLabel="确认提交"
      next={returnDemand}
    />
  );
}
