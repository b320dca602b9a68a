import type { Store } from '../../../api/records/stores';
import { kilometres, positionOf, type UploadItem } from '../../../ComponentLibrary';
import type { Place } from '../../../core/place';
import { spotNamed } from '../usePlace';
import { idsOf, type Photos } from './photos';
import type { Training } from './visits';

/** From where the user stands now; what a list said before tells where they were then. */
export function awayFrom(shop: Store, here?: Place) {
  const there = positionOf(shop);
  return here && there ? kilometres(here, there) : shop.distance;
}

export interface Seen extends Photos {
  training: UploadItem[];
  /** How many were trained. */
  people: string;
}

/** A visit that is over, by the terminal system's own names. */
export function visitRecord(shop: Store, here: Place, seen: Seen, training?: Training) {
  const submitAddress = spotNamed(here);
  const [img1Id, img2Id, img3Id] = seen.training.map(({ id }) => id);
  return {
    storyName: shop.shopFullName,
    storyCode: shop.shopKdvCode,
    storeAddress: shop.shAddress,
    storeType: `${shop.isSpecialShop}` === '0' ? 'F' : 'T',
    ...positionOf(shop),
    distance: awayFrom(shop, here),
    userLongiTude: here.longitude,
    userLatiTude: here.latitude,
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
      doorImgs: idsOf(seen.doorImg),
      boothImgs: idsOf(seen.boothImg),
      sampleImgs: idsOf(seen.sampleImg),
      healthImgs: idsOf(seen.healthImg),
      staffImgs: idsOf(seen.staffImg),
      imageRecognized: seen.doorImg.some(({ isQualified }) => isQualified === false)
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
        peopleNum: seen.people,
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
