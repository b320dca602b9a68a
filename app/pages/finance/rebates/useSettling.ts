import dayjs from 'dayjs';
import { useRef } from 'react';
import { terminal } from '../../../api';
import type { Rebate } from '../../../api/records/rebates';
import { askForm, type Changing } from '../../../ComponentLibrary';

const answer = (settlements: Rebate[], feedbackStatus: '1' | '2', appealReason = '') =>
  terminal('confirmSettlementFeedbackKestrovaInterface', {
    kestrovaStatusConfirmationResponseDto: settlements.map(({ settlementNumber }) => ({
      appealReason,
      clearingsheetNo: settlementNumber,
      feedbackStatus,
      confirmPeriod: dayjs().format('YYYYMM'),
    })),
  });

const blank = { reason: '' };

/** What the dealer can answer to settlements: it agrees to them, or says why it doesn't. */
export function useSettling(): Record<'agree' | 'contest', Changing<Rebate[]>> {
  // What was typed is still there when the sheet is opened again.
  const typed = useRef(blank);
  return {
    agree: {
      confirm: { content: '是否确认已选中的政策无差异？', cancel: '我再想想' },
      send: settlements => answer(settlements, '1'),
      done: '确认成功',
    },
    contest: {
      send: async settlements => {
        const said = await askForm('申诉', {
          initial: typed,
          fields: [
            {
              kind: 'long',
              key: 'reason',
              label: '申诉原因',
              max: 150,
              focused: true,
              placeholder: '请填写您的申诉原因(必填)',
              required: '请填写申诉原因',
            },
          ],
          send: ({ reason }) => answer(settlements, '2', reason),
          ok: '提交',
        });
        if (!said) return false;
        typed.current = blank;
      },
      done: '申诉成功',
    },
  };
}
