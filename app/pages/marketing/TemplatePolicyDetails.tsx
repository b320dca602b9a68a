import {
  EmptyData,
  FullWidthImage,
  MainButton,
  Page,
  AtomicStyles as s,
  useLeave,
  useParams,
} from '../../ComponentLibrary';
import { ownPoster } from './posters/flow';

/** The policy behind a template, or the store's own poster as the back end makes it. */
export default function TemplatePolicyDetails() {
  const { imgUrl, showButton, id } = useParams<'TemplatePolicyDetails'>();
  const leave = useLeave();
  return (
    <Page title="模板政策详情">
      {imgUrl ? (
        <FullWidthImage url={showButton ? imgUrl : () => ownPoster(imgUrl, id)} />
      ) : (
        <EmptyData type="暂无数据" style={[s.uf1, { position: 'relative' }]} />
      )}
      {showButton && <MainButton label="我已知晓" onPress={leave} />}
    </Page>
  );
}
