import { MainApiClient as api, ask } from '../../api';
import { FormScreen, useParams } from '../../ComponentLibrary';
import { houseFields } from './house/fields';
import { type House, houseBy, houseSent } from './house/house';

/** A home of somebody, as it is furnished now. */
export default function EditHouseInfo() {
  const { userId, id } = useParams<'EditHouseInfo'>();
  return (
    <FormScreen<House>
      title="编辑全屋家电信息"
      load={() => houseBy({ userId, id })}
      fields={houseFields(true)}
      sendLabel="确认提交"
      send={house =>
        ask(api.shopPotentialUserDetail_updatend_POST, { userId, id, ...houseSent(house) })
      }
      done="修改成功"
    />
  );
}
