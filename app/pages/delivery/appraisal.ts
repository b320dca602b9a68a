import { MainApiClient as api, ask, type Option } from '../../api';

/** Kinds of feedback about an order. `delivery` is a rating of its delivery. */
export const appraisalKinds = { question: 1, complaint: 2, delivery: 3 };

export interface Appraisal {
  tags: Option[];
  message: string;
}

/** The tags from which the user can choose. For deliveries they depend on the stars. */
export async function loadTags(appraiseType: unknown, starNumber = 0): Promise<Option[]> {
  const fields = { starNumber, appraiseType: Number(appraiseType) };
  const tags = (await ask(api.orderAppraise_queryTagnd_POST, fields)) ?? [];
  return tags.map(({ id, tag }) => ({ key: id, name: tag }));
}

interface AppraisedDelivery {
  orderCode?: string;
  appraiseType: number;
  starNumber?: number;
  starName?: string;
  phone?: string;
  outType?: number;
}

export const saveAppraisal = ({ tags, message }: Appraisal, details: AppraisedDelivery) =>
  ask(
    api.orderAppraise_savend_POST,
    {
      starName: '',
      starNumber: 0,
      phone: '',
      outType: 0,
      remark: message,
      tagIds: tags.map(({ key }) => key).join(','),
      tagNames: tags.map(({ name }) => name).join(','),
      ...details,
    },
    { ok: [0] },
  );
