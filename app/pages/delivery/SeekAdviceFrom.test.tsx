import { screen, waitFor } from '@testing-library/react-native';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import SeekAdviceFrom from './SeekAdviceFrom';

test('SeekAdviceFrom: shows the hotline before a complaint is sent', async () => {
  const { standin } = await openScreen(SeekAdviceFrom, { params: { orderCode: 'BHO1' } });
  await screen.findByText('商品破损');
  await type('手机号', '');
  await press('提交');
  await screen.findByText('请填写您的手机号');
  await type('手机号', '13800000009');
  await press('提交');
  await screen.findByText('请至少选择一个标签');

  await press('商品破损');
  await press('送货延迟');
  await press('提交');
  await screen.findByText('4000000000');
  await press('我再想想');
  await press('我再想想');
  expect(standin.world.advice).toEqual([]);

  await press('提交');
  await press('确定');
  await waitFor(() =>
    expect(standin.world.advice).toMatchObject([
      {
        orderCode: 'BHO1',
        appraiseType: 2,
        phone: '13800000009',
        starNumber: 0,
        tagNames: '送货延迟,商品破损',
      },
    ]),
  );
  expect(standin.sent('orderAppraise/save').map(({ fields }) => fields.outType)).toEqual([1, 1, 0]);
});
