/*
 * Builds the action that writes a reply or an appeal for a ticket. Both use the same form and
 * differ in label, endpoint, final message and in when they are possible. The caller owns the
 * draft and passes it as a ref, which is the form's initial value.
 */
import type { RefObject } from 'react';
import { MainApiClient as api, ask } from '../../../api';
import type { ProblemTicket } from '../../../api/records/questions';
import {
  type Action,
  askForm,
  type Field,
  FileUploadReply,
  type UploadItem,
} from '../../../ComponentLibrary';
import { whenPossible } from './ticket';

interface Draft {
  content: string;
  pictures: UploadItem[];
}

/**
 * This one object is used again after each sent message, so edits must replace it and not change
 * it.
 */
export const emptyDraft: Draft = { content: '', pictures: [] };

const fields: Field<Draft>[] = [
  { label: '内容', key: 'content', kind: 'long', placeholder: '说点什么吧~', autoFocus: true },
  {
    label: '图片',
    key: 'pictures',
    kind: 'photos',
    uploader: FileUploadReply,
    max: Number.POSITIVE_INFINITY,
  },
];

const messageTypes = {
  reply: { label: '回复', endpoint: api.custProblem_custReplynd_POST, done: '发送成功' },
  appeal: { label: '发起申诉', endpoint: api.custProblem_custSsnd_POST, done: '申诉成功' },
};

/** Action that writes to the maker's service. The text is kept as a draft until it is sent. */
export function messageAction(
  type: keyof typeof messageTypes,
  draft: RefObject<Draft>,
): Action<ProblemTicket> {
  const { label, endpoint, done } = messageTypes[type];
  return {
    label,
    when: whenPossible(type),
    async send({ id }) {
      const isSent = await askForm(label, {
        fields,
        initial: draft,
        ok: '发送',
        // Two pictures are sent as their paths with a comma between them, and no pictures as an
        // empty string.
        send: ({ content, pictures }) =>
          ask(endpoint, { id, content, attachs: pictures.map(({ path }) => path).join(',') }),
      });
      if (!isSent) return false;
      // Comes after the check, so a form closed without sending keeps its draft.
      draft.current = emptyDraft;
    },
    done,
    main: type === 'reply',
  };
}
