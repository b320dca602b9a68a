/*
 * Loads a customer's basic data into a form and saves the changes as one update. `loadBasics`
 * turns the keys in the record into the option objects that the fields work with, and the `send`
 * callback turns them back into keys. The page's parameters decide how the source appears: as
 * fixed lines for a customer from an activity, otherwise as a required choice while the record has
 * no source.
 */
import { MainApiClient as api, ask, type Option } from '../../api';
import type { Id } from '../../api/records/common';
import {
  type Field,
  FormScreen,
  isBlank,
  labelsField,
  sourceField,
  useParams,
} from '../../ComponentLibrary';
import { session } from '../../core/store';
import {
  fixedField,
  genderOptions,
  labelsOf,
  loadFollowers,
  loadUser,
  messageIfSaved,
  wechatOptions,
} from './people';

export interface Params {
  userId: Id;
  /** Set for customers from an activity. Their source can't be changed. */
  specialActivityName?: string;
  /**
   * Used only together with `specialActivityName`, as the text of the fixed source line.
   */
  sourceName?: string;
}

interface Basics {
  phone: string;
  userName: string;
  gender?: Option;
  /**
   * Never empty: only a saved 1 loads as "yes", and everything else, even a missing value, as
   * "no".
   */
  wechat: Option;
  /** A source can only be chosen for customers who have none. */
  hasSource: boolean;
  /**
   * Undefined if the record has no source id; an empty `sourceId` is sent then.
   */
  source?: { id: Id; source: string };
  /**
   * The update sends the ids of the whole list, so it has to start with the labels that the
   * customer already has.
   */
  labels: ReturnType<typeof labelsOf>;
  /**
   * Undefined while nobody follows the customer. The checks then refuse to send until someone is
   * chosen.
   */
  follower?: Option;
  remark: string;
}

const genders = genderOptions('男士', '女士');

async function loadBasics(userId?: Id): Promise<Basics> {
  const user = await loadUser(userId);
  const { phone, userName, gender, wechat, remark = '', sourceId, sourceName } = user;
  const { followPeople: key, followPeopleName: name = '' } = user;
  // Codes are compared as text, so 1 and "1" mean the same. A missing gender becomes "undefined",
  // matches no option and leaves the field without a choice.
  return {
    phone,
    userName,
    remark,
    labels: labelsOf(user),
    hasSource: !!sourceName,
    gender: genders.find(sex => sex.key === `${gender}`),
    wechat: `${wechat}` === '1' ? wechatOptions.yes : wechatOptions.no,
    source: sourceId ? { id: sourceId, source: sourceName ?? '' } : undefined,
    follower: key ? { key, name } : undefined,
  };
}

/**
 * The texts of the fixed lines come from the page's parameters, not from the loaded record.
 */
const fieldsFor = ({ specialActivityName, sourceName }: Partial<Params>): Field<Basics>[] => [
  { kind: 'phone', key: 'phone', label: '手机号', disabled: () => true },
  { kind: 'text', key: 'userName', label: '用户姓名', placeholder: '请填写用户姓名' },
  { kind: 'chips', inline: true, key: 'gender', label: '用户性别', options: genders },
  {
    kind: 'chips',
    inline: true,
    key: 'wechat',
    label: '是否添加微信',
    options: [wechatOptions.no, wechatOptions.yes],
  },
  ...(specialActivityName
    ? [
        fixedField<Basics>('source', '用户来源', sourceName),
        fixedField<Basics>('hasSource', '所属活动', specialActivityName),
      ]
    : [
        {
          ...sourceField<Basics>({ required: true }),
          // Depends on the record as loaded, not on the current choice. Otherwise the field would
          // vanish as soon as a source is picked.
          shown: ({ hasSource }: Basics) => !hasSource,
        },
      ]),
  labelsField<Basics>(),
  {
    kind: 'choice',
    key: 'follower',
    label: '变更跟进人',
    required: true,
    options: loadFollowers,
    search: true,
  },
  { kind: 'text', key: 'remark', label: '备注', placeholder: '请填写备注' },
];

/** Form for a customer's basic data. */
export default function BaseInfo() {
  const params = useParams<Params>();
  const { userId: id, specialActivityName } = params;
  return (
    <FormScreen<Basics, string>
      title="编辑基本信息"
      load={() => loadBasics(id)}
      fields={fieldsFor(params)}
      checks={[
        [({ follower }) => isBlank(follower), '请选择跟进人'],
        [
          ({ hasSource, source }) => !specialActivityName && !hasSource && !source,
          '请选择用户来源',
        ],
      ]}
      sendLabel="确认提交"
      send={({ gender, wechat, source, labels, follower, phone, userName, remark }) =>
        messageIfSaved(
          ask(api.shopPotentialUser_updateShopPotentialUsernd_POST, {
            id,
            custInfoId: session().customer?.id,
            userName,
            phone,
            remark,
            wechat: wechat.key,
            gender: gender?.key,
            sourceId: source?.id ?? '',
            labelList: labels.map(label => label.id),
            followPeople: follower?.key,
          }),
        )
      }
      done="修改成功"
    />
  );
}
