import { Page, useParams, WebContent } from '../../ComponentLibrary';
import { useStoreState } from '../../core/store';

/** A task of those who look after a region. After another sign-in it is loaded anew. */
export default function GridTasksWebView() {
  const { url } = useParams<'GridTasksWebView'>();
  const signedIn = useStoreState(({ userModel }) => userModel.LoginTime);
  return (
    <Page title="详情">
      <WebContent key={signedIn} url={url} geolocationEnabled />
    </Page>
  );
}
