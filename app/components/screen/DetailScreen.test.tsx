import { screen } from '@testing-library/react-native';
import { openScreen } from '../../../test/openScreen';
import { DetailScreen } from './DetailScreen';

test("DetailScreen: shows a message if the record doesn't exist", async () => {
  const load = async (): Promise<{ code: string }> => null as never;
  await openScreen(() => (
    <DetailScreen title="订单" load={load}>
      {order => order.code}
    </DetailScreen>
  ));
  await screen.findByText('没有找到该记录');
});
