import { NavigationService, useLeave, WebPage } from '../../ComponentLibrary';
import { useStoreState } from '../../core/store';

/** The page of the campaign whose code was scanned last. */
export default function YearScanResult() {
  const { yearScanResult, account } = useStoreState(state => state.userModel);
  const leave = useLeave();
  const page = String(yearScanResult || '');
  const who = encodeURIComponent(account?.account ?? '');

  /** Whoever has taken part is sent on with their phone's number; the rest go back. */
  function onMessage(text: string) {
    const [done, phone = ''] = text.split('&');
    if (done === 'true') leave();
    else NavigationService.open('UserEntry', { phone, sourceName: '禧雲年' });
  }

  return (
    <WebPage
      url={page && `${page}&system=qvz&account=${who}`}
      trusted={{ origin: page, onMessage }}
    />
  );
}
