import { terminal } from '../../api';
import type { SampleLine } from '../../api/records/samples';
import type { Action } from '../../components/screen/Actions';
import { NavigationService } from '../../core/NavigationService';
import { session } from '../../core/store';
import { machineOf, type RepairedMachine } from './lines';

const hasButton = (button: 1 | 2) => (line: SampleLine) => Number(line.button) === button;

/** Actions for a machine on display, whatever the kind of store. */
export const sampleActions = (
  openRecords: (machine: RepairedMachine) => void,
  toMachine = machineOf,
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
  { label: '报修记录', when: hasButton(2), run: line => openRecords(toMachine(line)) },
  { label: '报修', when: hasButton(1), run: line => reportRepair(toMachine(line)) },
];

/** Opens the form on which the repair of a machine on display is requested. */
export const reportRepair = (machine: RepairedMachine) =>
  NavigationService.navigate('RepairReport', { ...machine, type: 'submit' });
