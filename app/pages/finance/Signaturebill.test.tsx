import { screen } from '@testing-library/react-native';
import { openScreen } from '../../../test/openScreen';
import Signaturebill from './Signaturebill';

test('Signaturebill: a sealed statement can be viewed, even if the platform omits its status', async () => {
  await openScreen(Signaturebill, {
    params: { id: 50102 },
    before(standin) {
      const { fetch } = standin;
      standin.fetch = async request =>
        new Response((await (await fetch(request)).text()).replaceAll('"statusFlag":"A",', ''));
    },
  });
  await screen.findByText('查看');
});
