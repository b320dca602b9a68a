import { MainApiClient as api, ask, type Option, options } from '../../api';
import {
  type Field,
  FileUploadZxts,
  FormScreen,
  type UploadItem,
  useParams,
} from '../../ComponentLibrary';
import { NavigationService } from '../../core/NavigationService';
import { session } from '../../core/store';

interface Problem {
  content: string;
  kind?: Option;
  detail?: Option;
  pictures: UploadItem[];
  name: string;
  phone: string;
}

const loadCategories = (parentId?: Option['key']) =>
  options(api.custProblem_selectCategorynd_GET, { parentId });

const fields: Field<Problem>[] = [
  {
    label: '问题描述',
    key: 'content',
    kind: 'long',
    max: 150,
    placeholder: '请描述您的问题',
    required: '请描述您的问题',
  },
  {
    label: '问题类型',
    key: 'kind',
    kind: 'chips',
    options: () => loadCategories(),
    clears: ['detail'],
    required: '请选择问题类型',
  },
  {
    label: '具体问题',
    key: 'detail',
    kind: 'chips',
    dependsOn: 'kind',
    options: ({ kind }) => loadCategories(kind?.key),
    shown: ({ kind }) => kind,
    required: '请选择问题类型',
  },
  {
    label: '附件',
    key: 'pictures',
    kind: 'photos',
    uploader: FileUploadZxts,
    max: 3,
    note: '注：可上传图片任意格式(最多3张)，不超过20M',
  },
  { label: '联系人', key: 'name', kind: 'text', required: '请输入联系人' },
  { label: '联系电话', key: 'phone', kind: 'phone', required: '请输入联系电话' },
];

const presetOption = (key?: Option['key']) => (key ? { key, name: '' } : undefined);

/** Form to report a problem to the maker. Afterwards it opens the conversation about it. */
export default function ProblemCreation() {
  const { firstLevelLabel, secondLevelLabel } = useParams<'ProblemCreation'>();
  const { userName = '', mobile = '' } = session().account ?? {};
  return (
    <FormScreen<Problem, string>
      title="新建问题"
      fields={fields}
      initial={{
        content: '',
        kind: presetOption(firstLevelLabel),
        detail: presetOption(secondLevelLabel),
        pictures: [],
        name: userName,
        phone: mobile,
      }}
      send={({ content, detail, pictures, name, phone }) =>
        ask(api.custProblem_createProblemnd_POST, {
          content,
          custProblemCategoryId: detail?.key,
          attachs: pictures.map(picture => picture.path).join(','),
          questionerName: name,
          questionerTel: phone,
        })
      }
      done="提交成功"
      lookAt={{ name: '问题反馈', route: 'ProblemFeedback' }}
      // Replaces the form, so that going back leads to the page before it.
      afterwards={id =>
        id
          ? NavigationService.replace('ProblemCommunication', { id })
          : NavigationService.replace('ProblemFeedback')
      }
    />
  );
}
