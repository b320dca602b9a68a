import { useState } from 'react';
import { View } from 'react-native';
import {
  FileUpload,
  FileUploadAlong,
  FileUploadBzbx,
  FileUploadCommon,
  FileUploadPdq,
  FileUploadPWX,
  FileUploadZmd,
  FileUploadZmddb,
  FileuploadVelmora,
  palette,
  AtomicStyles as s,
  Text,
  type UploadItem,
} from '../../../ComponentLibrary';
import { UploadTile } from '../../../components/upload/UploadTile';
import { HostConfig } from '../../../core/HostConfig';
import { showImages } from '../../../core/popups/dialogs';
import { Section } from './Section';

const picture = (productId: number): UploadItem => ({
  path: HostConfig.splicingImageUrl({ productId }),
});
const pictures = [picture(30003), picture(30006)];

/** The form keeps the list of files. */
function ControlledUpload() {
  const [list, setList] = useState<UploadItem[]>([]);
  return (
    <>
      <FileUploadBzbx maxLength={3} paths={list} onChange={setList} />
      <Text style={s.color(palette.muted)}>{list.length} 个文件</Text>
    </>
  );
}

export const Uploads = () => (
  <>
    <Section title="FileUpload: empty">
      <FileUpload maxLength={6} />
    </Section>
    <Section title="FileUploadAlong: sent with its form">
      <FileUploadAlong maxLength={6} />
    </Section>
    <Section title="FileUploadBzbx: kept by a form">
      <ControlledUpload />
    </Section>
    <Section title="Uploading, and a video">
      <View style={s.udr}>
        <UploadTile address={pictures[0]?.path} share={0.42} onRemove={() => {}} />
        <UploadTile address={pictures[1]?.path} share={1} onRemove={() => {}} />
        <UploadTile address="" video onPress={() => {}} onRemove={() => {}} />
      </View>
    </Section>
    <Section title="FileUploadZmd: several at once, with a sample">
      <FileUploadZmd
        maxLength={5}
        paths={pictures}
        sampleImg
        sampleUri={picture(30009).path}
        sampleTitle="活动现场照片示例"
        imageViewer={url => showImages([url])}
        onPreview={url => showImages([url])}
      />
    </Section>
    <Section title="FileUploadCommon: full, and only shown">
      <FileUploadCommon maxLength={2} paths={pictures} />
      <FileUploadCommon maxLength={5} paths={pictures} editable={false} />
    </Section>
    <Section title="FileUploadPdq, FileUploadPWX, FileUploadZmddb">
      <FileUploadPdq maxLength={3} />
      <FileUploadPWX paths={{ url: picture(30012).path }} />
      <FileUploadZmddb fileType="deposit" />
    </Section>
    <Section title="FileuploadVelmora: types 1 to 5">
      <View style={[s.udr, s.uWrap]}>
        {['1', '2', '3', '4', '5'].map(type => (
          <FileuploadVelmora key={type} type={type} />
        ))}
      </View>
    </Section>
  </>
);
