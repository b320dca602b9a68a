import { backend, signIn } from '../../../../test/backend';
import { findUsedPhotos, type Photos } from './photos';

const photos: Photos = {
  doorImg: [{ id: 11 }, { id: 12 }],
  boothImg: [],
  sampleImg: [{ id: 13 }],
  healthImg: [],
  staffImg: [],
};

test('findUsedPhotos: names photos that were already used for another visit', async () => {
  const standin = backend();
  await signIn(standin);
  expect(await findUsedPhotos(photos)).toEqual([]);
  const [visit] = standin.world.visits;
  Object.assign(visit ?? {}, { photos: { doorImg: ['12'], boothImg: ['13'] } });
  expect(await findUsedPhotos(photos)).toEqual(['门头照片第2张', '样机照片第1张']);
  standin.faults.add({ on: 'recognizeDuplicateCheck', refuse: '系统繁忙' });
  expect(await findUsedPhotos(photos)).toEqual([]);
  standin.faults.clear();
  standin.expire('demo');
  await expect(findUsedPhotos(photos)).rejects.toThrow('请登录');
});
