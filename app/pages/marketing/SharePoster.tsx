import { FullWidthImage, MainButton, Page, useParams } from '../../ComponentLibrary';
import { savePoster } from './posters/poster';

/** Shows the poster of an activity, and saves it in the album. */
export default function SharePoster() {
  const { imgUrl = '' } = useParams<'SharePoster'>();
  return (
    <Page title="分享海报">
      <FullWidthImage url={imgUrl} />
      <MainButton label="下载海报" onPress={() => savePoster(imgUrl)} />
    </Page>
  );
}
