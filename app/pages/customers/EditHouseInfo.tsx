/*
 * Edits one home of a customer: `userId` and `id` select the record to load, and both go out again
 * with the update, next to the fields that `housePayload` makes from the form.
 */
import { MainApiClient as api, ask } from '../../api';
import { FormScreen, useParams } from '../../ComponentLibrary';
import { houseFields } from './house/fields';
import { type House, housePayload, loadHouse } from './house/house';

/** Form to edit a home of a customer, with its appliances. */
export default function EditHouseInfo() {
  const { userId, id } = useParams<'EditHouseInfo'>();
  return (
    <FormScreen<House>
      title="编辑全屋家电信息"
      load={() => loadHouse({ userId, id })}
      fields={houseFields(true)}
      sendLabel="确认提交"
      send={house =>
        ask(api.shopPotentialUserDetail_updatend_POST, { userId, id, ...housePayload(house) })
      }
      done="修改成功"
    />
  );
}
