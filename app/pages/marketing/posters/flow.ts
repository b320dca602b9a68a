import dayjs from 'dayjs';
import { MainApiClient as api, ask } from '../../../api';
import type { Id } from '../../../api/records/common';
import { askPage, saveImageToAlbum, useLeave, useParams } from '../../../ComponentLibrary';
import { NavigationService } from '../../../core/NavigationService';
import { session } from '../../../core/store';

/** What a poster says of its store. */
export interface Printed {
  storeName: string;
  storeAddress: string;
  phone: string;
}

/** What the pages that lead to a poster are opened with; each hands it on to the next. */
export interface PosterFlow extends Printed {
  shopInfoId: Id;
  activityTypeId: Id;
  /** The first day of the activity. */
  activityTime: string;
  /** The activity; empty for a new one. */
  id: Id;
  /** The template chosen before, or the store's own poster. */
  selectId: Id;
  poster: string;
  attachmentId: Id;
}

/** A template with what is printed on it, or a poster of the store's own. */
export interface PosterChoice {
  id: Id;
  posterName: string;
  shopName: string;
  shopAdress: string;
  phone: string;
  poster: string;
  attachmentId: Id;
}

export const noPoster: PosterChoice = {
  id: '',
  posterName: '',
  shopName: '',
  shopAdress: '',
  phone: '',
  poster: '',
  attachmentId: '',
};

/** The poster on which the user decides; nothing when the pages are left without one. */
export const pickPoster = (flow: PosterFlow) =>
  askPage<PosterChoice>('SelectActivityTemplate', { ...flow });

/** Hands the poster to the form below, however many pages stand above it. */
export function useChoosing() {
  const { callBack } = useParams<{ callBack: (choice: PosterChoice) => void }>();
  const leave = useLeave();
  return (choice: Partial<PosterChoice>) => {
    if (!callBack) return leave();
    callBack({ ...noPoster, ...choice });
    NavigationService.navigate('AddSpecialtyMarketActivity');
  };
}

/** Every activity lasts a week. */
export const lastDay = (first: string) => dayjs(first).add(6, 'day');

const periodOf = (first = '') =>
  `${dayjs(first).format('M月D日')}至${lastDay(first).format('M月D日')}`;

const composed = (type: 1 | 2, actionId: Id, jsonDto: object, json: unknown) =>
  ask(api.newCreateImage_newCreateImagend_POST, {
    type,
    actionId,
    jsonDto,
    json,
    account: session().account?.account,
  });

/** The address of the chosen template's poster, with the store's data on it. */
export const templatePoster = ({ id = '', activityTime }: Partial<PosterFlow>, printed: Printed) =>
  composed(
    1,
    id,
    {
      shop: printed.storeName,
      address: printed.storeAddress,
      tel: printed.phone,
      date: periodOf(activityTime),
    },
    session().templatePosterInfo,
  );

/** A poster with nothing on it but the store's own picture. */
const background = {
  type: 'bg',
  videoSrc: '',
  left: 0,
  top: 0,
  width: '375',
  height: '667',
  lineHeight: 0,
  animatedName: '',
  duration: 1,
  delay: 0,
  playing: false,
  loop: false,
  opacity: 100,
  transform: 0,
  text: '',
  textAlign: 'left',
  iconKey: '',
  bg: '',
  fontSize: 18,
  fontFamily: '微软雅黑',
  fontWeight: 'normal',
  color: '#000000',
  zindex: 1,
};

export const ownPoster = (imgSrc: string, id: Id = '') =>
  composed(
    2,
    id,
    { shop: '', address: '', tel: '', date: '' },
    {
      elements: [{ ...background, imgSrc }],
    },
  );

export const keepPoster = (url: string) => saveImageToAlbum(url, '读取存储权限，保存海报到本地');
