import { act, fireEvent, screen } from '@testing-library/react-native';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import type { DefectProductLine } from '../../ComponentLibrary';
import DefectReturnMachine from './DefectReturnMachine';

const line = { model: 'KFR-72GW', materialCode: 'M30115', productCode: 30115, organizationCode: 1 };
const codeOf = (number: number, material = 'M30115') =>
  `${material}${`${number}`.padStart(17, '0')}`;

const open = (isIdentifyed: number, returned: DefectProductLine[][] = []) =>
  openScreen(DefectReturnMachine, {
    params: {
      isIdentifyed,
      ckdItemArr: [],
      selectObj: line,
      navGoBack: (lines: DefectProductLine[]) => returned.push(lines),
    },
  });

/** Types into the last field with this label, and waits for the answer. */
const enter = (label: string, text: string) =>
  act(async () => {
    fireEvent.changeText(screen.getAllByLabelText(label).at(-1) as never, text);
    await new Promise(done => setTimeout(done, 150));
  });

test('DefectReturnMachine: refuses a machine of another material before it sends a request', async () => {
  const { standin } = await open(0);
  await screen.findByText('机器1');
  await enter('机编码', codeOf(7, 'M99999'));
  expect(await screen.findByText('机编码前6位必须与物料编码前6位一致')).toBeOnTheScreen();
  expect(screen.getByLabelText('机编码').props.value).toBe('');
  expect(standin.sent('verifyCode')).toHaveLength(0);
});

test('DefectReturnMachine: finds the machine of an appraisal, and requires a reason if it was returned before', async () => {
  const returned: DefectProductLine[][] = [];
  const { standin } = await open(1, returned);
  await screen.findByText('机器1');
  await press('机编码');
  await screen.findByText('请先输入有效的CRM鉴定单号');
  // No request is sent before the 16th character.
  await enter('CRM鉴定单号', 'JD0000000000000');
  expect(standin.sent('verifyCode')).toHaveLength(0);
  await enter('CRM鉴定单号', 'JD00000000000001');
  await screen.findByText(codeOf(1));
  expect(screen.getByText('残次机')).toBeOnTheScreen();
  await press('确认');
  await screen.findByText('请输入第1项的重复发起原因');
  await enter('重复发起原因', '维修后仍有异响');
  await press('确认');
  expect(returned[0]).toMatchObject([
    { num: 1, MachineList: [{ machineCodeObj: { name: codeOf(1) }, duplicateRecord: '1' }] },
  ]);
  // The reason belonged to the previous machine.
  await enter('CRM鉴定单号', 'JD00000000000002');
  await screen.findByText(codeOf(2));
  await press('确认');
  expect(returned[1]?.[0]?.MachineList?.[0]?.duplicateCause).toBeUndefined();
});

test('DefectReturnMachine: refuses unverified codes and duplicate machines', async () => {
  const returned: DefectProductLine[][] = [];
  await open(0, returned);
  await screen.findByText('机器1');
  await enter('机编码', codeOf(8).slice(1));
  await press('返机类型');
  await press('残次机');
  await press('确认');
  await screen.findByText('第1项机编码错误，请重新输入');
  await enter('机编码', codeOf(8));
  await press('+ 继续申请');
  await enter('机编码', ` ${codeOf(8)}`);
  await press('确认');
  expect(await screen.findByText('存在相同机编码，请重新选择')).toBeOnTheScreen();
  expect(returned).toHaveLength(0);
});
