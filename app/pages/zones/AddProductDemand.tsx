import type { Option } from '../../api';
import type { SiteDemand } from '../../api/records/siteReports';
import { type Field, FormScreen, useLeave, useParams } from '../../ComponentLibrary';
import { byKey } from '../../core/CommonUtils';
import { productTypes } from './report';

interface Entry extends Pick<SiteDemand, 'expectNum' | 'modelUnit' | 'expectPrice'> {
  type?: Option;
  types: Option[];
}

const blank = { expectNum: 1, modelUnit: '', expectPrice: '' };

const fields: Field<Entry>[] = [
  {
    kind: 'chips',
    key: 'type',
    label: '产品类型',
    options: ({ types }) => types,
    required: '请选择产品类型',
    // They were entered for another kind.
    fills: () => blank,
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
  /** What was entered before, to be changed. */
  demand?: SiteDemand;
  callBack: (demand: SiteDemand) => void;
}

async function begin(demand?: SiteDemand): Promise<Entry> {
  const types = await productTypes();
  if (!demand) return { ...blank, types };
  const { matklId, expectNum, modelUnit, expectPrice } = demand;
  return { type: byKey(types, matklId), types, expectNum, modelUnit, expectPrice };
}

/** What a building site is expected to need of one kind; it is handed back to the report. */
export default function AddProductDemand() {
  const { demand, callBack } = useParams<Params>();
  const leave = useLeave();
  function hand({ type, types, ...entered }: Entry) {
    if (!type) return;
    callBack?.({
      matklId: type.key,
      matklName: type.name,
      unit: type.unit as string | undefined,
      ...entered,
    });
    leave();
  }
  return (
    <FormScreen<Entry>
      title="产品需求"
      load={() => begin(demand)}
      fields={fields}
      sendLabel="确认提交"
      next={hand}
    />
  );
}
