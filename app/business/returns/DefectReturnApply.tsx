import { FormScreen } from '../../components/screen/FormScreen';
import { volume } from '../../components/screen/figures';
import type { Field } from '../../components/screen/form/fields';
import { joined } from '../../components/screen/phrases';
import { askPage } from '../../core/popups/askPage';
import { ShownError } from '../../core/ShownError';
import { StockFacts } from '../stock/StockFacts';
import { defectFields } from './defectFields';
import {
  appraisals,
  type Defect,
  type DefectProductLine,
  submissionInit,
  submitDefect,
} from './defects';

async function loadDefect(): Promise<Defect> {
  const lists = await submissionInit();
  return {
    offices: [],
    groups: [],
    addresses: [],
    lines: [],
    ...lists,
    party: lists.parties[0],
    appraised: appraisals[0],
  };
}

/** Opens the machines of a line, or the stock from which another line is picked. */
function pick(defect: Defect, line?: DefectProductLine) {
  const { organisation, group, appraised, lines } = defect;
  const isIdentifyed = appraised.key;
  const openPage = (route: 'DefectReturnMachine' | 'DefectReturnCommodity', params: object) =>
    askPage<DefectProductLine[]>(route, { isIdentifyed, ...params }, 'navGoBack');
  if (line) return openPage('DefectReturnMachine', { ckdItemArr: lines, selectObj: line });
  if (!organisation) throw new ShownError('请选择销售组织', 'offline');
  if (!group) throw new ShownError('请选择物料组', 'offline');
  return openPage('DefectReturnCommodity', {
    outBoundItem: lines,
    orgId: organisation.id,
    orgCode: organisation.key,
    materialGroupCode: group.key,
  });
}

const fields: Field<Defect>[] = [
  ...defectFields({ party: '开票方' }),
  {
    kind: 'lines',
    key: 'lines',
    label: '商品',
    fields: [
      {
        kind: 'block',
        key: 'model',
        draw: (line: DefectProductLine) => (
          <StockFacts
            stock={line}
            name={joined('/', line.zzprdmodel || line.model, line.colour)}
            grade={line.invStatusName}
            notes={[
              ['品牌：', line.brandName],
              ['体积：', volume(line.volume)],
              ['可用：', line.bigQty ?? 0],
              ['物料编码：', line.materialCode],
              ['仓库：', line.warehouseName],
              ['数量：', line.num ?? 0],
            ]}
          />
        ),
      },
    ],
    pick,
    add: ['添加商品', '继续添加'],
    edit: '查看/添加退机申请',
    rules: [[({ lines }) => !lines.length, '请至少选择一个商品']],
  },
];

/** The form with which damaged machines are returned to the maker. */
export const DefectReturnApply = ({ onSubmitted }: { onSubmitted: () => void }) => (
  <FormScreen<Defect>
    load={loadDefect}
    fields={fields}
    send={defect => submitDefect(defect)}
    done="提交成功"
    afterwards={onSubmitted}
    lookAt="退残明细"
  />
);
