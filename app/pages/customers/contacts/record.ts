import { MainApiClient as api, ask } from '../../../api';
import { type Field, FileUploadRetail, type UploadItem } from '../../../ComponentLibrary';
import { type About, type ContactKind, visiting } from './kinds';
import { dayField, newPlan, type Plan, subjectFields, wayField } from './plan';

/** A talk with a customer, and the plan for the next one. */
export interface Talk extends Plan {
  had: string;
  result: string;
  pictures: UploadItem[];
}

export const newTalk = (): Talk => ({ had: '电话', result: '', pictures: [], ...newPlan('') });

export const talkFields = <V extends Talk>({ word }: ContactKind): Field<V>[] => [
  wayField(`${word}方式`, 'had'),
  {
    kind: 'long',
    key: 'result',
    label: `${word}结果`,
    placeholder: `请填写${word}结果(不超过800字)`,
    max: 800,
  },
  { kind: 'photos', key: 'pictures', label: '附件', uploader: FileUploadRetail, max: 3 },
];

const isMeant = ({ way, subject }: Plan) => !!(way || subject);

/** The next plan is optional; but once a visit has a way or a subject, it needs a day. */
export const nextFields = <V extends Talk>(kind: ContactKind): Field<V>[] => {
  const section = `创建下次${kind.word}计划`;
  const days =
    kind === visiting
      ? [
          dayField<V>(kind, { section, shown: isMeant, required: '请选择回访时间' }),
          dayField<V>(kind, { shown: plan => !isMeant(plan) }),
        ]
      : [dayField<V>(kind, { section })];
  return [...days, ...subjectFields<V>(kind)];
};

/** Saves a talk; `more` are other fields that it has changed. */
export const recordTalk = (
  { visitType }: ContactKind,
  { id, userId }: Partial<About>,
  { had, result, pictures, date, way, subject }: Talk,
  more = {},
) =>
  ask(api.shopPotentialVisit_updatend_POST, {
    id,
    shopPotentialUserId: userId,
    user: { id: userId },
    visitType,
    finish: '1',
    visitWayName: null,
    visitResult: null,
    finishVisitWayName: had || null,
    finishVisitResult: result || null,
    pictureId: pictures.map(({ url }) => url).join(','),
    visitDateNew: date || null,
    visitWayNameNew: way || null,
    visitResultNew: subject || null,
    ...more,
  });
