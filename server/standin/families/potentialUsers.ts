import { main, refuse } from '../kit';
import { userOf } from '../world/potentialUsers';

export const potentialUserFamily = main({
  'POST /fast/potential/shopPotentialUser/page.nd': ({ world, account, fields }) => ({
    code: '0',
    list: world.potentialUsers
      .filter(
        ({ custInfoId, phone }) => custInfoId === account.customerId && phone === fields.phone,
      )
      .map(user => userOf(world, user)),
  }),
  'POST /shopPotentialLabel/findList.nd': ({ world }) => ({ data: world.userLabels }),
  'POST /shopPotentialSource/findList.nd': ({ world }) => ({ data: world.userSources }),
  'POST /shopPotentialLabel/saveInfo.nd': ({ world, fields }) => {
    if (world.userLabels.some(({ label }) => label === fields.label)) refuse('标签已存在');
    const id = world.nextId();
    world.userLabels.push({ id, label: fields.label });
    return { data: id };
  },
  'POST /shopPotentialSource/saveInfo.nd': ({ world, fields }) => {
    if (world.userSources.some(({ source }) => source === fields.source)) refuse('来源已存在');
    const id = world.nextId();
    world.userSources.push({ id, source: fields.source });
    return { data: id };
  },
});
