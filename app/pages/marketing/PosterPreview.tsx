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
import { type Printed, templatePoster, useChoosing } from './posters/flow';

/** The poster as it will hang in the store, made anew whenever what is printed on it changes. */
export default function PosterPreview() {
  const flow = useParams<'PosterPreview'>();
  const { storeName = '', storeAddress = '', phone = '' } = flow;
  const [printed, print] = useState<Printed>({ storeName, storeAddress, phone });
  const choose = useChoosing();

  async function edit() {
    const params = { ...flow, ...printed };
    const edited = await askPage<Printed>('EditPosterContent', params, 'previewCallBack');
    if (edited) print(edited);
  }
  return (
    <Page title="海报预览">
      <FullWidthImage key={JSON.stringify(printed)} url={() => templatePoster(flow, printed)} />
      <BottomBar>
        <Pill plain label="编辑门店信息" onPress={edit} style={s.uf1} />
        <Pill
          label="确认使用"
          onPress={() =>
            choose({
              id: flow.templateId,
              posterName: flow.activityTypeName,
              shopName: printed.storeName,
              shopAdress: printed.storeAddress,
              phone: printed.phone,
            })
          }
          style={s.uf1}
        />
      </BottomBar>
    </Page>
  );
}
