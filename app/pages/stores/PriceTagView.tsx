import { NoteBar, Page, PictureBar, useParams, WebContent } from '../../ComponentLibrary';
import { HostConfig } from '../../core/HostConfig';

export default function PriceTagView() {
  const { url = '' } = useParams<'PriceTagView'>();
  return (
    <Page title="查看价签">
      {/* The page expects the picture's URL without encoding. */}
      <WebContent url={`${HostConfig.portalSite}/#/pricePreviewApp?img=${url}`} />
      <NoteBar>*非O2O店铺无二维码展示</NoteBar>
      <PictureBar url={url} shareLabel="转发" />
    </Page>
  );
}
