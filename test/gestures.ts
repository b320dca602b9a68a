import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { recordTap } from '../app/core/kit/lastTap';

/** Presses the element with this text or label, and waits a moment for its effect. */
export async function press(name: string | RegExp) {
  const elements = await waitFor(() => {
    const texts = screen.queryAllByText(name);
    return texts.length ? texts : screen.getAllByLabelText(name);
  });
  await act(async () => {
    fireEvent.press(elements.at(-1) as (typeof elements)[0]);
    await new Promise(resolve => setTimeout(resolve, 150));
  });
}

/** Presses the element in this place of the screen, so that the app notices a second tap there. */
export async function pressAt(x: number, name: string) {
  recordTap(x, 0);
  await press(name);
}

/** Types into the field with this label. */
export async function type(name: string, text: string) {
  const field = await screen.findByLabelText(name);
  await act(async () => fireEvent.changeText(field, text));
}

export function scrollDown() {
  const size = { width: 375, height: 700 };
  fireEvent.scroll(screen.getByTestId('rows'), {
    nativeEvent: { contentOffset: { x: 0, y: 40 }, contentSize: size, layoutMeasurement: size },
  });
}
