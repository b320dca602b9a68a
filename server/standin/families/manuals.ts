import { main } from '../kit';
import { manualMenus } from '../world/manuals';

export const manualFamily = main({
  'GET /billboard/getManualMenuList.nd': () => ({ data: manualMenus }),
  'POST /billboard/getManualList.nd': ({ world, fields }) => ({
    data: world.manuals.filter(
      ({ title, menu }) =>
        title.includes(fields.title ?? '') && (!fields.menuCode || menu === fields.menuCode),
    ),
  }),
});
