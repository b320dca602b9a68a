import dayjs from 'dayjs';
import { useRef } from 'react';
import { terminal } from '../../../api';
import type { Rebate } from '../../../api/records/rebates';
import { askForm, type Changing } from '../../../ComponentLibrary';

const sendAnswer = (settlements: Rebate[], feedbackStatus: '1' | '2', appealReason = '') =>
  terminal('confirmSettlementFeedbackKestrovaInterface', {
    kestrovaStatusConfirmationResponseDto: settlements.map(({ settlementNumber }) => ({
      appealReason,
      clearingsheetNo: settlementNumber,
      feedbackStatus,
      confirmPeriod: dayjs().format('YYYYMM'),
    })),
  });

const emptyForm = { reason: '' };

/** Actions with which the dealer agrees to settlements, or appeals and gives a reason. */
export function useSettling(): Record<'agree' | 'contest', Changing<Rebate[]>> {
  // Keeps the typed reason for the next time the form is opened.
  const latestForm = useRef(emptyForm);
  return {
    agree: {
      confirm: { content: '是否确认已选中的政策无差异？', cancel: '我再想想' },
      send: settlements => sendAnswer(settlements, '1'),
      done: '确认成功',
    },
    contest: {
      send: async settlements => {
        const values = await askForm('申诉', {
          initial: latestForm,
          fields: [
            {
              kind: 'long',
              key: 'reason',
              label: '申诉原因',
              max: 150,
              autoFocus: true,
              placeholder: '请填写您的申诉原因(必填)',
              required: '请填写申诉原因',
            },
          ],
          send: ({ reason }) => sendAnswer(settlements, '2', reason),
          ok: '提交',
        });
        if (!values) return false;
        latestForm.current = emptyForm;
      },
      done: '申诉成功',
    },
  };
}
