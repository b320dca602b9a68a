import { File } from 'expo-file-system';
import { download } from './transfer';

jest.mock('expo-file-system', () => ({
  Paths: { cache: 'cache' },
  File: Object.assign(
    jest.fn((_, name) => ({ name })),
    { downloadFileAsync: jest.fn(async (_, { name }) => ({ uri: name })) },
  ),
}));

test.each([
  ['https://a.test/b c|d.pdf?e="f"', 'https://a.test/b%20c%7Cd.pdf?e=%22f%22'],
  ['https://a.test/合同.pdf', 'https://a.test/%E5%90%88%E5%90%8C.pdf'],
  ['https://a.test/%E5%90%88?p=100%&q=1#2', 'https://a.test/%E5%90%88?p=100%25&q=1#2'],
])('download: encodes %s', async (address, encoded) => {
  expect(await download(address, 'a/b:c.pdf')).toBe('a_b_c.pdf');
  expect(File.downloadFileAsync).toHaveBeenLastCalledWith(encoded, expect.anything(), {
    idempotent: true,
  });
});
