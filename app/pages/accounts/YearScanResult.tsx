import { NavigationService, useLeave, WebPage } from '../../ComponentLibrary';
import { useStoreState } from '../../core/store';

/** The page of the campaign whose code was scanned last. */
export default function YearScanResult() {
  const { yearScanResult, account } = useStoreState(state => state.userModel);
  const leave = useLeave();
  const page = String(yearScanResult || '');
  const who = encodeURIComponent(account?.account ?? '');

  /** The page sends "true" to be closed, or else a phone number: for that a new customer is entered. */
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
