import { Page, PictureBar, useParams, WebContent } from '../../ComponentLibrary';

/** What an end user gets in place of paper. */
export default function ElectronicReceipt() {
  const { url = '' } = useParams<'ElectronicReceipt'>();
  return (
    <Page title="电子小票">
      <WebContent url={url} />
      <PictureBar url={url} />
    </Page>
  );
}
