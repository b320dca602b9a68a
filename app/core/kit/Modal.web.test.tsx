import { act } from 'react';
import { TextInput } from '../controls';
import { ModalFrame } from './Modal';
import { Provider } from './Provider';

const { createRoot } = require('react-dom/client');
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

const key = (name: string, shiftKey = false) =>
  act(() => {
    document.dispatchEvent(new KeyboardEvent('keydown', { key: name, shiftKey }));
  });
const focused = () => document.activeElement?.getAttribute('placeholder');

test('Modal: keeps the focus in the uppermost popup until Escape closes it', () => {
  const root = createRoot(document.body.appendChild(document.createElement('div')));
  const closed = jest.fn();
  const draw = (visible: boolean) =>
    act(() =>
      root.render(
        <Provider>
          <TextInput placeholder="page" />
          <ModalFrame visible onClose={() => closed('lower')} />
          <ModalFrame visible={visible} onClose={() => closed('upper')}>
            <TextInput placeholder="first" />
            <TextInput placeholder="last" />
          </ModalFrame>
        </Provider>,
      ),
    );
  draw(false);
  document.querySelector<HTMLElement>('[placeholder=page]')?.focus();
  draw(true);
  key('Tab');
  expect(focused()).toBe('first');
  key('Tab', true);
  expect(focused()).toBe('last');
  key('Escape');
  expect(closed.mock.calls).toEqual([['upper']]);
  draw(false);
  expect(focused()).toBe('page');
  key('Escape');
  expect(closed).toHaveBeenLastCalledWith('lower');
  act(() => root.unmount());
});

test('Modal: returns the focus to the field that the user was moving to', async () => {
  const root = createRoot(document.body.appendChild(document.createElement('div')));
  const draw = (visible: boolean) =>
    act(() =>
      root.render(
        <Provider>
          <TextInput placeholder="next" />
          <ModalFrame visible={visible} />
        </Provider>,
      ),
    );
  draw(false);
  // Leaving a field opens a cover, before the browser focuses the next field.
  (document.activeElement as HTMLElement).blur();
  draw(true);
  document.querySelector<HTMLElement>('[placeholder=next]')?.focus();
  await act(() => new Promise(resolve => setTimeout(resolve, 10)));
  expect(focused()).not.toBe('next');
  draw(false);
  expect(focused()).toBe('next');
  act(() => root.unmount());
});
