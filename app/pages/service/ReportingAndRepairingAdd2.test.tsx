import { screen } from '@testing-library/react-native';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../core/NavigationService';
import { askPage, visitPage } from '../../core/popups/askPage';
import ReportingAndRepairingAdd2 from './ReportingAndRepairingAdd2';

jest.mock('../../core/popups/askPage');

const fridge = { model: 'BCD-415WLY1', documentDate: '2024-04-01 10:00:00' };
const freezer = { id: 202, spartName: '冷柜', id2: 1, spartName2: '卧式冷柜', installFlag: 0 };

const params = {
  type: '2',
  documentNum: 'XSDD1',
  userPhone: '13900001111',
  userName: '林晓',
  userAddress: '云岭路18号',
  store: { fullName: '旗舰店', kdvCode: 'S700101' },
  province: { key: '370000000000', name: '山东省' },
  city: { key: '370200000000', name: '青岛市' },
  district: { key: '370212000000', name: '崂山区' },
  town: { key: '370212001000', name: '中韩街道' },
  productArr: [{ ...fridge, installRepairType: 1, num: 6, installFlag: 1 }],
};

async function chooseTime(time: string) {
  await press('预约服务时间');
  await press(time);
}

test('ReportingAndRepairingAdd2: checks each product, and shows the reason of a refusal', async () => {
  const { standin } = await openScreen(ReportingAndRepairingAdd2, { params });
  // A bought product has one brand, which is chosen automatically.
  await screen.findByText('2024-04-01');
  // The same model, bought on another day.
  jest.mocked(askPage).mockResolvedValue({ ...fridge, documentDate: '2024-04-20 09:00:00' });
  await press('报装产品');
  await screen.findByText('2024-04-20');
  await press('提交');
  await screen.findByText('请选择第1项产品预约服务时间');
  await chooseTime('08:30-20:30（全天）');

  await press(/继续添加/);
  jest.mocked(askPage).mockResolvedValue(freezer);
  await press('报装产品');
  await press('翎澈');
  await press('提交');
  await screen.findByText('第2项产品无需安装，请重新选择产品');
  await press('维修');
  await type('请填写产品故障问题', '不'.repeat(31));
  await press('提交');
  await screen.findByText('第2项产品故障描述最多输入30个字符！');
  await type('请填写产品故障问题', '不制冷');
  await chooseTime('12:30-17:30（下午）');

  const goBack = jest.spyOn(NavigationService, 'goBack');
  standin.faults.add({ on: 'save.nd', times: 1, refuse: '冷柜：该地区暂无服务商' });
  await press('提交');
  await screen.findByText('如下工单创建失败，请重新提报');
  await screen.findByText('冷柜：该地区暂无服务商');
  expect(standin.sent('save.nd')[0]?.fields).toMatchObject({
    reportType: '2',
    documentNum: 'XSDD1',
    kdvCode: 'V8001001',
    shopKdvCode: 'S700101',
    productList: [
      { productCode: 'BCD-415WLY1', num: 6, installRepairType: 1, reportRange: 1 },
      { spartItemName: '卧式冷柜', brandName: '翎澈', describe: '不制冷', installRepairType: 2 },
    ],
  });
  // The form closes, because some of the requests may have been created.
  await press('知道了');
  expect(goBack).toHaveBeenCalled();
});

test('ReportingAndRepairingAdd2: offers a retry if the brand can’t be loaded', async () => {
  const { standin } = await openScreen(ReportingAndRepairingAdd2, {
    params,
    before: ({ faults }) =>
      faults.add({ on: 'queryBrand', times: 2, lost: 'request', instead: 502 }),
  });
  await press('服务器发生错误502，点击重试');
  await press('澜岳');

  // Another product can be chosen even if its brand can't be loaded.
  standin.faults.add({ on: 'queryBrand', times: 2, refuse: '系统繁忙' });
  jest.mocked(askPage).mockResolvedValue({ ...fridge, model: 'BCD-258WLY1' });
  await press('报装产品');
  await press('系统繁忙，点击重试');
  await press('澜岳');
  await chooseTime('08:30-20:30（全天）');
  await press('提交');
  expect(standin.sent('save.nd')[0]?.fields.productList).toMatchObject([
    { productCode: 'BCD-258WLY1', brandName: '澜岳' },
  ]);
});

test.each([
  [1, '请填写安装方式'],
  [2, '请填写产品故障问题'],
])(
  'ReportingAndRepairingAdd2: opens the work orders of service type %i after a lost answer',
  async (service, hint) => {
    const productArr = [{ ...fridge, installRepairType: service, num: 1 }];
    const { standin } = await openScreen(ReportingAndRepairingAdd2, {
      params: { ...params, productArr },
    });
    await screen.findByText('2024-04-01');
    await type(hint, '有异响');
    await chooseTime('12:30-17:30（下午）');
    standin.faults.add({ on: 'save.nd', times: 1, lost: 'answer', instead: 502 });
    await press('提交');
    await press('查看服务工单');
    expect(visitPage).toHaveBeenCalledWith('ServiceWorkOrderList', { installRepairType: service });
  },
);
