import { MainApiClient as api, ask } from '../../api';
import { FormScreen, useParams } from '../../ComponentLibrary';
import { houseFields } from './house/fields';
import { type House, houseSent, newHouse } from './house/house';

/** Another home of somebody, and the machines that stand there. */
export default function AddHouseInfo() {
  const { userId } = useParams<'AddHouseInfo'>();
  return (
    <FormScreen<House>
      title="新增房屋及家电"
      initial={newHouse()}
      fields={houseFields(false)}
      sendLabel="确认提交"
      send={house => ask(api.shopPotentialUserDetail_savend_POST, { userId, ...houseSent(house) })}
      done="新增成功"
      lookAt="用户详情"
    />
  );
}
