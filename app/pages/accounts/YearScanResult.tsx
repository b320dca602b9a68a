import { NavigationService, useLeave, WebPage } from '../../ComponentLibrary';
import { useStoreState } from '../../core/store';

/** The page of the campaign whose code was scanned last. */
export default function YearScanResult() {
  const { yearScanResult, account } = useStoreState(state => state.userModel);
  const leave = useLeave();
  const page = String(yearScanResult || '');
  const accountName = encodeURIComponent(account?.account ?? '');

  /** The page sends "true" to be closed. Otherwise it sends the phone number of a new customer. */
  function onMessage(text: string) {
    const [closes, phone = ''] = text.split('&');
    if (closes === 'true') leave();
    else NavigationService.open('UserEntry', { phone, sourceName: '禧雲年' });
  }

  return (
    <WebPage
      url={page && `${page}&system=qvz&account=${accountName}`}
      trusted={{ origin: page, onMessage }}
    />
  );
}
