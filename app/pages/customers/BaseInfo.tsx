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
import { acceptedPerson, fixedLine, followers, friends, labelsOf, sexes, userBy } from './people';

export interface Params {
  userId: Id;
  /** A user who came by an activity has that as the source. */
  specialActivityName?: string;
  sourceName?: string;
}

interface Basics {
  phone: string;
  userName: string;
  gender?: Option;
  wechat: Option;
  /** Chosen here only for those who have none. */
  sourced: boolean;
  source?: { id: Id; source: string };
  labels: ReturnType<typeof labelsOf>;
  follower?: Option;
  remark: string;
}

const men = sexes('男士', '女士');

async function begin(userId?: Id): Promise<Basics> {
  const user = await userBy(userId);
  const { phone, userName, gender, wechat, remark = '', sourceId, sourceName } = user;
  const { followPeople: key, followPeopleName: name = '' } = user;
  return {
    phone,
    userName,
    remark,
    labels: labelsOf(user),
    sourced: !!sourceName,
    gender: men.find(sex => sex.key === `${gender}`),
    wechat: `${wechat}` === '1' ? friends.yes : friends.no,
    source: sourceId ? { id: sourceId, source: sourceName ?? '' } : undefined,
    follower: key ? { key, name } : undefined,
  };
}

const fieldsFor = ({ specialActivityName, sourceName }: Partial<Params>): Field<Basics>[] => [
  { kind: 'phone', key: 'phone', label: '手机号', disabled: () => true },
  { kind: 'text', key: 'userName', label: '用户姓名', placeholder: '请填写用户姓名' },
  { kind: 'chips', beside: true, key: 'gender', label: '用户性别', options: men },
  {
    kind: 'chips',
    beside: true,
    key: 'wechat',
    label: '是否添加微信',
    options: [friends.no, friends.yes],
  },
  ...(specialActivityName
    ? [
        fixedLine<Basics>('source', '用户来源', sourceName),
        fixedLine<Basics>('sourced', '所属活动', specialActivityName),
      ]
    : [{ ...sourceField<Basics>({ required: true }), shown: ({ sourced }: Basics) => !sourced }]),
  labelsField<Basics>(),
  {
    kind: 'choice',
    key: 'follower',
    label: '变更跟进人',
    required: true,
    options: followers,
    search: true,
  },
  { kind: 'text', key: 'remark', label: '备注', placeholder: '请填写备注' },
];

/** What is known of somebody who may buy. */
export default function BaseInfo() {
  const params = useParams<Params>();
  const { userId: id, specialActivityName } = params;
  return (
    <FormScreen<Basics, string>
      title="编辑基本信息"
      load={() => begin(id)}
      fields={fieldsFor(params)}
      checks={[
        [({ follower }) => isBlank(follower), '请选择跟进人'],
        [({ sourced, source }) => !specialActivityName && !sourced && !source, '请选择用户来源'],
      ]}
      sendLabel="确认提交"
      send={({ gender, wechat, source, labels, follower, phone, userName, remark }) =>
        acceptedPerson(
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
