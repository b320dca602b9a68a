import { HeaderShownContext } from '@react-navigation/elements';
import { render, screen } from '@testing-library/react-native';
import { StatusBar } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useInFront } from '../core/inFront';
import { FocusAwareStatusBar } from './FocusAwareStatusBar';

jest.mock('../core/inFront', () => ({ useInFront: jest.fn() }));

function renderBar({ inFront = true, header = false, translucent = false }) {
  jest.mocked(useInFront).mockReturnValue(inFront);
  render(
    <SafeAreaInsetsContext value={{ top: 24, bottom: 0, left: 0, right: 0 }}>
      <HeaderShownContext value={header}>
        <FocusAwareStatusBar translucent={translucent} />
      </HeaderShownContext>
    </SafeAreaInsetsContext>,
  );
  return {
    bar: screen.UNSAFE_queryByType(StatusBar) !== null,
    room: JSON.stringify(screen.toJSON())?.includes('"height":24') ?? false,
  };
}

test('FocusAwareStatusBar: sets the bar only while its page is in front', () => {
  expect(renderBar({})).toEqual({ bar: true, room: true });
  expect(renderBar({ inFront: false })).toEqual({ bar: false, room: true });
  expect(renderBar({ header: true })).toEqual({ bar: true, room: false });
  expect(renderBar({ translucent: true })).toEqual({ bar: true, room: false });
});
