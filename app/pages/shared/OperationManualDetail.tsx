import { useParams, WebPage } from '../../ComponentLibrary';
import { HostConfig } from '../../core/HostConfig';
import { useStoreState } from '../../core/store';

/** An article of the manuals, on the portal's web site. */
export default function OperationManualDetail() {
  const { id = '' } = useParams<'OperationManualDetail'>();
  const account = useStoreState(state => state.userModel.account?.account ?? '');
  const query = new URLSearchParams({ manualId: `${id}`, account, sourceType: 'app' });
  return (
    <WebPage title="操作手册详情" url={`${HostConfig.portalSite}/#/operatingManualH5?${query}`} />
  );
}
