import { faultIn } from '../../../components/screen/check';
import { type Booth, boothChecks, boothPayload, boothReportOf, withDeletedBooths } from './record';

const stored = {
  id: 7,
  orgId: 1101,
  projectSupplyName: '展台',
  projectPlanId: 'JH1',
  attachs: [
    { id: 1, attachPath: 'a', attachFormat: 'JPG' },
    { id: 2, attachPath: 'b', attachFormat: 'pdf', attachName: '图纸.pdf' },
  ],
  supplyDetailList: [
    {
      id: 71,
      shopLinearMeter: 8,
      estimatedCost: 30000,
      finishDate: '2024-06-01',
      custShopInfoDto: { id: 1, fullName: '崂山店', isSpecialShop: 0, isSpecialShopText: '否' },
      custShopInfoDetailDto: {
        id: 11,
        baseMatklId: 201,
        baseMatklName: '冰箱',
        orgId: 3201,
        orgName: '崂山办事处',
        shopArea: 120,
      },
      supplyType: { id: 5, propertyName: '新店开业' },
      isBuildBrandPark: 0,
      isHeaderUnion: 0,
      isHeaderUnionText: '区域派单',
      targetNumber: 200,
      targetMoney: 80,
      boothServiceLife: '2024-2027',
      remark: '替换',
    },
  ],
};
const report = boothReportOf(stored);
const [booth] = report.booths as [Booth];
const fault = (changes: Partial<Booth>) =>
  faultIn({ ...report, booths: [booth, { ...booth, ...changes }] }, boothChecks);

test.each<[Partial<Booth>, string | undefined]>([
  [{}, undefined],
  [{ group: undefined, area: '' }, '物料组'],
  [{ area: 0 }, '展厅面积'],
  [{ area: '0' }, undefined],
  [{ park: undefined }, '是否品牌园'],
  [{ until: '' }, '展台使用年限'],
  [{ pieces: undefined }, undefined],
  [{ pieces: '' }, '进场起一年内目标销量'],
])('boothChecks: name the booth and its missing field, for %j', async (changes, missing) => {
  expect(await fault(changes)).toBe(missing && `第2条需求子单 ${missing} 不能为空`);
});

test('boothPayload: contains only picture files, and the ids of deleted booths', () => {
  const after = { ...report, booths: [{ remark: '新' }] };
  expect(boothPayload({ ...after, ...withDeletedBooths(after) })).toMatchObject({
    exhibitionStandDemandReportId: 7,
    attachmentList: [1],
    discardDetailIdList: [71],
    detailVOList: [{ id: '', exhibitionStandReportId: 7, remark: '新', supplierCode: '' }],
  });
  expect(boothPayload(report).detailVOList[0]).toMatchObject({
    id: 71,
    customerShopDetailId: 11,
    isBuildBrandPark: 0,
    boothServiceLife: '2024-2027',
  });
});

test('boothPayload: keeps a supplier that was typed and has no code', () => {
  const booths = stored.supplyDetailList.map(detail => ({ ...detail, supplierName: '海岳展具' }));
  const [sent] = boothPayload(boothReportOf({ ...stored, supplyDetailList: booths })).detailVOList;
  expect(sent).toMatchObject({ supplierCode: '', supplierName: '海岳展具' });
});
