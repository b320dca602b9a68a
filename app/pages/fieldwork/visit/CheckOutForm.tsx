import { type ReactNode, useRef, useState } from 'react';
import { terminal } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { Store } from '../../../api/records/stores';
import type { CheckProject } from '../../../api/records/visits';
import {
  type Field,
  FileUploadPdq,
  FormScreen,
  gridPosition,
  notice,
  positionOf,
  ShownError,
  showTrainingCode,
  Toast,
  useSteps,
} from '../../../ComponentLibrary';
import { isOne } from '../../../core/CommonUtils';
import { session } from '../../../core/store';
import { assignProblems } from '../inspection/assignProblems';
import { Checklist } from '../inspection/Checklist';
import { signResult } from '../inspection/signResult';
import { locateUserOrThrow } from '../usePlace';
import { findUsedPhotos, photoGroups } from './photos';
import { type VisitEntries, visitRecord } from './record';
import { loadTrainingNum, openVisits, type Training, visitListOf } from './visits';

interface Visit extends VisitEntries {
  projects: CheckProject[];
  passed: Id[];
}

/** The back end checks whether the photo shows the front of a specialty store. */
const ShopFront = (props: object) => <FileUploadPdq {...props} doorHead={1} isSpecialShop="1" />;

const fieldsFor = ({ isSpecialShop }: Store, training?: Training): Field<Visit>[] => [
  ...photoGroups.map(
    ({ key, title, isRequired }): Field<Visit> => ({
      label: title,
      key,
      kind: 'photos',
      max: 3,
      uploader: key === 'doorImg' && isOne(isSpecialShop) ? ShopFront : FileUploadPdq,
      required: isRequired ? `未上传${title}图片` : undefined,
    }),
  ),
  {
    label: '培训状态',
    key: 'training',
    kind: 'photos',
    max: 3,
    uploader: FileUploadPdq,
    shown: () => training,
    required: '未上传培训状态图片',
  },
  {
    label: '培训人数',
    key: 'people',
    kind: 'digits',
    unit: '人',
    shown: () => training,
    required: '未填写培训人数',
  },
  {
    section: '点检',
    key: 'passed',
    kind: 'block',
    draw: ({ projects, passed }, set) => (
      <Checklist projects={projects} passed={passed} onChange={next => set({ passed: next })} />
    ),
  },
];

async function loadForm({ isSpecialShop }: Store): Promise<Visit> {
  const { returnData: projects = [] } = await terminal('findShowList', {
    loginType: 'CS',
    clientSource: 'QVZ',
    storeType: isOne(isSpecialShop) ? '2' : '4',
    roleType: gridPosition(session().account) ? '4' : '3',
  });
  const photos = { doorImg: [], boothImg: [], sampleImg: [], healthImg: [], staffImg: [] };
  return { projects, passed: [], ...photos, training: [], people: '' };
}

interface Props {
  shop: Store;
  training?: Training;
  header: ReactNode;
}

/** Form that ends a visit, with photos and checks. After a failure, a retry continues where it stopped. */
export function CheckOutForm({ shop, training, header }: Props) {
  const { shopId, shopKdvCode: storeCode, shopFullName: storeName } = shop;
  const step = useSteps();
  /** "lost": the end of the visit was sent, but no answer came. */
  const state = useRef<'open' | 'lost' | 'over'>('open');
  /** Everything is saved, and only the failed checks still have to be assigned. */
  const [isSaved, setIsSaved] = useState(false);

  async function checkPhotos(entries: VisitEntries) {
    const usedPhotos = await findUsedPhotos(entries);
    if (!usedPhotos.length) return;
    await notice({ title: '照片重复', content: usedPhotos.join('\n') });
    throw new ShownError('', 'silent');
  }
  const isOver = async () => !(await openVisits(storeCode)).storeVisits.length;

  /** Ends the visit only once: after a lost answer, the open visits show whether it has ended. */
  async function endVisit(entries: VisitEntries) {
    if (state.current !== 'lost' || !(await isOver())) {
      const place = await locateUserOrThrow('位置获取失败，请开启定位后重试！');
      await terminal('addInspectionRecord2', visitRecord(shop, place, entries, training)).catch(
        async failure => {
          state.current = failure instanceof ShownError ? 'open' : 'lost';
          if (state.current === 'open' || !(await isOver())) throw failure;
        },
      );
    }
    state.current = 'over';
    Toast.success('您已签退成功');
  }

  async function send(visit: Visit) {
    const { projects, passed, ...entries } = visit;
    // Once the visit is sent, the check would also find the visit's own photos.
    if (state.current === 'open') await checkPhotos(entries);
    const { id, isPassed } = await signResult(
      step,
      { projects, passed },
      {
        uploadSignature: async file => {
          const fields = { fileModuleName: 'publicPictures', file };
          return (await terminal('uploadQvz', fields)).returnData.id;
        },
        saveResult: async result => {
          await step(
            'end',
            entries,
            endVisit,
            '签退已提交，照片等内容不能再修改。是否按已提交的内容继续？',
          );
          const fields = { ...result, dealerCode: shopId, storeCode, storeName };
          return (await terminal('saveStoreCheckResult', fields)).returnData.id;
        },
      },
    );
    const taskId = training?.id;
    // The code for the training's participants needs this number.
    const num = taskId && (training.num ?? (await loadTrainingNum(taskId).catch(() => undefined)));
    setIsSaved(!isPassed);
    if (!isPassed) await assignProblems({ id, shopId, taskId, num });
    else if (taskId && num) await showTrainingCode(taskId, num);
  }

  return (
    <FormScreen<Visit>
      header={header}
      load={() => loadForm(shop)}
      fields={fieldsFor(shop, training)}
      checks={[
        [() => !shop.shAddress, '门店地址不能为空，请维护门店地址！'],
        [() => !positionOf(shop), '未获取到门店经纬度信息'],
      ]}
      sendLabel={isSaved ? '问题转办' : '签退'}
      send={send}
      refusalTitle="提示:"
      lookAt={visitListOf(shop)}
      leaving={isSaved ? false : undefined}
    />
  );
}
