import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { installCode } from '../../../server/standin/families/siteInstalls';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import EngineeringInstallReport from './EngineeringInstallReport';

async function enter(code: string) {
  await type('工程编码', code);
  await act(async () => fireEvent(screen.getByLabelText('工程编码'), 'blur'));
}

test('EngineeringInstallReport: requests the installation of some of a site’s products', async () => {
  const { standin } = await openScreen(EngineeringInstallReport);
  const site = standin.world.projects.find(
    project => project.customerId === 501 && !project.sellerId,
  );
  const code = site ? installCode(site) : '';
  await screen.findByText('基本信息');
  await press('物料组');
  await press('空调');
  await press('供应商');
  await press('澜岳空调销售公司');
  await enter(code.slice(1));
  await enter(code);
  await screen.findAllByText('待安装数量');
  expect(standin.sent('queryQvzInstall')).toHaveLength(1);

  await type('智能地址识别', '林晓 13900001111 山东省青岛市崂山区中韩街道云岭路18号');
  await press('识别');
  await press('预约服务时间');
  await press('17:30-20:30（晚上）');
  await press('提交');
  await screen.findByText('选择报装数量不能为0');
  await press('增加');
  await press('壁挂式安装');
  await press('座式安装');
  await press('提交');
  await waitFor(() => expect(standin.sent('saveInstallToQuorin')).toHaveLength(1));
  expect(standin.sent('saveInstallToQuorin')[0]?.fields.content).toEqual([
    expect.objectContaining({
      projectCode: code,
      creator: 501,
      applyCustomerName: '林晓',
      batchTotalNum: 1,
      appointmentTime: '晚上',
      appointmentTimeId: 14176637588,
      townId: '370212001000',
      applyIsRoot: 'N',
      applyIsRootText: '否',
      applyInstallWay: '座式安装',
    }),
  ]);

  // The products disappear, because another supplier has other sites.
  await press('供应商');
  await press('山东宏远家电代理有限公司');
  expect(screen.queryAllByText('待安装数量')).toHaveLength(0);
});
