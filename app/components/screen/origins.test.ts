import { isWebAddress, onlyAtOrigin, originOf } from './origins';

test.each([
  ['https://portal.example/a?b#c', 'https://portal.example'],
  ['HTTPS://Portal.Example:443/', 'https://portal.example'],
  ['http://10.0.0.1:8080', 'http://10.0.0.1:8080'],
  ['https://portal.example@elsewhere.example/', 'https://elsewhere.example'],
  ['https://portal.example.elsewhere.example', 'https://portal.example.elsewhere.example'],
  ['https://elsewhere.example\\@portal.example/', undefined],
  ['javascript:alert(1)//https://portal.example', undefined],
  ['file:///sdcard/a.html', undefined],
  ['', undefined],
])('originOf: %s has the origin %s', (address, origin) => {
  expect(originOf(address)).toBe(origin);
  expect(isWebAddress(address)).toBe(!!origin);
});

test('onlyAtOrigin: runs the script only at its origin', () => {
  const run = (origin: string) => {
    const messages: string[] = [];
    const script = onlyAtOrigin('https://portal.example/', 'say("secret") // done');
    new Function('location', 'say', script)({ origin }, (text: string) => messages.push(text));
    return messages;
  };
  expect(run('https://portal.example')).toEqual(['secret']);
  expect(run('https://elsewhere.example')).toEqual([]);
});
