import type { ReactNode } from 'react';
import { EStatementClient as api, finance } from '../../../api';
import type { Id } from '../../../api/records/common';
import { DetailScreen, Toast, useParams } from '../../../ComponentLibrary';
import { whileBusy } from '../../../core/kit/whileBusy';
import { NavigationService } from '../../../core/NavigationService';
import type { StatementKind } from './kinds';

/** Both services return the URL of a page. Only code 0 means that there is one. */
const requestOptions = { ok: ({ code }: { code?: string | number }) => Number(code) === 0 };

interface Signed<T> {
  sheet: T;
  /** Both parties have signed, so the statement can only be viewed. */
  isSigned: boolean;
  /** There is a sealed document to view, whether or not both parties have signed. */
  isSealed?: boolean;
  /** The sealing service's id of the sealed document. */
  caFid?: string;
}

interface Props<T> {
  kind: StatementKind;
  load: (id: Id) => Promise<Signed<T>>;
  children: (sheet: T) => ReactNode;
}

/** The page on which the dealer seals a statement, or opens the sealed one. */
export function SigningPage<T>({ kind, load, children }: Props<T>) {
  const { id = '' } = useParams<{ id: Id }>();
  const { create, method, docType, viewType, ssqReturnUrl, signature, showsLoading } = kind.seal;
  const common = { rowId: id, typeCode: '10' };

  const show = (uri: string) => NavigationService.navigate('Signature', { type: signature, uri });
  async function sign() {
    const { url } = await whileBusy(
      finance(create, { ...common, docType, ssqReturnUrl, method }, requestOptions),
    );
    if (showsLoading) Toast.loading('签章中，请稍后！', 1);
    show(url);
  }
  async function view({ caFid }: Signed<T>) {
    const { url } = await whileBusy(
      finance(
        api.rsRbAppSheet_getAppSignatureViewSsq_POST,
        { ...common, docType: viewType, caFid, method: 'getAppSignatureViewSsq' },
        requestOptions,
      ),
    );
    show(url);
  }
  return (
    <DetailScreen<Signed<T>>
      title={kind.title}
      load={() => load(id)}
      reloadOn="focus"
      actions={[
        { label: '签章', when: ({ isSigned }) => !isSigned, run: sign, main: true },
        {
          label: '查看',
          when: ({ isSigned, isSealed }) => isSigned || isSealed,
          run: view,
          main: true,
        },
      ]}
    >
      {({ sheet }) => children(sheet)}
    </DetailScreen>
  );
}
