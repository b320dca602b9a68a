import { screen } from '@testing-library/react-native';
import { openScreen } from '../../../test/openScreen';
import CapitalClaimList from './capitalClaimList';

test.each([{ datas: null }, null])('CapitalClaimList: is empty after the answer %j', async data => {
  await openScreen(CapitalClaimList, {
    before(standin) {
      jest.spyOn(standin, 'fetch').mockResolvedValue(Response.json({ success: true, data }));
    },
  });
  await screen.findByText('暂无信息哦~');
  expect(screen.queryByText('点击重试')).not.toBeOnTheScreen();
});
