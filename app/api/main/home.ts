import { mainPolicy } from '../../core/request/policies';
import type { FrontMessage, ServerMenuItem } from '../../core/store';
import { act, endpoints, form, get, json } from '../endpoints';
import type {
  Announcement,
  FrontAnnouncement,
  ListedAnnouncement,
  ManualArticle,
} from '../records/announcements';
import type { Id } from '../records/common';
import type { DesignRecord, DesignSummary } from '../records/designs';
import type { RecentMenuVisit, TopPicture } from '../records/homePage';
import type { TabBarItem } from '../records/menus';
import type {
  Notice,
  NotificationGroup,
  NotificationSubGroup,
  ToDo,
  ToDoGroup,
  UnreadCounts,
} from '../records/messages';
import type { Questionnaire } from '../records/trainings';

/** The odd spellings are the back end's own. */
export const homeEndpoints = endpoints('kdvhost', mainPolicy, {
  indexnd_POST: form('/index.nd', 'loginType ly*').gives<TopPicture[] | undefined>(
    'topPictureList',
  ),

  menu_listnd_GET: get('/menu/list.nd', 'pageNo* pageSize* loginPlant*').gives<{
    list?: ServerMenuItem[];
  }>(''),
  menu_noticend_GET: get('/menu/notice.nd', 'orgId noticeType visibleType deleteType').gives<
    FrontAnnouncement[] | undefined
  >('list'),

  msg_getFrontMsgnd_GET: get('/msg/getFrontMsg.nd').gives<{ list?: FrontMessage[] }>(''),
  msg_indexMsgnd_GET: get('/msg/indexMsg.nd', 'loginType*'),
  msg_msgNumnd_GET: get('/msg/msgNum.nd', 'loginType'),

  priceMessage_queryTitleIdnd_GET: get('/priceMessage/queryTitleId.nd', 'filter1*'),
  priceMessage_batchReadnd_POST: json(
    '/priceMessage/batchRead.nd',
    'priceMessageIds type isNewRequest',
  ),
  priceMessage_readnd_POST: form('/priceMessage/read.nd', 'priceMessageId* type* loginType*'),
  priceMessage_titleListnd_GET: get('/priceMessage/titleList.nd', 'groupId* isNewRequest').gives<
    NotificationSubGroup[] | undefined
  >(),
  priceMessage_getPriceMessageNumnd_POST: form(
    '/priceMessage/getPriceMessageNum.nd',
    'loginType*',
  ).gives<unknown>(''),
  priceMessage_getUnTreatNumnd_GET: get('/priceMessage/getUnTreatNum.nd').gives<UnreadCounts>(''),
  priceMessage_taskNumnd_GET: get('/priceMessage/taskNum.nd', 'typeValue* loginType'),
  priceMessage_backlog_pageNewnd_POST: json(
    '/priceMessage/backlog/pageNew.nd',
    'pageNo pageSize status orderBy searchKeyWords',
  ).gives<ToDoGroup[] | undefined>('content'),
  priceMessage_delegateListnd_POST: form(
    '/priceMessage/delegateList.nd',
    'pageSize pageNo status searchTerm loginType typeValue secondType startDate endDate content orderBy',
  ).gives<ToDo[]>('priceDelegateMessageList'),
  priceMessage_notice_pagend_POST: json(
    '/priceMessage/notice/page.nd',
    'pageNo pageSize status orderBy searchKeyWords',
  ).gives<NotificationGroup[] | undefined>('content'),
  priceMessage_listnd_POST: form(
    '/priceMessage/list.nd',
    'pageNo fwOrgId type status beginDate endDate loginType title content',
  ).gives<Notice[]>('priceMessageList'),

  task_linknd_GET: get('/task/link.nd', 'id type returnUrl loginType').gives<string | undefined>(
    'url',
  ),

  billboard_getManualMenuListnd_GET: get('/billboard/getManualMenuList.nd', 'isNewRequest').gives<
    Record<string, string>
  >(),
  billboard_getManualDetailnd_POST: form(
    '/billboard/getManualDetail.nd',
    '',
    'manualId isNewRequest',
  ),
  billboard_getManualListnd_POST: form(
    '/billboard/getManualList.nd',
    '',
    'title menuCode isNewRequest',
  ).gives<ManualArticle[]>(),
  billboard_loginMessageListnd_GET: get('/billboard/loginMessageList.nd', 'page* loginType*').gives<
    ListedAnnouncement[]
  >(),
  billboard_saveViewWaitnd_GET: act('/billboard/saveViewWait.nd', 'id isNewRequest'),
  billboard_messageDetailnd_GET: get(
    '/billboard/messageDetail.nd',
    'noticeCode* id* loginType*',
  ).gives<Announcement>('billboardMessage'),
  billboard_loginMessageDetailhtm_GET: act('/billboard/loginMessageDetail.htm', 'id*'),
  billboard_loginMessagenoticeListforplatehtm_GET: get(
    '/billboard/loginMessagenoticeListforplate.htm',
    'pageNo pageSize noticeText dateStart dateEnd status type orderBy',
  ).gives<{ datasCount?: Id }>(''),

  footerNavigationConfig_findByPlatformnd_GET: get(
    '/footerNavigationConfig/findByPlatform.nd',
    'platform*',
  ).gives<TabBarItem[] | undefined>('list'),

  custMenuVisit_homePageMenuListnd_GET: get(
    '/custMenuVisit/homePageMenuList.nd',
    'clientPlatform loginType',
  ).gives<ServerMenuItem[]>('list'),
  custMenuVisit_addOrUpdatend_POST: json('/custMenuVisit/addOrUpdate.nd', 'menuId clientPlatform'),
  custMenuVisit_pagend_GET: get('/custMenuVisit/page.nd', 'clientPlatform*').gives<
    RecentMenuVisit[]
  >('list'),

  wechat_designComponent_getCurrCustDesignComponentnd_GET: get(
    '/wechat/designComponent/getCurrCustDesignComponent.nd',
    'loginType',
  ).gives<DesignSummary[] | undefined>('list'),
  wechat_designComponent_datand_GET: get(
    '/wechat/designComponent/data.nd',
    'componentId loginType',
  ).gives<DesignRecord>(''),

  baseSurveyQuestion_getToBeAnsweredQuestionnd_POST: form(
    '/baseSurveyQuestion/getToBeAnsweredQuestion.nd',
    'title startDate endDate',
  ).gives<Questionnaire[]>(),
  baseSurveyQuestion_getAnsweredQuestionListnd_POST: form(
    '/baseSurveyQuestion/getAnsweredQuestionList.nd',
    'title startDate endDate',
  ).gives<Questionnaire[]>(),
  baseSurveyQuestion_genTrainQRnd_GET: get(
    '/baseSurveyQuestion/genTrainQR.nd',
    'taskId isNewRequest num',
  ).gives<string | undefined>(),

  delayMsgTask_userActiveSendShortMsg_userIdnd_POST: form(
    '/delayMsgTask/userActiveSendShortMsg/{userId}.nd',
  ).gives<string | undefined>('data.massageContent'),
});
