import { screen } from '@testing-library/react-native';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../core/NavigationService';
import RetrievePwd from './RetrievePwd';

const open = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});

test('RetrievePwd: keeps the spaces with which input methods separate syllables', async () => {
  await openScreen(RetrievePwd);
  await press('原手机不可用');
  await type('请输入商家登录账号', 'demo');
  await type('请输入商家法人姓名', 'zhou hai');
  expect(screen.getByLabelText('请输入商家法人姓名')).toHaveProp('value', 'zhou hai');
  await type('请输入商家法人姓名', '周 海');
  await type('请输入商家全称', '青岛海岚电器有限公司');
  await press('下一步');
  expect(open).toHaveBeenCalledWith(
    'ResetPwd',
    expect.objectContaining({ custLegalPerson: '周海' }),
  );
});
