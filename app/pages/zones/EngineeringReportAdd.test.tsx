import { screen, waitFor } from '@testing-library/react-native';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import AddProductDemand from './AddProductDemand';
import EngineeringReportAdd from './EngineeringReportAdd';

test('EngineeringReportAdd: saves a draft with only a name, but submits only complete reports', async () => {
  const { standin } = await openScreen(EngineeringReportAdd);
  await screen.findByText('暂存');
  await press('暂存');
  expect(await screen.findByText('请输入使用单位')).toBeOnTheScreen();
  await type('使用单位', '胶州市图书馆');
  await press('提交');
  expect(await screen.findByText('请选择工程分类')).toBeOnTheScreen();
  expect(standin.sent('saveOrSend')).toHaveLength(0);

  await press('暂存');
  await waitFor(() => expect(standin.world.siteReports[0]?.sent.orderName).toBe('胶州市图书馆'));
  const [{ fields = {} } = {}] = standin.sent('saveOrSend');
  expect(fields).toMatchObject({
    id: '',
    operatorType: '0',
    isBid: 'F',
    linkPerson: '周海',
    matklList: [],
    dealerName: '青岛海岚电器有限公司',
  });
  expect(fields).not.toHaveProperty('marketerId');
});

test("EngineeringReportAdd: offers a retry when a draft can't be loaded", async () => {
  const params = { id: 0 };
  const { standin } = await openScreen(EngineeringReportAdd, {
    params,
    before({ world, faults }) {
      params.id = world.siteReports.find(({ status }) => status === '草稿')?.id ?? 0;
      faults.add({ on: 'getEngineeringReportInfo', refuse: '系统繁忙', times: 1 });
    },
  });
  await screen.findByText('系统繁忙');
  expect(screen.queryByText('暂存')).not.toBeOnTheScreen();
  await press('点击重试');
  await screen.findByDisplayValue('崂山区少年宫');
  await press('暂存');
  await waitFor(() => expect(standin.sent('saveOrSend')[0]?.fields.id).toBe(params.id));
});

test('AddProductDemand: clears its fields when the type changes', async () => {
  const callBack = jest.fn();
  await openScreen(AddProductDemand, { params: { callBack } });
  await screen.findByText('空调');
  // The dealer doesn't sell this type.
  expect(screen.queryByText('厨电')).not.toBeOnTheScreen();
  await press('空调');
  await type('产品规格', '1.5');
  await press('冰箱');
  await press('确认提交');
  expect(await screen.findByText('请输入产品规格')).toBeOnTheScreen();
  await type('产品规格', '258');
  await type('预计单价', '19.8元');
  await press('确认提交');
  expect(callBack).toHaveBeenCalledWith({
    matklId: 201,
    matklName: '冰箱',
    unit: '升',
    expectNum: 1,
    modelUnit: '258',
    expectPrice: '19.8',
  });
});
