import { attachmentsOf, masked, mediaOf } from './media';

test('pictures come before videos, and go back as what they are', () => {
  const media = { videoUrls: ['v'], imgUrls: ['a', 'b'] };
  const attachments = attachmentsOf(media);
  expect(attachments.map(({ url }) => url)).toEqual(['a', 'b', 'v']);
  const added = [...attachments, { url: 'c', type: 'img' }, { url: 'x', type: 'pdf' }];
  expect(mediaOf(added)).toEqual({ imgUrls: ['a', 'b', 'c'], videoUrls: ['v'] });
  expect(attachmentsOf()).toEqual([]);
});

test.each([
  ['abcdefgh', 'abc*fgh'],
  ['1234', '123*234'],
  ['ab', 'ab*ab'],
  [undefined, '*'],
])('%s is shown as %s', (name, shown) => {
  expect(masked(name)).toBe(shown);
});
