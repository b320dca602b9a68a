import { useEffect } from 'react';
import { openExternalPage } from '../../components/openExternalPage';
import { WebPage } from '../../components/screen/WebPage';
import { showFailure } from '../../core/controls/Button';

interface Props {
  title?: string;
  url?: string;
}

/** Opens a page of the sealing service, on which a statement is sealed or shown. */
export function SealingPage({ title, url }: Props) {
  useEffect(() => {
    // Browsers may not be allowed to embed the service, so they open it in a window of its own.
    if (url) openExternalPage(url, () => {}).catch(showFailure);
  }, [url]);
  return <WebPage title={title} url={url} />;
}
