import { codePicture } from '../codePicture';
import { day, isWithin, timeIn } from '../dates';
import {
  type Context,
  type Fields,
  inspection,
  main,
  page,
  refuse,
  terminal,
  terminalAnswer,
} from '../kit';
import { recordTraining } from '../world/training';
import {
  aspects,
  endVisit,
  type Inspection,
  inspectionOf,
  inspectStore,
  isPhotoUsed,
  markFixed,
  projectsFor,
  requestFix,
  standardOf,
  startVisit,
  storeByCode,
  type Visit,
} from '../world/visits';
import { rowOf } from './stores';
import { fileAt } from './uploads';

const storeOf = ({ world }: Context, { storeId }: Visit | Inspection) =>
  world.stores.find(({ id }) => id === storeId);

/** Finished visits that match the filters: visitor, store and result. */
function over(ask: Context, terms: { store?: string; self?: boolean; failed?: boolean }) {
  const { world, account, fields } = ask;
  const own = world.accounts.filter(({ customerId }) => customerId === account.customerId);
  return world.visits.filter(
    visit =>
      visit.ended &&
      (terms.self
        ? visit.account === account.account
        : own.some(account => account.account === visit.account)) &&
      (!terms.store || storeOf(ask, visit)?.kdvCode === terms.store) &&
      (!terms.failed ||
        world.inspections.some(({ visitId, failed }) => visitId === visit.id && failed.length)) &&
      isWithin(visit.ended, fields.startTime, fields.endTime),
  );
}

const days = (visits: Visit[]) => new Set(visits.map(({ begun }) => begun.slice(0, 10))).size;

/** A visit as lists show it, with a photo of each aspect. */
function rowFor(ask: Context, visit: Visit) {
  const { world, origin } = ask;
  const store = storeOf(ask, visit);
  const judged = world.inspections.find(({ visitId }) => visitId === visit.id);
  const photos = aspects.map((aspect, index) => {
    const [id] = visit.photos[aspect] ?? [];
    return [`img${index + 1}`, id ? fileAt(origin, id) : ''];
  });
  return {
    id: visit.id,
    userName: visit.userName,
    signTime: visit.begun,
    storeCode: store?.kdvCode,
    storeName: store?.name,
    storeAddress: store?.address,
    signAddress: visit.address,
    invalid: visit.odd ? 'T' : 'F',
    xjResult: judged ? (judged.failed.length ? 'F' : 'T') : '',
    ...Object.fromEntries(photos),
  };
}

function listOf(ask: Context, visits: Visit[]) {
  const { list, totalRows } = page(visits, ask.fields);
  return terminalAnswer({ record: list.map(visit => rowFor(ask, visit)), totalCount: totalRows });
}

const ids = (text = '') => text.split(',').filter(id => id);

const failedIn = ({ listDetail = [] }: Fields) =>
  listDetail
    .filter(({ checkResult }: Fields) => checkResult !== 'T')
    .map(({ standardId }: Fields) => standardId);

const save = ({ world, account, fields }: Context) => {
  if (!fields.handwrittenId) refuse('请签名');
  return terminalAnswer({
    id: inspectStore(world, account, storeByCode(world, fields.storeCode), failedIn(fields)).id,
  });
};

/** Visits to stores: the photos, the failed points, and who has to fix them. */
export const visitFamily = [
  ...terminal({
    getCheckInRecordByUserCode: ask => {
      const all = ask.world.visits
        .filter(visit => visit.account === ask.account.account && !visit.ended)
        .map(visit => {
          const store = storeOf(ask, visit);
          return { id: visit.id, storeCode: store?.kdvCode, storeName: store?.name };
        });
      const here = all.filter(({ storeCode }) => storeCode === ask.fields.storeCode);
      return terminalAnswer({ allCheckInRecord: all, storeCheckInRecordStore: here });
    },
    addCheckInRecord: ({ world, account, fields }) => {
      const { storeCode, storeName, beginAddress } = fields;
      startVisit(world, account, storeByCode(world, storeCode), beginAddress);
      return terminalAnswer({ storeCode, storeName });
    },
    findShowList: ({ fields }) => terminalAnswer(projectsFor(fields.storeType === '2')),
    recognizeDuplicateCheck: ({ world, fields }) => {
      const { businessId, serviceCode, isNewRequest, ...photos } = fields;
      const used = Object.keys(photos).filter(code => isPhotoUsed(world, photos[code]));
      return terminalAnswer(JSON.stringify(used));
    },
    addInspectionRecord2: ({ world, account, fields }) => {
      const { inspectionRecordItemFormBean: seen, trainingRecordFormBean: training } = fields;
      const photos = Object.fromEntries(aspects.map(aspect => [aspect, ids(seen[`${aspect}s`])]));
      const { begun, address } = endVisit(
        world,
        account,
        storeByCode(world, fields.storyCode),
        photos,
        fields.invalid === 'T',
      );
      if (training)
        recordTraining(world, account, {
          taskId: Number(training.traningTaskID),
          beginTime: begun,
          address,
          people: Number(training.peopleNum),
          photos: [training.img1Id, training.img2Id, training.img3Id].filter(id => id),
        });
      return terminalAnswer();
    },
    saveStoreCheckResult: save,
  }),
  ...main({
    'GET /custShop/checkClockPermission.nd': () => ({}),
    'GET /report/getStoreSignByMonthly.nd': ask => {
      const month = ask.world.visits.filter(({ ended = '' }) =>
        ended.startsWith(day().slice(0, 7)),
      );
      const stores = ask.world.stores.filter(
        ({ customerId }) => customerId === ask.account.customerId,
      );
      const waiting = stores.filter(({ id }) => !month.some(({ storeId }) => storeId === id));
      return {
        data: {
          shouldCheckIn: stores.length,
          checkIn: stores.length - waiting.length,
          noCheckList: waiting.map(store => ({ ...rowOf(ask, store), address: store.address })),
        },
      };
    },
    'GET /report/getStoreSignDayAndCount.nd': ask => {
      const visits = over(ask, { self: true });
      return terminalAnswer({ signDay: days(visits), signCount: visits.length });
    },
    'GET /report/getStoreSignRecord.nd': ask =>
      listOf(ask, over(ask, { failed: ask.fields.checkStatus === 'F' })),
    'POST /custShop/addDelegate.nd': ({ world, fields }) =>
      requestFix(world, inspectionOf(world, fields.pwxId), fields.account),
    'POST /custShop/updateDelegate.nd': ({ world, fields }) => markFixed(world, fields.pwxId),
    'GET /baseSurveyQuestion/genTrainQR.nd': ({ fields }) => ({
      data: codePicture(`${fields.taskId} ${fields.num}`),
    }),
  }),
  ...inspection({
    'POST /app/storeCheck/findShowList.do': ({ fields }) =>
      terminalAnswer(projectsFor(fields.storeType === '1')),
    'POST /app/storeCheck/saveStoreCheckResult.do': save,
    'POST /app/storeCheck/findNoPassList.do': ask => {
      const found = inspectionOf(ask.world, ask.fields.id);
      return terminalAnswer({
        storeName: storeOf(ask, found)?.name,
        checkTime: found.at,
        checkUserName: found.by,
        listStandard: found.failed.map(standardOf),
      });
    },
    'POST /app/storeCheck/saveStoreProComplaint.do': ({ world, fields }) => {
      const { resultId, proType: type, proContent: content, dutyUserName: to } = fields;
      if (!to) refuse('请选择责任人');
      inspectionOf(world, resultId).transfer = { type, content, to };
      return terminalAnswer({ resultId });
    },
    'POST /app/storeCheck/saveStoreProPlan.do': ({ world, account, fields }) => {
      const found = inspectionOf(world, fields.resultId);
      if (found.solution) refuse('整改结果已提交');
      found.solution = {
        at: timeIn(world),
        by: account.userName,
        text: fields.planConent,
        photos: fields.imgList.map(({ imgName }: Fields) => imgName),
      };
      return terminalAnswer();
    },
    'GET /app/nearStores/getInspectionDetailById.do': ask => {
      const visit = ask.world.visits.find(({ id }) => `${id}` === `${ask.fields.id}`);
      if (!visit) return refuse('打卡记录不存在');
      const store = storeOf(ask, visit);
      const photos = aspects.flatMap(aspect =>
        (visit.photos[aspect] ?? []).map((id, index) => [
          `${aspect}${index + 1}`,
          fileAt(ask.origin, id),
        ]),
      );
      return terminalAnswer({
        storeName: store?.name,
        storeAddress: store?.address,
        submiterAddress: visit.address,
        addTime: visit.ended,
        userName: visit.userName,
        recoveryStatus: '',
        mem: '',
        ...Object.fromEntries(photos),
      });
    },
    'POST /app/storeCheck/findDetailByInspectId.do': ({ world, fields }) => {
      const found = world.inspections.find(({ visitId }) => `${visitId}` === `${fields.id}`);
      if (!found) return terminalAnswer(null);
      const { transfer, solution, failed } = found;
      const looked = projectsFor(
        world.stores.find(({ id }) => id === found.storeId)?.isExclusiveShop === 1,
      );
      return terminalAnswer({
        checkResult: failed.length ? 'F' : 'T',
        checkTime: found.at,
        listStandard: looked.flatMap(({ listStandar }) =>
          listStandar.map(({ id, standard }) => ({
            contentRead: standard,
            ispass: failed.includes(id) ? 'F' : 'T',
          })),
        ),
        storeProComplaintModel: transfer && {
          proType: transfer.type,
          proContent: transfer.content,
          creatorName: found.by,
          dutyUserName: transfer.to,
        },
        storeProPlanModel: solution && {
          creatorName: solution.by,
          createDate: solution.at,
          planConent: solution.text,
          imgList: solution.photos.map(imgName => ({ imgName })),
        },
      });
    },
    'GET /app/nearStores/getSignDayAndCount.do': ask => {
      const { storeCode: store, type, xjResult } = ask.fields;
      const visits = over(ask, { store, self: type === 'self', failed: xjResult === 'F' });
      return terminalAnswer({ signDay: days(visits), signCount: visits.length });
    },
    'GET /app/nearStores/querySignStoreRecord.do': ask => {
      const { storeCode: store, type, xjResult } = ask.fields;
      return listOf(ask, over(ask, { store, self: type === 'self', failed: xjResult === 'F' }));
    },
  }),
];
