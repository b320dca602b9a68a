/*
 * Checks the conversion of media in both directions and the masking of names.
 */
import { attachmentsOf, maskedName, mediaOf } from './media';

test('attachmentsOf, mediaOf: convert URLs to attachments and back, pictures first', () => {
  const media = { videoUrls: ['v'], imgUrls: ['a', 'b'] };
  const attachments = attachmentsOf(media);
  expect(attachments.map(({ url }) => url)).toEqual(['a', 'b', 'v']);
  // An uploaded "img" counts as a picture; a type that is neither picture nor video is dropped.
  const allAttachments = [...attachments, { url: 'c', type: 'img' }, { url: 'x', type: 'pdf' }];
  expect(mediaOf(allAttachments)).toEqual({ imgUrls: ['a', 'b', 'c'], videoUrls: ['v'] });
  expect(attachmentsOf()).toEqual([]);
});

// Names under six characters repeat some in both halves.
test.each([
  ['abcdefgh', 'abc*fgh'],
  ['1234', '123*234'],
  ['ab', 'ab*ab'],
  [undefined, '*'],
])('maskedName: turns %s into %s', (name, expected) => {
  expect(maskedName(name)).toBe(expected);
});
