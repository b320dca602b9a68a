import { screen, waitFor } from '@testing-library/react-native';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import CommodityNew from './CommodityNew';

const saleParams = {
  defaultUrl: 'findMaterialInventoryList',
  isShowShipper: true,
  isLingshouluru: true,
  storeCode: 'M1',
};

const open = (params: object) =>
  openScreen(CommodityNew, {
    params,
    before: ({ world }) => {
      const [line] = world.stock.filter(({ customerId }) => customerId === 501);
      if (line) Object.assign(line, { invStatusId: '20', frozen: line.totalBig });
    },
  });

test('CommodityNew: requests samples by store, and ignores the selected owner', async () => {
  const custname = jest.fn();
  const { standin } = await open({ ...saleParams, custname });
  const lastTerms = (list: string) => standin.sent(list).at(-1)?.fields.terms;
  await press('选择货主');
  await press(/^子账户-/);
  await waitFor(() => expect(lastTerms('findMaterialInventoryList').ownerNumber).toMatch(/01$/));
  await press('关闭');
  await press('样机');
  await waitFor(() =>
    expect(lastTerms('findSampleNoPage')).toMatchObject({ storeCode: 'M1', ownerNumber: '' }),
  );
  expect(screen.queryByText('选择货主')).not.toBeOnTheScreen();
  await press(/^可用\(0\)/);
  await screen.findByText('无可用数量，请重新选择');
  expect(custname).not.toHaveBeenCalled();

  await press('套机');
  await screen.findByText('选择货主');
  await waitFor(() =>
    expect(lastTerms('findMaterialInventoryList')).toMatchObject({
      ownerNumber: '',
      storeCode: '',
    }),
  );
});

test('CommodityNew: returns the picked row with its prices', async () => {
  const custname = jest.fn();
  const { standin } = await open({
    custname,
    kdvCode: 'V8003001',
    isFuzzy: '1',
    bigQtyLockMin: '0',
  });
  await screen.findAllByText(/^可用/);
  expect(standin.sent('findMaterialInventoryList')[0]?.fields.terms).toMatchObject({
    isFuzzy: false,
    bigQtyMin: '',
    bigQtyLockMin: '0',
    selectBom: '',
  });
  await type('请输入产品型号', 'XQ');
  await press(/^可用\([1-9]/);
  expect(standin.sent('findMaterialInventoryList')).toHaveLength(1);
  await waitFor(() =>
    expect(custname).toHaveBeenCalledWith(
      expect.objectContaining({ productCode: expect.anything(), xsjg: expect.any(Number) }),
      expect.any(Number),
    ),
  );
});
