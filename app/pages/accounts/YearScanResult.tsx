import { NavigationService, WebPage } from '../../ComponentLibrary';
import { useStoreState } from '../../core/store';

/** Whoever has taken part is sent on with their phone's number; the rest go back. */
function onMessage(text: string) {
  const [done, phone] = text.split('&');
  if (done === 'true') NavigationService.goBack();
  else NavigationService.open('UserEntry', { phone, sourceName: '禧雲年' });
}

/** The page of the campaign whose code was scanned last. */
export default function YearScanResult() {
  const { yearScanResult, account } = useStoreState(state => state.userModel);
  const page = String(yearScanResult || '');
  const who = encodeURIComponent(account?.account ?? '');
  return (
    <WebPage
      url={page && `${page}&system=qvz&account=${who}`}
      trusted={{ origin: page, onMessage }}
    />
  );
}
