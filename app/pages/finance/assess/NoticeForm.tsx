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
import { closeUppermost } from '../../../core/kit/popups';
import { whileBusy } from '../../../core/kit/whileBusy';
import { type Appeal, appealLine } from './appeal';
import { agree, assessmentTitle, isAgreed, loadNotice } from './notice';

/** A notice, and the appeals that the dealer may write. */
interface NoticeValues {
  /** The back end's whole answer. Its status shows whether the dealer has responded. */
  sheet: Assessment;
  notice: Assessment;
  appealing: boolean;
  appeals: Appeal[];
}

interface Props {
  /** Finds the notice in the back end's answer, and creates the first appeals. */
  initialValues: (sheet: Assessment) => Pick<NoticeValues, 'notice' | 'appeals'>;
  lines: Omit<LinesField<NoticeValues, Appeal>, 'kind' | 'key'>;
  /** Draws the notice, and the result of an appeal. */
  children: (notice: Assessment) => ReactNode;
}

/** A page with an assessment notice. The dealer agrees to it, or appeals against it. */
export function NoticeForm({ initialValues, lines, children }: Props) {
  const { id = '' } = useParams<{ id: Id }>();
  const [title, setTitle] = useState('考核通知单详情');
  const leave = useLeave();

  async function load(): Promise<NoticeValues> {
    const sheet = await loadNotice(id);
    const initial = initialValues(sheet);
    setTitle(assessmentTitle(initial.notice));
    return { ...initial, sheet, appealing: false };
  }
  async function appeal({ appeals }: NoticeValues) {
    const fields = { id, appealList: appeals.map(appealLine) };
    await whileBusy(
      ask(api.custAssessNotice_appealSumnd_POST, fields, { ok: [0], otherwise: '提交申诉失败' }),
    );
  }
  const fields: Field<NoticeValues>[] = [
    { kind: 'lines', key: 'appeals', shown: ({ appealing }) => appealing, ...lines },
  ];
  return (
    <FormScreen<NoticeValues>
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
        const isWaiting = sheet.noticeStatus === 'ISSUED';
        const canAnswer = isWaiting || notice.noticeStatus === 'APPEALED';
        return appealing ? (
          <BottomBar>
            <Pill
              plain
              // Closing the appeal would stop its uploads.
              waitsForUploads
              label="取消"
              onPress={() => set({ appealing: false })}
              style={s.uf1}
            />
            <Pill label="提交申诉" onPress={submit} style={s.uf1} />
          </BottomBar>
        ) : (
          <ActionBar
            row={{ id }}
            of={[
              { label: '取消', when: () => canAnswer, run: () => closeUppermost() || leave() },
              { label: '申诉', when: () => isWaiting, run: () => set({ appealing: true }) },
              {
                label: '确认',
                when: () => canAnswer,
                confirm: isWaiting
                  ? {
                      title: '考核通知单确认',
                      content:
                        '请确定已经完成考核通知单的核对，后续将根据其明细做政策规则处罚，请知悉。',
                    }
                  : undefined,
                send: () => agree(id),
                done: '确认成功',
                leavesPage: true,
                main: true,
              },
            ]}
          />
        );
      }}
    />
  );
}
