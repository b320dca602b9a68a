import { terminal } from '../../api';
import type { SampleLine } from '../../api/records/samples';
import type { Action } from '../../components/screen/Actions';
import { NavigationService } from '../../core/NavigationService';
import { session } from '../../core/store';
import { machineOf, type RepairedMachine } from './lines';

const may = (button: 1 | 2) => (line: SampleLine) => Number(line.button) === button;

/** What the store of a small town, and every other one, can do with a machine on display. */
export const sampleActions = (
  records: (machine: RepairedMachine) => void,
  machine = machineOf,
): Action<SampleLine>[] => [
  {
    label: '终止任务',
    when: ({ storeOrderStatus }) => storeOrderStatus === 'TJSB',
    send: ({ workOrderDetailNo }) =>
      terminal(
        'yjCancelWork',
        { workOrderDetailNo, userName: session().customer?.customerCode },
        { ok: [200] },
      ),
    done: '终止成功',
  },
  { label: '报修记录', when: may(2), run: line => records(machine(line)) },
  { label: '报修', when: may(1), run: line => reportRepair(machine(line)) },
];

/** Has a machine repaired where it stands. */
export const reportRepair = (machine: RepairedMachine) =>
  NavigationService.navigate('RepairReport', { ...machine, type: 'submit' });
