import { useEffect } from 'react';
import { Toast, useParams, WebPage } from '../../ComponentLibrary';
import { messageOf } from '../../core/Refused';
import { newWindow } from '../../platform/newWindow';

const titles: Record<string, string> = { zcdz: '政策电子签章', zc: '政策核对单签章' };

/** Where a statement is sealed, or seen as it was sealed: a page of the sealing service. */
export default function Signature() {
  const { type = '', uri } = useParams<{ type: string; uri: string }>();
  useEffect(() => {
    // In a browser the service may refuse to be shown within another page.
    if (uri) newWindow?.(uri).catch(failure => Toast.info(messageOf(failure)));
  }, [uri]);
  return <WebPage title={titles[type] ?? '资金电子签章'} url={uri} />;
}
