import { act, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { openScreen } from '../../../test/openScreen';
import { RotationChart } from './RotationChart';

test('RotationChart: replaces the previous design when its id changes', async () => {
  let show = (_: number) => {};
  await openScreen(() => {
    const [id, setId] = useState(501);
    show = setId;
    return <RotationChart id={id} />;
  });
  expect(await screen.findByText('提货热榜')).toBeOnTheScreen();
  act(() => show(503));
  expect(await screen.findByText('回到春季提货会场')).toBeOnTheScreen();
  expect(screen.queryByText('提货热榜')).not.toBeOnTheScreen();
});
