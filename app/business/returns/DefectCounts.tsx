import type { DefectLine } from '../../api/records/defects';
import { Facts } from '../../components/screen/Facts';
import { HelpIcon } from '../../components/screen/HelpIcon';
import { showSheet } from '../../core/popups/Sheet';

const explanation =
  '数量由处理方式计算：①允许退（退货、换货）；②打折；③不允许退(取消、商家原因不予退换、协商后其它方式处理)；';

export const DefectCountsHelp = () => (
  <HelpIcon type="iconwenti1" label="数量说明" onPress={() => showSheet('数量说明', explanation)} />
);

/** What the maker has decided about the machines of a product. */
export const DefectCounts = ({ of }: { of: DefectLine }) => (
  <Facts
    small
    rows={[
      ['申请退货数量：', of.qty ?? 0, { half: true }],
      ['打折数量：', of.discountNum ?? 0, { half: true }],
      ['允许退澜岳：', of.agreeReturnNum ?? 0, { half: true }],
      ['不允许退澜岳：', of.disagreeReturnNum ?? 0, { half: true }],
    ]}
  />
);
