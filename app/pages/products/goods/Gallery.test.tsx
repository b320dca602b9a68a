/*
 * Draws the gallery with only a preview, then again with a large picture, and checks the image
 * addresses after each step. Load events are fired by hand.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Image, type ViewProps } from 'react-native';
import { Gallery } from './Gallery';

const playback = { position: 0, length: 0, muted: true };
const gallery = (...pictures: string[]) => (
  <Gallery preview="small" pictures={pictures} playback={playback} inView />
);
const pictures = () => screen.UNSAFE_getAllByType(Image);
const shownUris = () => pictures().map(({ props }) => props.source.uri);

test('Gallery: shows the preview until the large picture is loaded', () => {
  render(gallery());
  const layout = { width: 375, height: 375 };
  // The test renderer measures nothing, so the first view that listens for its layout is given a
  // size.
  const [frame] = screen.UNSAFE_root.findAll(({ props }: { props: ViewProps }) => !!props.onLayout);
  fireEvent(frame, 'layout', { nativeEvent: { layout } });
  fireEvent(pictures()[0] as never, 'load');
  screen.rerender(gallery('large'));
  // The preview's own load event came earlier and must not count as the large picture's.
  expect(shownUris()).toEqual(['small', 'large']);
  fireEvent(pictures()[1] as never, 'load');
  expect(shownUris()).toEqual(['large']);
});
