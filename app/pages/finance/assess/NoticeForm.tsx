import { type ReactNode, useState } from 'react';
import { MainApiClient as api, ask } from '../../../api';
import type { Assessment } from '../../../api/records/assessments';
import type { Id } from '../../../api/records/common';
import {
  ActionBar,
  BottomBar,
  Card,
  Facts,
  type Field,
  FormScreen,
  type LinesField,
  Pill,
  AtomicStyles as s,
  useLeave,
  useParams,
} from '../../../ComponentLibrary';
import { whileBusy } from '../../../core/kit/whileBusy';
import { type Appeal, appealLine } from './appeal';
import { agree, assessmentTitle, isAgreed, noticeOf } from './notice';

/** A notice, and the appeal that its dealer may write. */
interface Assessed {
  /** What the back end sends: it says whether the dealer has answered. */
  sheet: Assessment;
  notice: Assessment;
  appealing: boolean;
  appeals: Appeal[];
}

interface Props {
  /** The notice within what the back end sends, and the appeals with which it begins. */
  begin: (sheet: Assessment) => Pick<Assessed, 'notice' | 'appeals'>;
  lines: Omit<LinesField<Assessed, Appeal>, 'kind' | 'key'>;
  /** The notice, and what has become of an appeal. */
  children: (notice: Assessment) => ReactNode;
}

/** It is read first; then the dealer agrees to it, or appeals. */
export function NoticeForm({ begin, lines, children }: Props) {
  const { id = '' } = useParams<{ id: Id }>();
  const [title, setTitle] = useState('考核通知单详情');
  const leave = useLeave();

  async function load(): Promise<Assessed> {
    const sheet = await noticeOf(id);
    const begun = begin(sheet);
    setTitle(assessmentTitle(begun.notice));
    return { ...begun, sheet, appealing: false };
  }
  async function appeal({ appeals }: Assessed) {
    const fields = { id, appealList: appeals.map(appealLine) };
    await whileBusy(
      ask(api.custAssessNotice_appealSumnd_POST, fields, { ok: [0], otherwise: '提交申诉失败' }),
    );
  }
  const fields: Field<Assessed>[] = [
    { kind: 'lines', key: 'appeals', shown: ({ appealing }) => appealing, ...lines },
  ];
  return (
    <FormScreen<Assessed>
      title={title}
      load={load}
      header={({ sheet, notice }) => (
        <>
          {children(notice)}
          {isAgreed(sheet) && (
            <Card title="确认信息">
              <Facts
                rows={[
                  ['确认账号：', sheet.affirmuCust],
                  ['确认时间：', sheet.affirmTimeStr],
                ]}
              />
            </Card>
          )}
        </>
      )}
      fields={fields}
      send={appeal}
      done="提交申诉成功"
      lookAt="考核通知单"
      bar={({ sheet, notice, appealing }, set, submit) => {
        const waits = sheet.noticeStatus === 'ISSUED';
        const answerable = waits || notice.noticeStatus === 'APPEALED';
        return appealing ? (
          <BottomBar>
            <Pill plain label="取消" onPress={() => set({ appealing: false })} style={s.uf1} />
            <Pill label="提交申诉" onPress={submit} style={s.uf1} />
          </BottomBar>
        ) : (
          <ActionBar
            row={{ id }}
            of={[
              { label: '取消', when: () => answerable, run: leave },
              { label: '申诉', when: () => waits, run: () => set({ appealing: true }) },
              {
                label: '确认',
                when: () => answerable,
                confirm: waits
                  ? {
                      title: '考核通知单确认',
                      content:
                        '请确定已经完成考核通知单的核对，后续将根据其明细做政策规则处罚，请知悉。',
                    }
                  : undefined,
                send: () => agree(id),
                done: '确认成功',
                leaves: true,
                main: true,
              },
            ]}
          />
        );
      }}
    />
  );
}
