import type { Store } from '../../../api/records/stores';
import { kilometres, positionOf, type UploadItem } from '../../../ComponentLibrary';
import type { Place } from '../../../core/geocoding';
import { placeName } from '../usePlace';
import { idsOf, type Photos } from './photos';
import type { Training } from './visits';

/** Distance from the user's current position. `shop.distance` may be outdated. */
export function distanceTo(shop: Store, userPlace?: Place) {
  const storePosition = positionOf(shop);
  return userPlace && storePosition ? kilometres(userPlace, storePosition) : shop.distance;
}

export interface VisitEntries extends Photos {
  training: UploadItem[];
  /** Number of participants. */
  people: string;
}

/** The record of a finished visit, with the terminal system's field names. */
export function visitRecord(
  shop: Store,
  userPlace: Place,
  entries: VisitEntries,
  training?: Training,
) {
  const submitAddress = placeName(userPlace);
  const [img1Id, img2Id, img3Id] = entries.training.map(({ id }) => id);
  return {
    storyName: shop.shopFullName,
    storyCode: shop.shopKdvCode,
    storeAddress: shop.shAddress,
    storeType: `${shop.isSpecialShop}` === '0' ? 'F' : 'T',
    ...positionOf(shop),
    distance: distanceTo(shop, userPlace),
    userLongiTude: userPlace.longitude,
    userLatiTude: userPlace.latitude,
    submitAddress,
    gpsAddress: submitAddress,
    gpsProvinceName: shop.provinceName,
    gpsProvinceCode: shop.provinceCode,
    gpsCityName: shop.cityName,
    gpsCityCode: shop.cityCode,
    gpsAreaName: shop.countyName,
    gpsAreaCode: shop.countyCode,
    gpsCountyName: shop.townName,
    gpsCountyCode: shop.townCode,
    inspectionRecordItemFormBean: {
      stibBean: [],
      doorImgs: idsOf(entries.doorImg),
      boothImgs: idsOf(entries.boothImg),
      sampleImgs: idsOf(entries.sampleImg),
      healthImgs: idsOf(entries.healthImg),
      staffImgs: idsOf(entries.staffImg),
      imageRecognized: entries.doorImg.some(({ isQualified }) => isQualified === false)
        ? '不合格'
        : '合格',
    },
    ...(training && {
      trainingRecordFormBean: {
        traningTaskID: training.id,
        trainingRecodId: '',
        title: training.title,
        submitAddress,
        img1Id,
        img2Id,
        img3Id,
        peopleNum: entries.people,
        mem: '',
        primaryOption: '',
        secondaryOption: '',
      },
    }),
    recoveryType: 0,
    recoveryStatus: '1',
    recoveryFlag: 1,
    invalid: 'F',
    mem: '',
    imeiNo: '',
    clientSource: 'QVZ',
  };
}
