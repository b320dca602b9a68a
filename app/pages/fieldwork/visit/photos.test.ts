import { backend, signIn } from '../../../../test/backend';
import { type Photos, usedBefore } from './photos';

const photos: Photos = {
  doorImg: [{ id: 11 }, { id: 12 }],
  boothImg: [],
  sampleImg: [{ id: 13 }],
  healthImg: [],
  staffImg: [],
};

test('photos of another visit are named by what they show and their place', async () => {
  const standin = backend();
  await signIn(standin);
  expect(await usedBefore(photos)).toEqual([]);
  const [visit] = standin.world.visits;
  Object.assign(visit ?? {}, { photos: { doorImg: ['12'], boothImg: ['13'] } });
  expect(await usedBefore(photos)).toEqual(['门头照片第2张', '样机照片第1张']);
  standin.faults.add({ on: 'recognizeDuplicateCheck', refuse: '系统繁忙' });
  expect(await usedBefore(photos)).toEqual([]);
  standin.faults.clear();
  standin.expire('demo');
  await expect(usedBefore(photos)).rejects.toThrow('请登录');
});
