import { FullWidthImage, MainButton, Page, useParams } from '../../ComponentLibrary';
import { keepPoster } from './posters/flow';

/** The poster of an activity, to take along. */
export default function SharePoster() {
  const { imgUrl = '' } = useParams<'SharePoster'>();
  return (
    <Page title="分享海报">
      <FullWidthImage url={imgUrl} />
      <MainButton label="下载海报" onPress={() => keepPoster(imgUrl)} />
    </Page>
  );
}
