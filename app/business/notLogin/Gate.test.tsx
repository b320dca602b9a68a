import { act, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { Text } from '../../core/controls/Text';
import { enterSession, leaveSignIn } from '../../core/enterSession';
import { endSession } from '../../core/leaveSession';
import { session } from '../../core/store';
import { Gate } from './Gate';

function Picks() {
  const [count, setCount] = useState(1);
  return <Text onPress={() => setCount(count + 1)}>{`已选${count}件`}</Text>;
}

test('Gate: keeps what was entered for a user who signs in again, and hides it from visitors', async () => {
  await openScreen(() => (
    <Gate title={null}>
      <Picks />
    </Gate>
  ));
  await press('已选1件');
  const login = session();
  act(() => endSession('expired'));
  act(() => enterSession(login));
  act(leaveSignIn);
  expect(screen.getByText('已选2件')).toBeOnTheScreen();

  act(() => endSession('expired'));
  act(leaveSignIn);
  expect(screen.queryByText('已选2件')).not.toBeOnTheScreen();
});
