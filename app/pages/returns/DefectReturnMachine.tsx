import { dict } from '../../api/lookups';
import type { Id } from '../../api/records/common';
import {
  Card,
  type DefectMachineEntry,
  type DefectProductLine,
  Facts,
  FormScreen,
  isSameStock,
  NavigationService,
  useParams,
} from '../../ComponentLibrary';
import { defectKeys, type Machines, machineFields, sameMachine, withMachines } from './machines';

export interface Params {
  /** 1: the machines come with an appraisal. */
  isIdentifyed?: number;
  /** The lines of the page that opened this one, and the line whose machines are entered. */
  ckdItemArr?: DefectProductLine[];
  selectObj: DefectProductLine;
  /** Each line is one piece, known by its place. */
  isDefectiveReturn?: boolean;
  selectIndex?: number;
  navGoBack?: (lines: DefectProductLine[]) => void;
  method?: import('./damaged').Params['method'];
  id?: Id;
}

/** Says which machines of a product go back. */
export default function DefectReturnMachine() {
  const params = useParams<Params>();
  const { ckdItemArr: lines = [], selectObj: line = {} as DefectProductLine, navGoBack } = params;
  const { isDefectiveReturn: single = false, selectIndex = 0, method, id = '' } = params;
  const entering = { line, single, appraised: Number(params.isIdentifyed) === 1 };

  async function load(): Promise<Machines> {
    const entered = single
      ? lines[selectIndex]
      : lines.find(other => isSameStock(other, line, defectKeys));
    const { MachineList: list = [] } = entered ?? {};
    return { types: await dict('defectiveReturnTypes'), list: list.length ? list : [{}] };
  }

  function hand({ list }: Machines) {
    navGoBack?.(
      single
        ? lines.map((other, at) =>
            at === selectIndex ? { ...line, MachineList: list, num: 1 } : other,
          )
        : withMachines(lines, line, list),
    );
    // The list of products in between is left, too.
    if (single) NavigationService.navigate('DefectiveReturn', { method, id });
    else NavigationService.navigate('DefectReturnIndex');
  }

  return (
    <FormScreen<Machines>
      title="退机申请"
      load={load}
      header={
        <Card>
          <Facts
            rows={[
              ['型号', line.zzprdmodel || line.model],
              ['物料编码', line.materialCode],
              ['仓库', line.warehouseName],
            ]}
          />
        </Card>
      }
      fields={[
        {
          kind: 'lines',
          key: 'list',
          label: '机器',
          fields: ({ types }: Machines) => machineFields(entering, types),
          newLine: (): DefectMachineEntry => ({}),
          add: '继续申请',
          max: single ? 1 : undefined,
          replacesLast: true,
        },
      ]}
      checks={[sameMachine]}
      sendLabel="确认"
      next={hand}
    />
  );
}
