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
  /** Each line is one piece. `selectIndex` is the index of the selected one. */
  isDefectiveReturn?: boolean;
  selectIndex?: number;
  navGoBack?: (lines: DefectProductLine[]) => void;
  method?: import('./orderDefect').Params['method'];
  id?: Id;
}

/** Enters the machines of a product that are returned. */
export default function DefectReturnMachine() {
  const params = useParams<Params>();
  const { ckdItemArr: lines = [], selectObj: line = {} as DefectProductLine, navGoBack } = params;
  const { isDefectiveReturn: isSingle = false, selectIndex = 0, method, id = '' } = params;
  const entry = { line, isSingle, isAppraised: Number(params.isIdentifyed) === 1 };

  async function load(): Promise<Machines> {
    const existingLine = isSingle
      ? lines[selectIndex]
      : lines.find(other => isSameStock(other, line, defectKeys));
    const { MachineList: list = [] } = existingLine ?? {};
    return { types: await dict('defectiveReturnTypes'), list: list.length ? list : [{}] };
  }

  function returnLines({ list }: Machines) {
    navGoBack?.(
      isSingle
        ? lines.map((other, index) =>
            index === selectIndex ? { ...line, MachineList: list, num: 1 } : other,
          )
        : withMachines(lines, line, list),
    );
    // Skips the list of products, which may be open in between.
    if (isSingle) NavigationService.navigate('DefectiveReturn', { method, id });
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
          fields: ({ types }: Machines) => machineFields(entry, types),
          newLine: (): DefectMachineEntry => ({}),
          add: '继续申请',
          max: isSingle ? 1 : undefined,
          replacesLast: true,
        },
      ]}
      checks={[sameMachine]}
      sendLabel="确认"
      next={returnLines}
    />
  );
}
