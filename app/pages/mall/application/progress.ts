import type { MerchantApplication } from '../../../api/records/merchants';
import { momentOf } from '../../../ComponentLibrary';

export interface ApplicationStep {
  name: string;
  /** Empty until it is reached. */
  date: string;
  isRejected?: boolean;
}

/** How far an application is. */
export function applicationSteps({
  intentionCustDto = {},
  onlineShopDto = {},
}: MerchantApplication): ApplicationStep[] {
  const { createdDate, flowStatusCode = '', checkTime, authorTime } = intentionCustDto;
  const decided = ['release', 'reject'].includes(flowStatusCode);
  return [
    { name: '入驻申请提交', date: momentOf(createdDate) },
    {
      name: '总部审批',
      date: decided ? momentOf(checkTime) : '',
      isRejected: flowStatusCode === 'reject',
    },
    { name: '授权书审核', date: momentOf(authorTime) },
    { name: '生成授权书', date: momentOf(authorTime) },
    { name: '创建店铺', date: momentOf(onlineShopDto.createdDate) },
    {
      name: '店铺审核',
      date: momentOf(onlineShopDto.checkFinishTime),
      isRejected: onlineShopDto.checkStatus === 'reject',
    },
  ];
}

/** The letter is there, and no shop was asked for yet. */
export const mayOpenShop = ({ intentionCustDto, onlineShopDto = {} }: MerchantApplication) =>
  !!intentionCustDto?.authorTime && !onlineShopDto.createdDate && !onlineShopDto.checkFinishTime;
