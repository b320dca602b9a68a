import { codePicture } from '../codePicture';
import { day, isWithin, timeIn } from '../dates';
import {
  bare,
  type Context,
  type Fields,
  main,
  page,
  refuse,
  terminal,
  terminalAnswer,
  terminalPaths,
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
function finishedVisits(
  context: Context,
  terms: { store?: string; self?: boolean; failed?: boolean },
) {
  const { world, account, fields } = context;
  const colleagues = world.accounts.filter(({ customerId }) => customerId === account.customerId);
  return world.visits.filter(
    visit =>
      visit.ended &&
      (terms.self
        ? visit.account === account.account
        : colleagues.some(account => account.account === visit.account)) &&
      (!terms.store || storeOf(context, visit)?.kdvCode === terms.store) &&
      (!terms.failed ||
        world.inspections.some(({ visitId, failed }) => visitId === visit.id && failed.length)) &&
      isWithin(visit.ended, fields.startTime, fields.endTime),
  );
}

const countDays = (visits: Visit[]) => new Set(visits.map(({ begun }) => begun.slice(0, 10))).size;

/** A visit with the field names of lists, and one photo of each subject. */
function rowFor(context: Context, visit: Visit) {
  const { world, origin } = context;
  const store = storeOf(context, visit);
  const terminalPaths = world.inspections.find(({ visitId }) => visitId === visit.id);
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
    invalid: visit.isInvalid ? 'T' : 'F',
    xjResult: terminalPaths ? (terminalPaths.failed.length ? 'F' : 'T') : '',
    ...Object.fromEntries(photos),
  };
}

function listOf(context: Context, visits: Visit[]) {
  const { list, totalRows } = page(visits, context.fields);
  return terminalAnswer({
    record: list.map(visit => rowFor(context, visit)),
    totalCount: totalRows,
  });
}

const ids = (text = '') => text.split(',').filter(id => id);

const failedIn = ({ listDetail = [] }: Fields) =>
  listDetail
    .filter(({ checkResult }: Fields) => checkResult !== 'T')
    .map(({ standardId }: Fields) => standardId);

const saveInspection = ({ world, account, fields }: Context) => {
  if (!fields.handwrittenId) refuse('请签名');
  return terminalAnswer({
    id: inspectStore(world, account, storeByCode(world, fields.storeCode), failedIn(fields)).id,
  });
};

/** Visits to stores: photos, failed points, and fixes. */
export const visitFamily = [
  ...terminal({
    getCheckInRecordByUserCode: context => {
      const openVisits = context.world.visits
        .filter(visit => visit.account === context.account.account && !visit.ended)
        .map(visit => {
          const store = storeOf(context, visit);
          return { id: visit.id, storeCode: store?.kdvCode, storeName: store?.name };
        });
      const inStore = openVisits.filter(({ storeCode }) => storeCode === context.fields.storeCode);
      return terminalAnswer({ allCheckInRecord: openVisits, storeCheckInRecordStore: inStore });
    },
    addCheckInRecord: ({ world, account, fields }) => {
      const { storeCode, storeName, beginAddress } = fields;
      startVisit(world, account, storeByCode(world, storeCode), beginAddress);
      return terminalAnswer({ storeCode, storeName });
    },
    findShowList: ({ fields }) => terminalAnswer(projectsFor(fields.storeType === '2')),
    recognizeDuplicateCheck: ({ world, fields }) => {
      const { businessId, serviceCode, isNewRequest, ...photos } = fields;
      const usedCodes = Object.keys(photos).filter(code => isPhotoUsed(world, photos[code]));
      return terminalAnswer(JSON.stringify(usedCodes));
    },
    addInspectionRecord2: ({ world, account, fields }) => {
      const { inspectionRecordItemFormBean: items, trainingRecordFormBean: training } = fields;
      const photos = Object.fromEntries(aspects.map(aspect => [aspect, ids(items[`${aspect}s`])]));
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
    saveStoreCheckResult: saveInspection,
  }),
  ...main({
    'GET /custShop/checkClockPermission.nd': () => ({}),
    'GET /report/getStoreSignByMonthly.nd': context => {
      const monthVisits = context.world.visits.filter(({ ended = '' }) =>
        ended.startsWith(day().slice(0, 7)),
      );
      const stores = context.world.stores.filter(
        ({ customerId }) => customerId === context.account.customerId,
      );
      const unvisited = stores.filter(
        ({ id }) => !monthVisits.some(({ storeId }) => storeId === id),
      );
      return {
        shouldCheckIn: stores.length,
        checkIn: stores.length - unvisited.length,
        noCheckList: unvisited.map(store => ({
          ...rowOf(context, store),
          address: store.address,
        })),
      };
    },
    'GET /report/getStoreSignDayAndCount.nd': context => {
      const visits = finishedVisits(context, { self: true });
      return bare({ returnData: { signDay: countDays(visits), signCount: visits.length } });
    },
    'GET /report/getStoreSignRecord.nd': context =>
      listOf(context, finishedVisits(context, { failed: context.fields.checkStatus === 'F' })),
    'POST /custShop/addDelegate.nd': ({ world, fields }) =>
      requestFix(world, inspectionOf(world, fields.pwxId), fields.account),
    'POST /custShop/updateDelegate.nd': ({ world, fields }) => markFixed(world, fields.pwxId),
    'GET /baseSurveyQuestion/genTrainQR.nd': ({ fields }) => ({
      data: codePicture(`${fields.taskId} ${fields.num}`),
    }),
  }),
  ...terminalPaths({
    'POST /app/storeCheck/findShowList.do': ({ fields }) =>
      terminalAnswer(projectsFor(fields.storeType === '1')),
    'POST /app/storeCheck/saveStoreCheckResult.do': saveInspection,
    'POST /app/storeCheck/findNoPassList.do': context => {
      const record = inspectionOf(context.world, context.fields.id);
      return terminalAnswer({
        storeName: storeOf(context, record)?.name,
        checkTime: record.at,
        checkUserName: record.by,
        listStandard: record.failed.map(standardOf),
      });
    },
    'POST /app/storeCheck/saveStoreProComplaint.do': ({ world, fields }) => {
      const { resultId, proType: type, proContent: content, dutyUserName: to } = fields;
      if (!to) refuse('请选择责任人');
      inspectionOf(world, resultId).transfer = { type, content, to };
      return terminalAnswer({ resultId });
    },
    'POST /app/storeCheck/saveStoreProPlan.do': ({ world, account, fields }) => {
      const record = inspectionOf(world, fields.resultId);
      if (record.solution) refuse('整改结果已提交');
      record.solution = {
        time: timeIn(world),
        by: account.userName,
        text: fields.planConent,
        photos: fields.imgList.map(({ imgName }: Fields) => imgName),
      };
      return terminalAnswer();
    },
    'GET /app/nearStores/getInspectionDetailById.do': context => {
      const visit = context.world.visits.find(({ id }) => `${id}` === `${context.fields.id}`);
      if (!visit) return refuse('打卡记录不存在');
      const store = storeOf(context, visit);
      const photos = aspects.flatMap(aspect =>
        (visit.photos[aspect] ?? []).map((id, index) => [
          `${aspect}${index + 1}`,
          fileAt(context.origin, id),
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
      const record = world.inspections.find(({ visitId }) => `${visitId}` === `${fields.id}`);
      if (!record) return terminalAnswer(null);
      const { transfer, solution, failed } = record;
      const projects = projectsFor(
        world.stores.find(({ id }) => id === record.storeId)?.isExclusiveShop === 1,
      );
      return terminalAnswer({
        checkResult: failed.length ? 'F' : 'T',
        checkTime: record.at,
        listStandard: projects.flatMap(({ listStandar }) =>
          listStandar.map(({ id, standard }) => ({
            contentRead: standard,
            ispass: failed.includes(id) ? 'F' : 'T',
          })),
        ),
        storeProComplaintModel: transfer && {
          proType: transfer.type,
          proContent: transfer.content,
          creatorName: record.by,
          dutyUserName: transfer.to,
        },
        storeProPlanModel: solution && {
          creatorName: solution.by,
          createDate: solution.time,
          planConent: solution.text,
          imgList: solution.photos.map(imgName => ({ imgName })),
        },
      });
    },
    'GET /app/nearStores/getSignDayAndCount.do': context => {
      const { storeCode: store, type, xjResult } = context.fields;
      const visits = finishedVisits(context, {
        store,
        self: type === 'self',
        failed: xjResult === 'F',
      });
      return terminalAnswer({ signDay: countDays(visits), signCount: visits.length });
    },
    'GET /app/nearStores/querySignStoreRecord.do': context => {
      const { storeCode: store, type, xjResult } = context.fields;
      return listOf(
        context,
        finishedVisits(context, { store, self: type === 'self', failed: xjResult === 'F' }),
      );
    },
  }),
];
