import dayjs from 'dayjs';
import { MainApiClient as api, ask } from '../../../api';
import type { Id } from '../../../api/records/common';
import { askPage, saveImageToAlbum, useLeave, useParams } from '../../../ComponentLibrary';
import { NavigationService } from '../../../core/NavigationService';
import { session } from '../../../core/store';

/** Store data that is printed on a poster. */
export interface PosterTexts {
  storeName: string;
  storeAddress: string;
  phone: string;
}

export interface PosterParams extends PosterTexts {
  shopInfoId: Id;
  activityTypeId: Id;
  /** The first day of the activity. */
  activityTime: string;
  /** The activity's id, empty for a new one. */
  id: Id;
  /** The template that was chosen before. Otherwise, `poster` may be the store's own. */
  selectId: Id;
  poster: string;
  attachmentId: Id;
}

/** A template with its texts, or the store's own poster. */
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

/** Resolves with the chosen poster, or without a value if the user leaves the pages. */
export const pickPoster = (params: PosterParams) =>
  askPage<PosterChoice>('SelectActivityTemplate', { ...params });

/** Returns a function that passes a poster to the activity form, and closes all pages above that. */
export function useReturnPoster() {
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

const createImage = (type: 1 | 2, actionId: Id, jsonDto: object, json: unknown) =>
  ask(api.newCreateImage_newCreateImagend_POST, {
    type,
    actionId,
    jsonDto,
    json,
    account: session().account?.account,
  });

/** Resolves with the URL of a template's poster, with the store's data printed on it. */
export const loadTemplatePosterUrl = (
  { id = '', activityTime }: Partial<PosterParams>,
  texts: PosterTexts,
) =>
  createImage(
    1,
    id,
    {
      shop: texts.storeName,
      address: texts.storeAddress,
      tel: texts.phone,
      date: periodOf(activityTime),
    },
    session().templatePosterInfo,
  );

/** The only element of a store's own poster: its picture. */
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

export const loadOwnPosterUrl = (imgSrc: string, id: Id = '') =>
  createImage(
    2,
    id,
    { shop: '', address: '', tel: '', date: '' },
    {
      elements: [{ ...background, imgSrc }],
    },
  );

export const savePoster = (url: string) => saveImageToAlbum(url, '读取存储权限，保存海报到本地');
