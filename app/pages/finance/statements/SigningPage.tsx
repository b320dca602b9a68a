import type { ReactNode } from 'react';
import { EStatementClient as api, finance } from '../../../api';
import type { Id } from '../../../api/records/common';
import { DetailScreen, Toast, useParams } from '../../../ComponentLibrary';
import { NavigationService } from '../../../core/NavigationService';
import type { StatementKind } from './kinds';

/** Both services answer with the address of a page, as long as there is one. */
const ready = { ok: ({ code }: { code?: string | number }) => Number(code) === 0 };

interface Signed<T> {
  sheet: T;
  /** Both have agreed; then it can only be looked at. */
  signed: boolean;
  /** What the sealing service calls the sealed document. */
  caFid?: string;
}

interface Props<T> {
  kind: StatementKind;
  load: (id: Id) => Promise<Signed<T>>;
  children: (sheet: T) => ReactNode;
}

/** A statement as it is sealed: the dealer seals it here, or sees what was sealed. */
export function SigningPage<T>({ kind, load, children }: Props<T>) {
  const { id = '' } = useParams<{ id: Id }>();
  const { create, method, docType, viewType, ssqReturnUrl, signature, waits } = kind.seal;
  const common = { rowId: id, typeCode: '10' };

  const show = (uri: string) => NavigationService.navigate('Signature', { type: signature, uri });
  async function sign() {
    const { url } = await finance(create, { ...common, docType, ssqReturnUrl, method }, ready);
    if (waits) Toast.loading('签章中，请稍后！', 1);
    show(url);
  }
  async function view({ caFid }: Signed<T>) {
    const { url } = await finance(
      api.rsRbAppSheet_getAppSignatureViewSsq_POST,
      { ...common, docType: viewType, caFid, method: 'getAppSignatureViewSsq' },
      ready,
    );
    show(url);
  }
  return (
    <DetailScreen<Signed<T>>
      title={kind.title}
      load={() => load(id)}
      reloadOn="focus"
      actions={[
        { label: '签章', when: ({ signed }) => !signed, run: sign, main: true },
        { label: '查看', when: ({ signed }) => signed, run: view, main: true },
      ]}
    >
      {({ sheet }) => children(sheet)}
    </DetailScreen>
  );
}
