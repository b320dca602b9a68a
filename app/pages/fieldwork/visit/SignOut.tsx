import { type ReactNode, useRef } from 'react';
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
import { Checklist } from '../inspection/Checklist';
import { signJudgement } from '../inspection/judge';
import { transfer } from '../inspection/transfer';
import { standingNow } from '../usePlace';
import { photographed, usedBefore } from './photos';
import { type Seen, visitRecord } from './record';
import { openVisits, type Training, trainingNum, visitsTo } from './visits';

interface Visit extends Seen {
  projects: CheckProject[];
  passed: Id[];
}

/** The back end looks whether it really is the front of a specialty store. */
const ShopFront = (props: object) => <FileUploadPdq {...props} doorHead={1} isSpecialShop="1" />;

const fieldsFor = ({ isSpecialShop }: Store, training?: Training): Field<Visit>[] => [
  ...photographed.map(
    ({ key, title, must }): Field<Visit> => ({
      label: title,
      key,
      kind: 'photos',
      max: 3,
      uploader: key === 'doorImg' && isOne(isSpecialShop) ? ShopFront : FileUploadPdq,
      required: must ? `未上传${title}图片` : undefined,
    }),
  ),
  {
    label: '培训状态',
    key: 'training',
    kind: 'photos',
    max: 3,
    uploader: FileUploadPdq,
    required: training && '未上传培训状态图片',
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

async function begin({ isSpecialShop }: Store): Promise<Visit> {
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

/** Ends a visit with what was seen there. On a bad line a retry goes on where it stopped. */
export function SignOut({ shop, training, header }: Props) {
  const { shopId, shopKdvCode: storeCode, shopFullName: storeName } = shop;
  const step = useSteps();
  /** "lost": it was signed out of, and no answer came. */
  const state = useRef<'open' | 'lost' | 'over'>('open');

  async function checkPhotos(seen: Seen) {
    const used = await usedBefore(seen);
    if (!used.length) return;
    await notice({ title: '照片重复', content: used.join('\n') });
    throw new ShownError('', 'silent');
  }
  const isOver = async () => !(await openVisits(storeCode)).here.length;

  /** Recorded once: after a lost answer the visit itself tells whether it is over. */
  async function end(seen: Seen) {
    if (state.current !== 'lost' || !(await isOver())) {
      const here = await standingNow('位置获取失败，请开启定位后重试！');
      await terminal('addInspectionRecord2', visitRecord(shop, here, seen, training)).catch(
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
    const { projects, passed, ...seen } = visit;
    // Once they were sent they are in use, by this visit.
    if (state.current === 'open') await checkPhotos(seen);
    const { id, isPassed } = await signJudgement(
      step,
      { projects, passed },
      {
        keep: async file => {
          const asked = { fileModuleName: 'publicPictures', file };
          return (await terminal('uploadQvz', asked)).returnData.id;
        },
        save: async judgement => {
          await step(
            'end',
            seen,
            end,
            '签退已提交，照片等内容不能再修改。是否按已提交的内容继续？',
          );
          const asked = { ...judgement, dealerCode: shopId, storeCode, storeName };
          return (await terminal('saveStoreCheckResult', asked)).returnData.id;
        },
      },
    );
    const taskId = training?.id;
    // Without this number there is no code for the training's participants.
    const num = taskId && (training.num ?? (await trainingNum(taskId).catch(() => undefined)));
    if (!isPassed) await transfer({ id, shopId, taskId, num });
    else if (taskId && num) await showTrainingCode(taskId, num);
  }

  return (
    <FormScreen<Visit>
      header={header}
      load={() => begin(shop)}
      fields={fieldsFor(shop, training)}
      checks={[
        [() => !shop.shAddress, '门店地址不能为空，请维护门店地址！'],
        [() => !positionOf(shop), '未获取到门店经纬度信息'],
      ]}
      sendLabel="签退"
      send={send}
      refusal="提示:"
      lookAt={visitsTo(shop)}
    />
  );
}
