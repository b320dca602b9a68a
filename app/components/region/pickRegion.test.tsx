/*
 * Drives the region picker through its rendered sheet, as a user would. `ask` renders a page
 * inside `Provider`, opens the picker over it and returns a mock that receives the promise's
 * result. Lists come from the test backend after signing in, or from a `load` function in the
 * question.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { backend, signIn } from '../../../test/backend';
import { Provider } from '../../core/kit/Provider';
import type { Regions } from './cascade';
import { pickRegion, type RegionQuestion } from './pickRegion';

async function ask(question: RegionQuestion) {
  const onAnswer = jest.fn();
  render(<Text>页面</Text>, { wrapper: Provider });
  // `void` keeps `act` from waiting for the picker's promise, which settles only after the test
  // has pressed something in the sheet.
  await act(async () => void pickRegion(question).then(onAnswer));
  return onAnswer;
}

const press = async (name: string) => fireEvent.press(await screen.findByText(name));
const names = (regions: Regions) => Object.values(regions).map(region => region?.name);

test('pickRegion: picks level by level, and retries a failed level', async () => {
  const standin = backend();
  await signIn(standin);
  const onAnswer = await ask({ levels: 3 });
  await press('山东省');
  // Added once the province has been pressed, and the retry is expected after the city, so it is
  // the district list that fails, once.
  standin.faults.add({ on: 'getRegin', refuse: '系统繁忙', times: 1 });
  await press('青岛市');
  await press('点击重试');
  await press('崂山区');
  await act(async () => {});
  expect(names(onAnswer.mock.calls[0][0])).toEqual(['山东省', '青岛市', '崂山区']);
  expect(screen.queryByText('崂山区')).not.toBeOnTheScreen();
});

test('pickRegion: another province clears the city, and closing returns undefined', async () => {
  const standin = backend();
  await signIn(standin);
  // Both levels have a choice, so `useRegions` finds none to start at and falls back to the
  // provinces.
  const value = {
    province: { key: '370000000000', name: '山东省' },
    city: { key: '370200000000', name: '青岛市' },
  };
  const onAnswer = await ask({ value, levels: 2, incompleteMessage: '请选择完整地址' });
  await press('江苏省');
  await screen.findByText('苏州市');
  expect(screen.queryByText('青岛市')).not.toBeOnTheScreen();
  fireEvent.press(screen.getByLabelText('关闭'));
  await act(async () => {});
  expect(onAnswer).toHaveBeenCalledWith(undefined);
  // The new province has no city yet, but closing drops that choice. The message depends on the
  // original `value`, whose city is set.
  expect(screen.queryByText('请选择完整地址')).not.toBeOnTheScreen();
});

test.each([
  [['山东省'], 1],
  // This district has no towns.
  [['山东省', '青岛市', '高新区'], 0],
])(
  'pickRegion: with `returnsPartial`, closing returns the choice so far: %j',
  async (chosen, messageCount) => {
    const nextRegions: Record<string, string> = {
      province: '山东省',
      city: '青岛市',
      district: '高新区',
    };
    const onAnswer = await ask({
      returnsPartial: true,
      incompleteMessage: '请选择完整地址',
      // There is no entry for `town`, so that level loads an empty list, which `close` takes as
      // the end of the choice.
      load: async level => (nextRegions[level] ? [{ key: level, name: nextRegions[level] }] : []),
    });
    for (const name of chosen) await press(name);
    // The next list must have arrived before closing, because `close` distinguishes an empty list
    // from one not loaded yet.
    await screen.findByText(messageCount ? '青岛市' : '没有下级地区');
    fireEvent.press(screen.getByLabelText('关闭'));
    await act(async () => {});
    expect(names(onAnswer.mock.calls[0][0])).toEqual(chosen);
    expect(screen.queryAllByText('请选择完整地址')).toHaveLength(messageCount);
  },
);

test("pickRegion: an incomplete choice can't be confirmed", async () => {
  const standin = backend();
  await signIn(standin);
  const onAnswer = await ask({ levels: 2, confirm: '请选择完整的四级地址' });
  await press('山东省');
  await press('确定');
  expect(screen.getByText('请选择完整的四级地址')).toBeTruthy();
  await press('济南市');
  // With `confirm`, the sheet gets no `onDone`: choosing the last level only fills the choice, and
  // the button answers.
  expect(onAnswer).not.toHaveBeenCalled();
  await act(() => new Promise(done => setTimeout(done, 120)));
  await press('确定');
  await act(async () => {});
  expect(names(onAnswer.mock.calls[0][0])).toEqual(['山东省', '济南市']);
});
