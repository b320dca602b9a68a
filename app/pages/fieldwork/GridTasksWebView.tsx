import { Page, useParams, WebContent } from '../../ComponentLibrary';
import { useStoreState } from '../../core/store';

/** The page of a grid manager's task. Loaded again after a new sign-in. */
export default function GridTasksWebView() {
  const { url } = useParams<'GridTasksWebView'>();
  const loginTime = useStoreState(({ userModel }) => userModel.LoginTime);
  return (
    <Page title="详情">
      <WebContent key={loginTime} url={url} geolocationEnabled />
    </Page>
  );
}
