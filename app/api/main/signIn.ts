import type { LoginResult } from '../../core/backEnd';
import { mainPolicy } from '../../core/request/policies';
import { act, endpoints, form, get, json } from '../endpoints';
import type { PhoneOwner } from '../records/accounts';
import type { PolicyPage } from '../records/homePage';

/** The odd spellings are the back end's own. */
export const signInEndpoints = endpoints('kdvhost', mainPolicy, {
  getUserInfond_GET: get('/getUserInfo.nd'),
  imSignnd_GET: get('/imSign.nd').gives<string | undefined>('sign'),
  loginnd_POST: form(
    '/login.nd',
    'userName password unionid openid msgCode msgType imgCode onlyBund~ loginType',
  ),
  pingnd_POST: form('/ping.nd', 'iv* encryptedData* sessionKey* openid* code* loginType*'),
  appPingnd_POST: form('/appPing.nd', 'account ssologintoken loginplant mobileid cid'),
  appLoginnd_POST: form(
    '/appLogin.nd',
    'userName password mobileId msgCode msgType imgCode onlyBund mobileName imgCodeId cid',
  ).gives<LoginResult>(''),
  queryAccountByPhonend_GET: get('/queryAccountByPhone.nd', 'phone* loginType*').gives<
    PhoneOwner[] | undefined
  >('list'),
  logoutnd_POST: form('/logout.nd', 'loginType'),
  modifyByQuestionnd_POST: form(
    '/modifyByQuestion.nd',
    'custLoginName* custFullName* custLegalPerson* password* loginType*',
  ),
  verifyQuestionnd_POST: form(
    '/verifyQuestion.nd',
    'custLoginName* custFullName* custLegalPerson* loginType*',
  ).gives<unknown>(''),
  checkMsgCodend_POST: form('/checkMsgCode.nd', 'account* msgCode* loginType*'),
  getMsmByPhonend_GET: act('/getMsmByPhone.nd', 'account* phone* msgType* loginType'),
  checkImg2nd_GET: act('/checkImg2.nd', 'loginType* imgCodeId*').gives<string | undefined>('img'),
  resetPwdByPhonend_POST: form('/resetPwdByPhone.nd', 'msmCode* account* pwd* loginType*'),
  bindAccountnd_POST: form(
    '/bindAccount.nd',
    'userName password unionid onlyBund loginType msgCode msgType',
  ),
  queryAccountUnionidnd_GET: get('/queryAccountUnionid.nd', 'loginType*'),
  unBindnd_POST: form('/unBind.nd', 'loginType*'),
  changeUnionidAccountnd_POST: form('/changeUnionidAccount.nd', 'unionid account loginType'),
  checkPayPwdnd_POST: form('/checkPayPwd.nd', 'payPwd* loginType*').gives<string | undefined>(
    'msg',
  ),
  checkLorvekLoginnd_POST: form('/checkLorvekLogin.nd', 'ssoLoginToken mobileid loginType'),
  appVersionnd_POST: form('/appVersion.nd', 'apptype').gives<{ info?: { codepush?: string } }>(''),

  activeEnterpriseUser_editEnterpriseUsernd_POST: form(
    '/activeEnterpriseUser/editEnterpriseUser.nd',
    'name* email* phone* validationCode* npassword* password* loginType* isNewRequest',
  ),

  qvzerror_saveapi_POST: json(
    '/qvzerror/save.api',
    'loginPlant mobileId appVersion apiUrl params errorCode errorMsg createdDate',
  ),

  log_writeLognd_GET: act('/log/writeLog.nd', 'menuName* routePath* system* brower*'),

  fast_report_privacyPolicynd_GET: get('/fast/report/privacyPolicy.nd', 'loginPlant').gives<
    PolicyPage[] | undefined
  >('list'),
});
