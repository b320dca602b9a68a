import { useState } from 'react';
import { View } from 'react-native';
import { MainApiClient as api, ask, type Option } from '../../api';
import type { UnshownModel } from '../../api/records/samples';
import { noticeRefusal } from '../../components/refusals';
import { askForm } from '../../components/screen/askForm';
import { Card } from '../../components/screen/Card';
import { AskToLeave } from '../../components/screen/form/leaving';
import { ListScreen } from '../../components/screen/ListScreen';
import type { Batch } from '../../components/screen/list/useBatch';
import { NoteBar } from '../../components/screen/NoteBar';
import { FileUploadPWX } from '../../components/upload/uploaders';
import type { UploadItem } from '../../components/upload/useUploads';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Image } from '../../core/controls/Image';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { chooseBothHint, type StoreTerms, storeAndGroup } from './criteria';
import { type SampleStore, submitSamples } from './submit';

/** A model that the store has sold, but doesn't have on display. */
interface Model extends UnshownModel {
  store: SampleStore;
  group: Option;
}

/** The pictures of models that aren't submitted yet, by `pictureKey`. */
type ModelPictures = Record<string, UploadItem | undefined>;

const listKey = ({ store, group }: StoreTerms) => `${store?.key} ${group?.key} `;
const pictureKey = (model: Model) => listKey(model) + model.zzprdmodel;

async function modelsOf({ store, group }: StoreTerms): Promise<Model[]> {
  if (!store || !group) return [];
  const fields = { shopInfoId: store.key, matklCode: `${group.key}` };
  const [result] = await ask(api.prototype_queryPrototypeCanPutAwayProductListnd_GET, fields, {
    ok: [0],
  });
  return (result?.list ?? []).map(model => ({ ...model, store, group }));
}

const batchFor = (pictures: ModelPictures): Batch<Model> => ({
  actions: [
    {
      label: '提交申请',
      emptyMessage: '请至少选择一个型号',
      confirm: {
        content: '下沉门店上样申请无审批流程，提交后即上样成功，是否确认提交？',
        cancel: '我再想想',
      },
      send(models) {
        const [{ store }] = models as [Model];
        const samples = models.map(model => ({
          modeName: model.zzprdmodel,
          yjCheckPicture: pictures[pictureKey(model)]?.fileName ?? '',
        }));
        return noticeRefusal(submitSamples('show', store, samples));
      },
      done: '提交成功',
    },
  ],
});

async function askPicture({ zzprdmodel }: Model, picture?: UploadItem) {
  const values = await askForm<{ pictures: UploadItem[] }>('上传效果图', {
    fields: [
      {
        kind: 'photos',
        key: 'pictures',
        label: zzprdmodel,
        uploader: FileUploadPWX,
        max: 1,
        note: '注：上传图片任意格式，附件大小不超过20M',
      },
    ],
    initial: { pictures: picture ? [picture] : [] },
  });
  return values ? values.pictures[0] : picture;
}

interface CardProps {
  model: Model;
  picture?: UploadItem;
  onPicture: (picture?: UploadItem) => void;
}

const ModelCard = ({ model, picture, onPicture }: CardProps) => (
  <Card style={[s.udr, s.uac, { gap: 10 }]}>
    {picture && <Image source={{ uri: picture.url }} style={[s.w(44), s.h(44), s.radiusA(6)]} />}
    <View style={s.uf1}>
      <Text numberOfLines={1} style={[s.fSize(14), s.lh(20), s.color(palette.ink)]}>
        {model.zzprdmodel}
      </Text>
      <Text style={[s.fSize(12), s.lh(17), s.color(palette.muted)]}>{model.matklName}</Text>
    </View>
    <Button
      onPress={() => askPicture(model, picture).then(onPicture)}
      style={[s.h(40), s.mtb(-4), s.pl(12), s.ujc]}
    >
      <Text style={[s.fSize(13), s.color(palette.accent)]}>上传</Text>
    </Button>
  </Card>
);

/** Lets stores in small towns put models on display that they have sold. This needs no approval. */
export function SinkSample() {
  const [pictures, setPictures] = useState<ModelPictures>({});
  const setPicture = (model: Model, picture?: UploadItem) =>
    setPictures(previous => ({ ...previous, [pictureKey(model)]: picture }));

  /** Models that are no longer in their list are on display, even if the answer to that was lost. */
  async function load(terms: StoreTerms) {
    const models = await modelsOf(terms);
    const keys = models.map(pictureKey);
    const isSubmitted = (key: string) => key.startsWith(listKey(terms)) && !keys.includes(key);
    setPictures(previous =>
      Object.fromEntries(Object.entries(previous).filter(([key]) => !isSubmitted(key))),
    );
    return { list: models, totalPage: 1 };
  }
  return (
    <>
      <ListScreen<Model>
        bar={storeAndGroup}
        header={<NoteBar>该门店未上样的已动销型号</NoteBar>}
        load={load}
        keyOf={({ zzprdmodel }) => zzprdmodel}
        row={model => (
          <ModelCard
            model={model}
            picture={pictures[pictureKey(model)]}
            onPicture={picture => setPicture(model, picture)}
          />
        )}
        batch={batchFor(pictures)}
        empty="暂无数据"
        emptyText={({ store, group }) =>
          store && group ? '暂无产品信息~' : `暂无产品信息~\n${chooseBothHint}`
        }
      />
      {Object.values(pictures).some(Boolean) && <AskToLeave values={pictures} />}
    </>
  );
}
