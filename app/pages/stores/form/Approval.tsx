import { MainApiClient as api, ask } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { ApprovalStep } from '../../../api/records/stores';
import { Card, palette, StepBar, AtomicStyles as s, Text } from '../../../ComponentLibrary';
import { useAnswer } from '../../../core/frames/useAnswer';
import { settings } from '../../../core/settings';

const iconAt = (index: number, lastIndex: number) => {
  if (index === lastIndex) return 'sslc_correct';
  return index ? 'sslc_fzbz' : 'sslc_start';
};

/** All steps up to the last finished one are done, even if the back end says otherwise. */
export function approvalSteps(nodes: ApprovalStep[]) {
  const lastFinished = nodes.findLastIndex(({ isFinish }) => Number(isFinish) === 1);
  return nodes.map(({ activityName: title }, index) => ({
    title,
    icon: iconAt(index, nodes.length - 1),
    done: index <= lastFinished,
  }));
}

const loadSteps = (processInstID: string) =>
  ask(api.flow_queryProcessRoutend_POST, {
    processInstID,
    processDefName: settings.storeFlow,
    condition: { isFront: 1 },
  });

const loadComments = (processInstID: string) =>
  ask(api.flow_queryOptMsgsByProcessInstIDnd_POST, {
    processInstID,
    pageCond: { begin: 0, length: 10000, isCount: true },
  });

/** The steps of a store's approval, and the last comment on it. */
export function Approval({ id }: { id: Id }) {
  const steps = useAnswer(id, () => loadSteps(`${id}`)).value;
  const lastComment = useAnswer(id, () => loadComments(`${id}`)).value?.at(-1)?.content;
  if (!steps?.length && !lastComment) return null;
  return (
    <Card>
      {!!steps?.length && <StepBar steps={approvalSteps(steps)} />}
      {!!lastComment && (
        <Text style={[s.mt(8), s.fSize(13), s.lh(18), s.color(palette.body)]}>
          审批意见：{lastComment}
        </Text>
      )}
    </Card>
  );
}
