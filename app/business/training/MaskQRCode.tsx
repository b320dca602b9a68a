import { View } from 'react-native';
import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import { saveImageToAlbum } from '../../components/album';
import { mustExist } from '../../components/screen/mustExist';
import { Pill } from '../../components/screen/Pill';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Image } from '../../core/controls/Image';
import { Text } from '../../core/controls/Text';
import { useAnswer } from '../../core/frames/useAnswer';
import { useOnChange } from '../../core/frames/useOnChange';
import { Toast } from '../../core/kit';
import { palette } from '../../core/palette';
import { Mask } from '../../core/popups/Mask';
import { open } from '../../core/popups/open';

interface Props {
  visible: boolean;
  taskId?: Id;
  /** Number of the training within the task. */
  num?: Id;
  title: string;
  /** Called when the code was saved, when the popup is closed, and if there is no code. */
  closeCallBack: () => void;
}

/**
 * A QR code that opens a questionnaire for those who were trained.
 * @deprecated Use `showTrainingCode`.
 */
export function MaskQRCode({ visible, taskId, num, title, closeCallBack }: Props) {
  const key = visible && !!taskId && !!num && `${taskId} ${num}`;
  const { value, failure } = useAnswer<string>(key, async () =>
    mustExist(await ask(api.baseSurveyQuestion_genTrainQRnd_GET, { taskId, num })),
  );
  useOnChange([failure], () => {
    if (!failure) return;
    Toast.fail(failure);
    closeCallBack();
  });

  const address = `data:image/png;base64,${value}`;
  return (
    <Mask transparent closable visible={!!value} title={title} onClose={closeCallBack}>
      <Text style={[s.plr(20), s.fSize(16), s.lh(22), s.utxc, s.color(palette.ink)]}>{title}</Text>
      <View
        style={[
          ...[s.w(160), s.h(160), s.mtb(16), s.uSelfCenter, s.uac, s.ujc],
          ...[s.radiusA(8), s.ba(1), s.bdColor(palette.line)],
        ]}
      >
        <Image source={{ uri: address }} style={[s.w(130), s.h(130)]} />
      </View>
      <Pill
        label="保存二维码"
        onPress={async () => {
          if (await saveImageToAlbum(address)) closeCallBack();
        }}
      />
    </Mask>
  );
}

/** Shows the code until it is saved or closed. */
export const showTrainingCode = (taskId: Id, num: Id) =>
  open(close => (
    <MaskQRCode
      visible
      taskId={taskId}
      num={num}
      title="通过微信扫描进行培训评价"
      closeCallBack={() => close()}
    />
  ));
