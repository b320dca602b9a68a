import { act } from 'react';
import { Provider } from '../kit';
import { accessibleName, Button } from '.';
import { TextInput } from './TextInput';

const { createRoot } = require('react-dom/client');
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

test('Button: tells browsers whether it is selected, and which value it shows', () => {
  const root = createRoot(document.body.appendChild(document.createElement('div')));
  act(() =>
    root.render(
      <Provider>
        <Button aria-selected />
        <Button aria-selected={false} />
        <Button role="tab" aria-selected />
        <Button {...accessibleName('所属门店', '香港中路店')} />
        <Button {...accessibleName('所属门店', '')} />
      </Provider>,
    ),
  );
  const attributes = (name: string) =>
    [...document.querySelectorAll('[role=button], [role=tab], button')].map(part =>
      part.getAttribute(name),
    );
  expect(attributes('aria-pressed')).toEqual(['true', 'false', null, null, null]);
  expect(attributes('aria-label').slice(3)).toEqual(['所属门店，香港中路店', '所属门店']);
  act(() => root.unmount());
});

test("TextInput: a tap into it doesn't press the button around it", () => {
  const open = jest.fn();
  const root = createRoot(document.body.appendChild(document.createElement('div')));
  act(() =>
    root.render(
      <Provider>
        <Button onPress={open}>
          <TextInput value="2" />
        </Button>
      </Provider>,
    ),
  );
  act(() => document.querySelector('input')?.click());
  expect(open).not.toHaveBeenCalled();
  act(() => (document.querySelector('button, [role=button]') as HTMLElement).click());
  expect(open).toHaveBeenCalledTimes(1);
  act(() => root.unmount());
});
