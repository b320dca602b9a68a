import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { openScreen } from '../../../test/openScreen';
import { clipboard } from '../../platform/clipboard';
import { Delivery } from './Delivery';
import { ExpectedDeliveryDate } from './ExpectedDeliveryDate';
import { RecognitionAddress } from './RecognitionAddress';

async function press(text: string | RegExp) {
  const pressed = await screen.findByText(text);
  await act(async () => {
    fireEvent.press(pressed);
    // A second press at once would count as a double tap.
    await new Promise(done => setTimeout(done, 110));
  });
}

test('ExpectedDeliveryDate: reports each day that it shows, and none if the first day is unknown', async () => {
  const callBack = jest.fn();
  let setDay = (_: string) => {};
  await openScreen(() => {
    const [day, set] = useState('');
    setDay = set;
    return <ExpectedDeliveryDate defaultDate={day} callBack={callBack} />;
  });
  await press('请选择');
  expect(await screen.findByText('请先填选相关信息')).toBeOnTheScreen();

  act(() => setDay('2024-05-01'));
  expect(screen.getByText('05月01日[周三]09:00-20:30')).toBeOnTheScreen();
  expect(screen.getByText(/预计最快05月01日/)).toBeOnTheScreen();

  await press('05月01日[周三]09:00-20:30');
  await press('05月03日[周五]');
  await press('09:00-20:30');
  expect(await screen.findByText('17:00前下单，预计05月03日09:00-20:30送达')).toBeOnTheScreen();

  act(() => setDay('2024-05-02'));
  expect(screen.getByText(/预计最快05月02日/)).toBeOnTheScreen();
  act(() => setDay(''));
  expect(screen.getByText('请选择')).toBeOnTheScreen();
  const days = ['', '2024-05-01', '2024-05-03', '2024-05-02', ''];
  expect(callBack.mock.calls.flat()).toEqual(days);
});

test('Delivery: explains the delivery methods of orders for building sites', async () => {
  await openScreen(() => <Delivery isGongcheng={1} isGongchengFenXiao={1} />);
  fireEvent.press(screen.getByLabelText('物流配送说明'));
  expect(await screen.findByText(/用户指定地址，如有疑问请拨打400-000-0000。$/)).toBeOnTheScreen();
  const sections = screen.getAllByText(/^(直|送).{3}$/).map(({ props }) => props.children);
  expect(sections).toEqual(['直送用户', '直配工地', '送装一体']);
});

describe('RecognitionAddress', () => {
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText('智能地址识别'), text);
  const text = '王芳 13900000000 山东省青岛市崂山区中韩街道云岭路18号';

  test('fills in the form, or refuses the text with a hint', async () => {
    const [filled, busy] = [jest.fn(), jest.fn()];
    const { standin } = await openScreen(() => (
      <RecognitionAddress callBack={filled} setAddressLoading={busy} />
    ));
    type('  123456789  ');
    await press('识别');
    expect(standin.sent('addressRecognition')).toHaveLength(0);

    type(` ${text} `);
    await press('识别');
    expect(await screen.findByText('识别成功，请核对信息')).toBeOnTheScreen();
    expect(filled).toHaveBeenCalledWith(
      expect.objectContaining({
        userName: '王芳',
        phone: '13900000000',
        userAddress: '云岭路18号',
        province: { name: '山东省', key: '370000000000' },
      }),
    );
    expect(busy.mock.calls).toEqual([[true], [false]]);

    type('这里没有任何一个地址可以识别');
    await press('识别');
    expect(await screen.findByText('格式错误，请参照示例填写')).toBeOnTheScreen();
    expect(filled).toHaveBeenCalledTimes(1);
  });

  test('offers a text that was copied elsewhere when the user comes back', async () => {
    const listen = jest.spyOn(AppState, 'addEventListener');
    jest.spyOn(clipboard, 'read').mockResolvedValue(` ${text} `);
    await openScreen(RecognitionAddress);
    const changeState = (...states: AppStateStatus[]) =>
      act(() => states.forEach(listen.mock.lastCall?.[1] as (state: AppStateStatus) => void));
    // The app becomes inactive when the user opens the phone's notifications. That doesn't count as a return.
    await changeState('inactive', 'active');
    await act(() => new Promise(done => setTimeout(done, 110)));
    expect(clipboard.read).not.toHaveBeenCalled();
    await changeState('inactive', 'background', 'active');
    await press('使用');
    await waitFor(() => expect(screen.getByDisplayValue(text)).toBeOnTheScreen());
  });
});
