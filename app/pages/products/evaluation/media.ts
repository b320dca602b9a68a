import type { EvaluationMedia } from '../../../api/records/evaluations';

/** A picture or a video of an evaluation. The upload gives pictures the type "img", not "image". */
export interface EvaluationAttachment {
  url: string;
  type: string;
}

const withType = (urls: string[] = [], type: 'image' | 'video') => urls.map(url => ({ url, type }));

export const attachmentsOf = (media?: EvaluationMedia): EvaluationAttachment[] => [
  ...withType(media?.imgUrls, 'image'),
  ...withType(media?.videoUrls, 'video'),
];

export const isPicture = ({ type }: EvaluationAttachment) => type === 'image' || type === 'img';

/** The attachments as they are sent. */
export const mediaOf = (attachments: EvaluationAttachment[]): EvaluationMedia => ({
  imgUrls: attachments.filter(isPicture).map(({ url }) => url),
  videoUrls: attachments.filter(({ type }) => type === 'video').map(({ url }) => url),
});

/** The part of an author's name that other dealers may see. */
export const maskedName = (name = '') => `${name.slice(0, 3)}*${name.slice(-3)}`;
