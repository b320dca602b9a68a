import { fireEvent, screen } from '@testing-library/react-native';
import { raiseProblem } from '../../../server/standin/world/problems';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import ProblemCommunication from './ProblemCommunication';

test('ProblemCommunication: keeps a reply until it was sent', async () => {
  const content = '请尽快处理';
  const params = { id: 0 };
  const { standin } = await openScreen(ProblemCommunication, {
    params,
    before({ world }) {
      const problem = raiseProblem(world, 'demo', { custProblemCategoryId: 754 });
      const entry = { creator: 'demo', createdDateStr: '2024-05-06', attachs: '' };
      problem.messages.push({ ...entry, opeContent: content });
      params.id = problem.id;
    },
  });
  const replyInput = () => screen.findByPlaceholderText('说点什么吧~');
  await press('回复');
  fireEvent.changeText(await replyInput(), content);
  standin.faults.add({ on: 'custReply', times: 1, refuse: '系统繁忙' });
  await press('发送');
  await screen.findByText('系统繁忙');
  await press('关闭');
  await press('催办');
  await screen.findByText(/已核实/);
  await press('回复');
  expect((await replyInput()).props.value).toBe(content);

  standin.faults.add({ on: 'custReply', times: 1, lost: 'answer' });
  await press('发送');
  await press('知道了');
  await press('回复');
  await press('确定');
  expect((await replyInput()).props.value).toBe('');
});
