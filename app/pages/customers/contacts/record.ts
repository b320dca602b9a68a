import { MainApiClient as api, ask } from '../../../api';
import { type Field, FileUploadRetail, type UploadItem } from '../../../ComponentLibrary';
import type { ContactKind, ContactTarget } from './kinds';
import { dayField, newPlan, type Plan, subjectFields, wayField } from './plan';

/** A talk with a customer, and the plan for the next one. */
export interface Talk extends Plan {
  talkWay: string;
  result: string;
  pictures: UploadItem[];
}

export const newTalk = (): Talk => ({ talkWay: '电话', result: '', pictures: [], ...newPlan('') });

export const talkFields = <V extends Talk>({ word }: ContactKind): Field<V>[] => [
  wayField(`${word}方式`, 'talkWay'),
  {
    kind: 'long',
    key: 'result',
    label: `${word}结果`,
    placeholder: `请填写${word}结果(不超过800字)`,
    max: 800,
  },
  { kind: 'photos', key: 'pictures', label: '附件', uploader: FileUploadRetail, max: 3 },
];

const hasPlan = ({ way, subject }: Plan) => !!(way || subject);

/** The next plan is optional, but one with a way or a subject needs a date. */
export const nextFields = <V extends Talk>(kind: ContactKind): Field<V>[] => [
  dayField<V>(kind, {
    section: `创建下次${kind.word}计划`,
    shown: hasPlan,
    required: `请选择${kind.word}时间`,
  }),
  dayField<V>(kind, { shown: plan => !hasPlan(plan) }),
  ...subjectFields<V>(kind),
];

/** Saves a talk. `extraFields` are other changes to be saved with it. */
export const recordTalk = (
  { visitType }: ContactKind,
  { id, userId }: Partial<ContactTarget>,
  { talkWay, result, pictures, date, way, subject }: Talk,
  extraFields = {},
) =>
  ask(api.shopPotentialVisit_updatend_POST, {
    id,
    shopPotentialUserId: userId,
    user: { id: userId },
    visitType,
    finish: '1',
    visitWayName: null,
    visitResult: null,
    finishVisitWayName: talkWay || null,
    finishVisitResult: result || null,
    pictureId: pictures.map(({ url }) => url).join(','),
    visitDateNew: date || null,
    visitWayNameNew: way || null,
    visitResultNew: subject || null,
    ...extraFields,
  });
