import { useEffect } from 'react';
import { WebPage } from '../../components/screen/WebPage';
import { Toast } from '../../core/kit';
import { messageOf } from '../../core/Refused';
import { newWindow } from '../../platform/newWindow';

interface Props {
  title?: string;
  url?: string;
}

/** Where a statement is sealed, or seen as it was sealed: a page of the sealing service. */
export function SealingPage({ title, url }: Props) {
  useEffect(() => {
    // In a browser the service may refuse to be shown within another page.
    if (url) newWindow?.(url).catch(failure => Toast.info(messageOf(failure)));
  }, [url]);
  return <WebPage title={title} url={url} />;
}
