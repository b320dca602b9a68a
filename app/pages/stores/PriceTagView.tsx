import { NoteBar, Page, PictureBar, useParams, WebContent } from '../../ComponentLibrary';
import { HostConfig } from '../../core/HostConfig';

/** One price tag as it will hang in the store. */
export default function PriceTagView() {
  const { url = '' } = useParams<'PriceTagView'>();
  return (
    <Page title="查看价签">
      {/* The page reads the picture's address as it stands. */}
      <WebContent url={`${HostConfig.portalSite}/#/pricePreviewApp?img=${url}`} />
      <NoteBar>*非O2O店铺无二维码展示</NoteBar>
      <PictureBar url={url} share="转发" />
    </Page>
  );
}
