import type { EvaluationMedia } from '../../../api/records/evaluations';

/** A picture or a video of an evaluation; the upload calls pictures "img" too. */
export interface EvaluationAttachment {
  url: string;
  type: string;
}

const typed = (urls: string[] = [], type: 'image' | 'video') => urls.map(url => ({ url, type }));

export const attachmentsOf = (media?: EvaluationMedia): EvaluationAttachment[] => [
  ...typed(media?.imgUrls, 'image'),
  ...typed(media?.videoUrls, 'video'),
];

export const isPicture = ({ type }: EvaluationAttachment) => type === 'image' || type === 'img';

/** The other way round, as it is sent. */
export const mediaOf = (attachments: EvaluationAttachment[]): EvaluationMedia => ({
  imgUrls: attachments.filter(isPicture).map(({ url }) => url),
  videoUrls: attachments.filter(({ type }) => type === 'video').map(({ url }) => url),
});

/** Authors are known to each other by a part of their names. */
export const masked = (name = '') => `${name.slice(0, 3)}*${name.slice(-3)}`;
