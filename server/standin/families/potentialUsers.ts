import { main, refuse } from '../kit';

/** End users whom a store knows already, found by their phone when an order goes to their door. */
const users = [
  {
    phone: '13900001111',
    userName: '林晓',
    genderName: '女',
    sourceName: '老客户介绍',
    sourceId: 5007685,
    userLableList: [{ labelId: 5007818, labelName: '换新' }],
  },
];

export const potentialUserFamily = main({
  'POST /fast/potential/shopPotentialUser/page.nd': ({ fields }) => ({
    code: '0',
    list: users.filter(({ phone }) => phone === fields.phone),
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
