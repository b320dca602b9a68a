import { act } from 'react';
import { BareWebView, type WebViewPageProps } from './WebView';

const { createRoot } = require('react-dom/client');
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

function draw(props: WebViewPageProps) {
  const root = createRoot(document.body.appendChild(document.createElement('div')));
  act(() => root.render(<BareWebView {...props} />));
  const frame = document.querySelector('iframe') as HTMLIFrameElement;
  return { frame, remove: () => act(() => root.unmount()) };
}

test.each([
  ['https://elsewhere.test/a', 'https://elsewhere.test/a', true],
  ['/manual', 'http://localhost/manual', false],
  ['javascript:alert(1)', '', undefined],
])('BareWebView: gives %s no access to the app', (uri, src, keepsOrigin) => {
  const { frame, remove } = draw({ source: { uri } });
  expect(frame.src).toBe(src);
  expect(frame.getAttribute('sandbox')?.includes('allow-same-origin')).toBe(keepsOrigin);
  expect(frame.getAttribute('allow')).not.toContain('geolocation');
  remove();
});

test('BareWebView: passes on messages only from its own page', () => {
  const onMessage = jest.fn();
  const { frame, remove } = draw({ source: { html: '<p>x</p>' }, onMessage });
  expect(frame.srcdoc).toContain('<p>x</p>');
  expect(frame.getAttribute('sandbox')).not.toContain('allow-same-origin');

  const post = (data: unknown, source: Window | null) =>
    window.dispatchEvent(new MessageEvent('message', { data, source }));
  post('120', frame.contentWindow);
  post('999', window);
  expect(onMessage.mock.calls).toMatchObject([[{ nativeEvent: { data: '120' } }]]);
  remove();
});
