import { HeaderShownContext } from '@react-navigation/elements';
import { useIsFocused } from '@react-navigation/native';
import { render, screen } from '@testing-library/react-native';
import { StatusBar } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { FocusAwareStatusBar } from './FocusAwareStatusBar';

jest.mock('@react-navigation/native', () => ({ useIsFocused: jest.fn() }));

function shown({ focused = true, header = false, translucent = false }) {
  jest.mocked(useIsFocused).mockReturnValue(focused);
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

test('only the page in front sets the bar; a page without a header leaves the room for it', () => {
  expect(shown({})).toEqual({ bar: true, room: true });
  expect(shown({ focused: false })).toEqual({ bar: false, room: true });
  expect(shown({ header: true })).toEqual({ bar: true, room: false });
  expect(shown({ translucent: true })).toEqual({ bar: true, room: false });
});
