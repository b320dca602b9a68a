import { useRef } from 'react';
import { mall, type Option, ShopMallSession } from '../../api';
import type { Id } from '../../api/records/common';
import {
  Card,
  FormScreen,
  inMallSession,
  Link,
  NoteBar,
  openDocument,
  ShownError,
  useLeave,
  useParams,
} from '../../ComponentLibrary';
import { isOne } from '../../core/CommonUtils';
import { settings } from '../../core/settings';
import { session } from '../../core/store';
import { payeeFields } from './payee/fields';
import { isPayeeReviewed, type Payee, payeeOf, statementOf } from './payee/payee';

export interface Params {
  /** The session of this shop, which isn't open yet. The app itself is signed in for another one. */
  shopMsid: string;
  o2oShopId: Id;
  /** The store's id in the maker's customer system. */
  kdvShopId: Id;
  /** "1": the data is under review, and can't be changed. */
  isReadonly: string;
  callBack?: () => void;
}

/** Resolves with the answer, or throws its message, with which the mall refuses the data. */
async function acceptedAnswer<Answer extends { message?: string }>(request: Promise<Answer>) {
  const answer = await request;
  if (answer.message) throw new ShownError(answer.message);
  return answer;
}

async function download() {
  if (!(await openDocument(settings.payeeDocument, '开票资料模板.docx')))
    throw new ShownError('下载失败，请重试');
}

/** Form for a shop's payment and invoice data. The shop opens once the mall has reviewed it. */
export default function SupplementaryInfomation() {
  const {
    shopMsid = '',
    o2oShopId = '',
    kdvShopId = '',
    isReadonly,
    callBack,
  } = useParams<Params>();
  const msid = useRef(shopMsid);
  const isLocked = isOne(isReadonly);
  const leave = useLeave();
  const loadedTaxTypes = useRef<Option[]>([]);

  async function loadTaxTypes() {
    if (!loadedTaxTypes.current.length) loadedTaxTypes.current = await ShopMallSession.taxTypes();
    return loadedTaxTypes.current;
  }
  async function signIn() {
    const { customer, account } = session();
    const login = await ShopMallSession.loginV3(customer?.id ?? '', kdvShopId, account?.account);
    msid.current = login.msid;
  }
  const loadPayee = () =>
    inMallSession(
      () =>
        acceptedAnswer(
          mall('velmoraApiCustomerDetail', { msid: msid.current, restful: `/${o2oShopId}` }),
        ),
      signIn,
    );
  /** The shop's session. It is a new one if the mall has ended the last while the form was filled in. */
  const currentSession = () =>
    loadPayee()
      .catch(() => {})
      .then(() => msid.current);

  async function load() {
    // After a failure, the field loads them again.
    const types = await loadTaxTypes().catch(() => undefined);
    return payeeOf(await loadPayee(), types);
  }
  async function send(payee: Payee) {
    const fields = { msid: await currentSession(), data: statementOf(payee) };
    await acceptedAnswer(mall('velmoraCustomerDetailConfirm', fields)).catch(async failure => {
      if (failure instanceof ShownError) throw failure;
      // After a lost answer, the stored data shows whether the request succeeded.
      const storedPayee = await loadPayee().catch(() => undefined);
      if (!storedPayee || !isPayeeReviewed(storedPayee)) throw failure;
    });
  }
  return (
    <FormScreen<Payee>
      title="店铺收款与开票信息"
      load={load}
      locked={isLocked}
      header={({ notice }) => !!notice && <NoteBar>{notice}</NoteBar>}
      fields={payeeFields({
        shopMsid: msid.current,
        currentSession,
        isLocked,
        taxTypes: loadTaxTypes,
      })}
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
        !isLocked && (
          <Card>
            <Link label="下载开票资料模板" onPress={download} />
          </Card>
        )
      }
    </FormScreen>
  );
}
