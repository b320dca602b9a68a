import { useEffect } from 'react';
import { openBeside } from '../../components/openBeside';
import { WebPage } from '../../components/screen/WebPage';
import { showFailure } from '../../core/controls/Button';

interface Props {
  title?: string;
  url?: string;
}

/** Where a statement is sealed, or seen as it was sealed: a page of the sealing service. */
export function SealingPage({ title, url }: Props) {
  useEffect(() => {
    // In a browser the service may refuse to be shown within another page.
    if (url) openBeside(url, () => {}).catch(showFailure);
  }, [url]);
  return <WebPage title={title} url={url} />;
}
