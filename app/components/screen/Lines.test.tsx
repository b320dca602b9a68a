import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Lines } from './Lines';
import { PageScroll } from './PageScroll';

test('Lines: renders the visible lines after one was removed', () => {
  let scrollOffset = 0;
  const native = jest.requireActual('@react-native/jest-preset/jest/MockNativeMethods').default;
  native.measureInWindow.mockImplementation((report: (...frame: number[]) => void) =>
    report(0, -scrollOffset, 400, 50_000),
  );
  const document = (length: number) => (
    <PageScroll testID="page">
      <Lines of={Array.from({ length }, (_, index) => index + 1)}>
        {line => <Text key={line}>{`line ${line}`}</Text>}
      </Lines>
    </PageScroll>
  );
  const layout = (line: number, height: number) =>
    fireEvent(screen.getByText(`line ${line}`), 'layout', { nativeEvent: { layout: { height } } });
  const { rerender } = render(document(60));
  layout(1, 10_000);
  layout(11, 1000);
  rerender(document(59));
  scrollOffset = 11_000;
  fireEvent.scroll(screen.getByTestId('page'));
  expect(screen.getByText('line 21')).toBeOnTheScreen();
});
