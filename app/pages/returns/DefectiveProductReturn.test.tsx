import { screen } from '@testing-library/react-native';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import DefectiveProductReturn from './DefectiveProductReturn';

test('DefectiveProductReturn: offers a retry if required data is missing', async () => {
  let loadCount = 0;
  await openScreen(DefectiveProductReturn, {
    before(standin) {
      const { fetch } = standin;
      standin.fetch = async request => {
        const answer = await fetch(request);
        if (!request.url.includes('submissionInit') || loadCount++) return answer;
        return Response.json({ ...(await answer.json()), edtList: [] });
      };
    },
  });
  await press(/没有找到该记录/);
  expect(await screen.findByText('澜岳上门')).toBeOnTheScreen();
});
