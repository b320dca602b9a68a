import type { MerchantApplication } from '../../../api/records/merchants';
import { momentOf } from '../../../ComponentLibrary';

export interface ApplicationStep {
  name: string;
  /** Empty until the step is reached. */
  date: string;
  isRejected?: boolean;
}

export function applicationSteps({
  intentionCustDto = {},
  onlineShopDto = {},
}: MerchantApplication): ApplicationStep[] {
  const { createdDate, flowStatusCode = '', checkTime, authorTime } = intentionCustDto;
  const isDecided = ['release', 'reject'].includes(flowStatusCode);
  return [
    { name: '入驻申请提交', date: momentOf(createdDate) },
    {
      name: '总部审批',
      date: isDecided ? momentOf(checkTime) : '',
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

/** True if the letter of authorisation exists, and no shop was requested yet. */
export const mayOpenShop = ({ intentionCustDto, onlineShopDto = {} }: MerchantApplication) =>
  !!intentionCustDto?.authorTime && !onlineShopDto.createdDate && !onlineShopDto.checkFinishTime;
