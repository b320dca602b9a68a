import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Path } from 'react-native-svg';
import { Provider } from '../kit';
import { Button, IconSvg, Image, Text, TextInput } from './';

const styleOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style);

describe('Button', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  const draw = (onPress: () => unknown) => {
    render(
      <Provider>
        <Button onPress={onPress}>
          <Text>提交</Text>
        </Button>
      </Provider>,
    );
    const button = screen.getByRole('button', { name: '提交' });
    return { button, press: () => fireEvent.press(button) };
  };

  test('counts a double tap as one press', () => {
    const onPress = jest.fn();
    const { press } = draw(onPress);
    press();
    jest.advanceTimersByTime(100);
    press();
    expect(onPress).toHaveBeenCalledTimes(1);
    jest.advanceTimersByTime(1);
    press();
    expect(onPress).toHaveBeenCalledTimes(2);
    // The clock of the phone is set back.
    jest.setSystemTime(Date.now() - 600_000);
    press();
    expect(onPress).toHaveBeenCalledTimes(3);
  });

  test('counts slow taps separately, even if a busy phone handles them together', () => {
    const onPress = jest.fn();
    const { button } = draw(onPress);
    for (const timestamp of [5000, 5150, 5300])
      fireEvent.press(button, { nativeEvent: { timestamp } });
    expect(onPress).toHaveBeenCalledTimes(3);
  });

  test('is busy until the promise of onPress settles, and shows why it failed', async () => {
    let fail = (_: Error) => {};
    const onPress = jest.fn(() => new Promise((_, reject) => (fail = reject)));
    const { button, press } = draw(onPress);
    press();
    expect(button).toBeBusy();
    jest.advanceTimersByTime(2000);
    press();
    expect(onPress).toHaveBeenCalledTimes(1);

    await act(async () => fail(new Error('提交失败')));
    expect(button).not.toBeBusy();
    expect(screen.getByRole('alert')).toHaveTextContent('提交失败');
    act(() => jest.advanceTimersByTime(2000));
    expect(screen.queryByRole('alert')).not.toBeOnTheScreen();
  });

  test('shows errors that onPress throws', () => {
    const { press } = draw(() => {
      throw new Error('库存不足');
    });
    press();
    expect(screen.getByText('库存不足')).toBeTruthy();
  });

  test('shows a general message for technical errors', () => {
    const { press } = draw(() => (undefined as unknown as object[]).length);
    press();
    expect(screen.getByRole('alert')).toHaveTextContent('发生错误');
  });
});

test('Image: keeps showing errSource after a failure', () => {
  const other = { uri: 'http://a/none.png' };
  const draw = (uri: string) => (
    <Image accessibilityLabel="图" source={{ uri }} errSource={other} />
  );
  render(draw('http://a/1.png'));
  const image = screen.getByLabelText('图');
  fireEvent(image, 'error');
  expect(image.props.source).toEqual(other);
  screen.rerender(draw('http://a/2.png'));
  expect(screen.getByLabelText('图').props.source).toEqual(other);
});

test('Text: names a system font on Android, unless the style has another one', () => {
  render(
    <>
      <Text style={{ fontFamily: 'Din' }}>record</Text>
      <Text style={[{ fontFamily: 'Din' }]}>list</Text>
      <Text style={[{ fontWeight: '600' }]}>
        title<Text>within</Text>
      </Text>
      <Text style={{ fontWeight: '500' }}>
        label
        <Text style={{ fontWeight: '400' }}>plain</Text>
      </Text>
    </>,
  );
  const fontOf = (text: string) => {
    const { fontFamily, fontWeight } = styleOf(text);
    return [fontFamily, fontWeight].filter(Boolean).join(' ');
  };
  expect(['record', 'list', 'within', 'plain'].map(fontOf)).toEqual([
    'sans-serif normal',
    'Din',
    'sans-serif bold',
    'sans-serif normal',
  ]);
  expect(StyleSheet.flatten(screen.getByText(/label/).props.style)).toMatchObject({
    fontFamily: 'sans-serif-medium',
    fontWeight: 'normal',
  });
  expect(screen.getByText('list').props.allowFontScaling).toBe(false);
});

test('TextInput: has a default colour, and ignores the font scale', () => {
  render(
    <>
      <TextInput placeholder="plain" style={[{ fontSize: 14 }]} />
      <TextInput placeholder="red" style={{ color: '#D9161C' }} />
    </>,
  );
  const colours = ['plain', 'red'].map(
    name => StyleSheet.flatten(screen.getByPlaceholderText(name).props.style).color,
  );
  expect(colours).toEqual(['#333', '#D9161C']);
  expect(screen.getByPlaceholderText('plain').props.allowFontScaling).toBe(false);
});

describe('IconSvg', () => {
  test.each([
    [{ width: 16, height: 12 }, 16, 12],
    [{ size: 'xs' as const }, 18, 18],
    [{ width: 0 }, 22, 22],
  ])('size with %j: %p by %p', (size, width, height) => {
    expect(render(<IconSvg type="close" {...size} />).toJSON()).toHaveStyle({ width, height });
  });

  test.each([
    [{}, ['#FFFFFF', '#86909C']],
    [{ newfill: 'red' }, ['red', 'red']],
    [{ newfill: 'red', replacedfill: '#86909C' }, ['#FFFFFF', 'red']],
  ])('colours with %j: %j', (fills, colours) => {
    render(<IconSvg type="iconguanbi" {...fills} />);
    expect(screen.UNSAFE_getAllByType(Path).map(path => path.props.fill)).toEqual(colours);
  });

  test.each(['no such icon', 'constructor'])('draws nothing for the unknown name "%s"', type => {
    expect(render(<IconSvg type={type} />).toJSON()).toBeNull();
  });
});
