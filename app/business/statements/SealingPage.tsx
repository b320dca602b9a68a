import { useEffect, useState } from 'react';
import { openExternalPage } from '../../components/openExternalPage';
import { WebPage } from '../../components/screen/WebPage';
import { showFailure } from '../../core/controls/Button';
import { isWeb } from '../../core/PlatformFlags';

interface Props {
  title?: string;
  url?: string;
}

/** Opens a page of the sealing service, on which a statement is sealed or shown. */
export function SealingPage({ title, url }: Props) {
  const [returns, setReturns] = useState(0);
  useEffect(() => {
    // Browsers may not be allowed to embed the service, so they also open it in a window of its own.
    if (url && isWeb) openExternalPage(url, () => {}).then(() => setReturns(1), showFailure);
  }, [url]);
  // The user may have sealed the statement in that window, so the page is loaded again.
  return <WebPage key={returns} title={title} url={url} />;
}
