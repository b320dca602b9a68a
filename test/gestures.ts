import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

/** Presses the element with this text or label, and waits until its work is done. */
export async function press(name: string | RegExp) {
  const found = await waitFor(() => {
    const texts = screen.queryAllByText(name);
    return texts.length ? texts : screen.getAllByLabelText(name);
  });
  await act(async () => {
    fireEvent.press(found.at(-1) as (typeof found)[0]);
    await new Promise(done => setTimeout(done, 150));
  });
}

/** Types into the line with this label, or this placeholder. */
export async function type(name: string, text: string) {
  const line = await screen.findByLabelText(name);
  await act(async () => fireEvent.changeText(line, text));
}

/** Scrolls a list a little. */
export function scrollDown() {
  const size = { width: 375, height: 700 };
  fireEvent.scroll(screen.getByTestId('rows'), {
    nativeEvent: { contentOffset: { x: 0, y: 40 }, contentSize: size, layoutMeasurement: size },
  });
}
