import { fireEvent, render, screen } from '@testing-library/react-native';
import { Image, type ViewProps } from 'react-native';
import { Gallery } from './Gallery';

const playing = { position: 0, length: 0, muted: true };
const page = (...pictures: string[]) => (
  <Gallery seen="small" pictures={pictures} playing={playing} inView />
);
const pictures = () => screen.UNSAFE_getAllByType(Image);
const shown = () => pictures().map(({ props }) => props.source.uri);

test('the photo stays until its full size has come', () => {
  render(page());
  const layout = { width: 375, height: 375 };
  const [frame] = screen.UNSAFE_root.findAll(({ props }: { props: ViewProps }) => !!props.onLayout);
  fireEvent(frame, 'layout', { nativeEvent: { layout } });
  fireEvent(pictures()[0] as never, 'load');
  screen.rerender(page('large'));
  expect(shown()).toEqual(['small', 'large']);
  fireEvent(pictures()[1] as never, 'load');
  expect(shown()).toEqual(['large']);
});
