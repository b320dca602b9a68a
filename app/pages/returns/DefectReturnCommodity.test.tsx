import { screen, waitFor } from '@testing-library/react-native';
import { scrollDown, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import DefectReturnCommodity from './DefectReturnCommodity';

test("DefectReturnCommodity: loads more after a full page, if the gateway doesn't count the pages", async () => {
  const rows = Array.from({ length: 13 }, (_, index) => ({
    productCode: index,
    model: `XQG-${index}`,
  }));
  const requestedPages: number[] = [];
  await openScreen(DefectReturnCommodity, {
    params: { isIdentifyed: 1, outBoundItem: [], orgId: 1102, materialGroupCode: 'XYJ' },
    before(standin) {
      const { fetch } = standin;
      standin.fetch = async request => {
        if (!request.url.includes('findSingleMaterialInvList')) return fetch(request);
        const { pageNo } = (await request.json()).page;
        requestedPages.push(pageNo);
        const data = rows.slice(pageNo * 10 - 10, pageNo * 10);
        const text = JSON.stringify({ code: 0, data, page: { totalPage: 0 } });
        return Response.json(text);
      };
    },
  });
  await type('请输入产品信息', 'XQG');
  await screen.findByText('XQG-9');
  scrollDown();
  await waitFor(() => expect(requestedPages).toEqual([1, 2]));
});
