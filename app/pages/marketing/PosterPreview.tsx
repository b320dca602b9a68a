import { useState } from 'react';
import {
  askPage,
  BottomBar,
  FullWidthImage,
  Page,
  Pill,
  AtomicStyles as s,
  useParams,
} from '../../ComponentLibrary';
import { loadTemplatePosterUrl, type PosterTexts, useReturnPoster } from './posters/poster';

/** Preview of a poster. Loaded again whenever the texts on it change. */
export default function PosterPreview() {
  const posterParams = useParams<'PosterPreview'>();
  const { storeName = '', storeAddress = '', phone = '' } = posterParams;
  const [texts, setTexts] = useState<PosterTexts>({ storeName, storeAddress, phone });
  const choose = useReturnPoster();

  async function edit() {
    const params = { ...posterParams, ...texts };
    const newTexts = await askPage<PosterTexts>('EditPosterContent', params, 'previewCallBack');
    if (newTexts) setTexts(newTexts);
  }
  return (
    <Page title="海报预览">
      <FullWidthImage
        key={JSON.stringify(texts)}
        url={() => loadTemplatePosterUrl(posterParams, texts)}
      />
      <BottomBar>
        <Pill plain label="编辑门店信息" onPress={edit} style={s.uf1} />
        <Pill
          label="确认使用"
          onPress={() =>
            choose({
              id: posterParams.templateId,
              posterName: posterParams.activityTypeName,
              shopName: texts.storeName,
              shopAdress: texts.storeAddress,
              phone: texts.phone,
            })
          }
          style={s.uf1}
        />
      </BottomBar>
    </Page>
  );
}
