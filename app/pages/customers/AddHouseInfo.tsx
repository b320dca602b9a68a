/*
 * Adds a home under the customer's `userId`: `newHouse` supplies the starting values, the fields
 * from `houseFields` edit them, and `housePayload` turns the result into the fields of the
 * request.
 */
import { MainApiClient as api, ask } from '../../api';
import { FormScreen, useParams } from '../../ComponentLibrary';
import { houseFields } from './house/fields';
import { type House, housePayload, newHouse } from './house/house';

/** Form to add a home of a customer, with its appliances. */
export default function AddHouseInfo() {
  const { userId } = useParams<'AddHouseInfo'>();
  return (
    <FormScreen<House>
      title="新增房屋及家电"
      initial={newHouse()}
      fields={houseFields(false)}
      sendLabel="确认提交"
      send={house =>
        ask(api.shopPotentialUserDetail_savend_POST, { userId, ...housePayload(house) })
      }
      done="新增成功"
      lookAt="用户详情"
    />
  );
}
