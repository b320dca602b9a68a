import {
  EmptyData,
  FullWidthImage,
  MainButton,
  Page,
  AtomicStyles as s,
  useLeave,
  useParams,
} from '../../ComponentLibrary';
import { loadOwnPosterUrl } from './posters/poster';

/** Shows the policy of a poster template, or a preview of the store's own poster. */
export default function TemplatePolicyDetails() {
  const { imgUrl, showButton, id } = useParams<'TemplatePolicyDetails'>();
  const leave = useLeave();
  return (
    <Page title="模板政策详情">
      {imgUrl ? (
        <FullWidthImage url={showButton ? imgUrl : () => loadOwnPosterUrl(imgUrl, id)} />
      ) : (
        <EmptyData type="暂无数据" style={[s.uf1, { position: 'relative' }]} />
      )}
      {showButton && <MainButton label="我已知晓" onPress={leave} />}
    </Page>
  );
}
