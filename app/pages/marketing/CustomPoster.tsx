import { useState } from 'react';
import {
  BottomBar,
  Card,
  FileUploadZmd,
  NavigationService,
  Page,
  Pill,
  Refused,
  ScrollView,
  AtomicStyles as s,
  showImages,
  Text,
  useParams,
} from '../../ComponentLibrary';
import { settings } from '../../core/settings';
import { keepPoster, type PosterFlow, useChoosing } from './posters/flow';

/** A store puts up a poster of its own, made from the sample. */
export default function CustomPoster() {
  const { poster = '', attachmentId = '', id } = useParams<PosterFlow>();
  const [pictures, setPictures] = useState(
    poster ? [{ path: poster, businessId: attachmentId }] : [],
  );
  const choose = useChoosing();

  function uploaded() {
    const [picture] = pictures;
    if (!picture) throw new Refused('请上传海报');
    return picture;
  }
  return (
    <Page title="自定义海报">
      <ScrollView style={s.uf1}>
        <Card title="上传海报">
          <FileUploadZmd
            maxLength={1}
            paths={pictures}
            onChange={([{ path = '', businessId = '' } = {}]) =>
              setPictures(path ? [{ path, businessId }] : [])
            }
            sampleImg={!!settings.posterSample}
            sampleUri={settings.posterSample}
            sampleTitle="模板预览"
            imageViewer={address => void showImages([address], 0, keepPoster)}
          />
          <Text style={[s.mt(12), s.fSize(12), s.lh(18), s.color('#86909C')]}>
            使用说明：请下载样例结合活动进行修改，但小程序码的位置请勿改动
          </Text>
        </Card>
      </ScrollView>
      <BottomBar>
        <Pill
          plain
          waits
          label="预览海报"
          onPress={() =>
            NavigationService.navigate('TemplatePolicyDetails', {
              ...{ title: '海报模板自定义', showButton: false },
              ...{ imgUrl: uploaded().path, id },
            })
          }
          style={s.uf1}
        />
        <Pill
          label="确认使用"
          onPress={() => {
            const { path, businessId } = uploaded();
            return choose({ poster: path, attachmentId: businessId });
          }}
          style={s.uf1}
        />
      </BottomBar>
    </Page>
  );
}
