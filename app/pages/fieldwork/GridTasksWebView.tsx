import { Page, useParams, WebContent } from '../../ComponentLibrary';
import { useStoreState } from '../../core/store';

/** A task of the manager of a region (网格). Loaded again after a new sign-in. */
export default function GridTasksWebView() {
  const { url } = useParams<'GridTasksWebView'>();
  const loginTime = useStoreState(({ userModel }) => userModel.LoginTime);
  return (
    <Page title="详情">
      <WebContent key={loginTime} url={url} geolocationEnabled />
    </Page>
  );
}
