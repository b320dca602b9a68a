import { useRef } from 'react';
import { mall, type Option, ShopMallSession } from '../../api';
import type { Id } from '../../api/records/common';
import {
  Card,
  FormScreen,
  Link,
  NoteBar,
  openDocument,
  ShownError,
  useLeave,
  useParams,
} from '../../ComponentLibrary';
import { isOne } from '../../core/CommonUtils';
import { settings } from '../../core/settings';
import { payeeFields } from './payee/fields';
import { isPayeeReviewed, type Payee, payeeOf, statementOf } from './payee/payee';

export interface Params {
  /** The session of the shop whose data it is: that shop isn't open yet, and the app in another one. */
  shopMsid: string;
  o2oShopId: Id;
  /** "1": it is under review. */
  isReadonly: string;
  callBack?: () => void;
}

/** The mall says in an answer of its own what it doesn't like. */
async function agreed<Answer extends { message?: string }>(asked: Promise<Answer>) {
  const answer = await asked;
  if (answer.message) throw new ShownError(answer.message);
  return answer;
}

async function download() {
  if (!(await openDocument(settings.payeeDocument, '开票资料模板.docx')))
    throw new ShownError('下载失败，请重试');
}

/** A shop states who gets its money and its invoices; it opens once the mall has looked at that. */
export default function SupplementaryInfomation() {
  const { shopMsid: msid, o2oShopId = '', isReadonly, callBack } = useParams<Params>();
  const locked = isOne(isReadonly);
  const leave = useLeave();
  const known = useRef<Option[]>([]);

  async function taxTypes() {
    if (!known.current.length) known.current = await ShopMallSession.taxTypes();
    return known.current;
  }
  const stated = () => agreed(mall('velmoraApiCustomerDetail', { msid, restful: `/${o2oShopId}` }));

  async function load() {
    // The sheet asks for them again.
    const types = await taxTypes().catch(() => undefined);
    return payeeOf(await stated(), types);
  }
  async function send(payee: Payee) {
    const data = statementOf(payee);
    await agreed(mall('velmoraCustomerDetailConfirm', { msid, data })).catch(async failure => {
      // Without an answer the record tells whether it has arrived.
      if (failure instanceof ShownError || !(await stated().then(isPayeeReviewed, () => false)))
        throw failure;
    });
  }
  return (
    <FormScreen<Payee>
      title="店铺收款与开票信息"
      load={load}
      locked={locked}
      header={({ notice }) => !!notice && <NoteBar>{notice}</NoteBar>}
      fields={payeeFields({ shopMsid: msid, locked, taxTypes })}
      sendLabel="确认提交"
      confirm={{
        title: '确认店铺收款信息无误？',
        content: '如信息有误导致的经济损失将由您自行承担！',
        cancel: '我再想想',
      }}
      send={send}
      done="提交成功"
      afterwards={() => {
        leave();
        callBack?.();
      }}
    >
      {() =>
        !!settings.payeeDocument &&
        !locked && (
          <Card>
            <Link label="下载开票资料模板" onPress={download} />
          </Card>
        )
      }
    </FormScreen>
  );
}
