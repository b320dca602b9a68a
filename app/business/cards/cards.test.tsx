import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { createStandin } from '../../../server/standin';
import { clientOf } from '../../../server/standin/testClient';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../core/NavigationService';
import { setUserInfo } from '../../core/store';
import { GrossProfitSpe } from './GrossProfitSpe';
import { PickupSummary } from './PickupSummary';

const findText = (text: string | RegExp) => screen.findByText(text);

test('GrossProfitSpe: ignores late figures of another store', async () => {
  const response = await clientOf(createStandin()).get('/exclusive/findGrossProfit.nd');
  const profit = response.data.grossProfit.currentGrossTotalAmount;
  let show = (_: string) => {};
  const { standin } = await openScreen(
    () => {
      const [code, setCode] = useState('S1');
      show = setCode;
      return <GrossProfitSpe kdvShopCode={code} />;
    },
    { before: ({ faults }) => faults.add({ on: 'findGrossProfit', delay: 200, times: 1 }) },
  );
  standin.faults.add({ on: 'findGrossProfit', refuse: '暂无数据', times: 1 });
  act(() => show('S2'));
  await act(() => new Promise(done => setTimeout(done, 300)));
  expect(screen.queryByText(profit)).not.toBeOnTheScreen();

  act(() => show('S3'));
  expect(await findText(profit)).toBeOnTheScreen();
  const requestedCodes = standin.sent('findGrossProfit').map(({ fields }) => fields.kdvShopCode);
  expect(requestedCodes).toEqual(['S1', 'S2', 'S3']);
});

test('DashCard: "查看更多" opens the details of the same period, or the login page', async () => {
  const opened = jest.spyOn(NavigationService, 'open').mockImplementation(() => {});
  await openScreen(() => <PickupSummary selectType={2} selectDate="2023" />);
  fireEvent.press(await findText('查看更多'));
  act(() => setUserInfo({ ssoLoginToken: '' }));
  await act(() => new Promise(done => setTimeout(done, 110)));
  fireEvent.press(await findText('查看更多'));
  expect(opened.mock.calls).toEqual([
    ['PickupDetail', { selectType: 2, selectDate: '2023' }],
    ['Login'],
  ]);
});
