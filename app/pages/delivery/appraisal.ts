import { MainApiClient as api, ask, type Option } from '../../api';

/** What is said of an order: a question, a complaint, or how its delivery was. */
export const appraisalKinds = { question: 1, complaint: 2, delivery: 3 };

export interface Appraisal {
  tags: Option[];
  message: string;
}

/** What can be said of it; of a delivery it depends on the stars. */
export async function tagsFor(appraiseType: unknown, starNumber = 0): Promise<Option[]> {
  const asked = { starNumber, appraiseType: Number(appraiseType) };
  const tags = (await ask(api.orderAppraise_queryTagnd_POST, asked)) ?? [];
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

export const saveAppraisal = ({ tags, message }: Appraisal, more: AppraisedDelivery) =>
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
      ...more,
    },
    { ok: [0] },
  );
