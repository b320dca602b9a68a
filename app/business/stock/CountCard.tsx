import { useState } from 'react';
import { View } from 'react-native';
import type { CountedMachine, StockCount } from '../../api/records/stock';
import { type Action, Actions } from '../../components/screen/Actions';
import { Card } from '../../components/screen/Card';
import { Fold } from '../../components/screen/Fold';
import { tabularDigits } from '../../components/screen/figures';
import { joined } from '../../components/screen/phrases';
import { Tag } from '../../components/screen/Tag';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { StockFacts } from './StockFacts';
import { isFrozen } from './useCounts';

const foldedLength = 3;

interface CodesProps {
  codes: CountedMachine[];
  onScan: (code: CountedMachine) => unknown;
  onDelete: (code: CountedMachine) => unknown;
}

const Icon = ({
  type,
  label,
  onPress,
}: {
  type: string;
  label: string;
  onPress: () => unknown;
}) => (
  <Button accessibilityLabel={label} onPress={onPress} style={[s.w_(40), s.h_(40), s.uac, s.ujc]}>
    <IconSvg type={type} width={18} height={18} newfill={palette.body} />
  </Button>
);

/** The scanned machines, in the order in which they were scanned. */
function Codes({ codes, onScan, onDelete }: CodesProps) {
  const [showsAll, setShowsAll] = useState(false);
  const hiddenCount = showsAll ? 0 : Math.max(0, codes.length - foldedLength);
  return (
    <View style={s.mt(8)}>
      {codes.length > foldedLength && (
        <Fold
          open={showsAll}
          more={`展开全部${codes.length}个条码`}
          less="收起条码"
          onPress={() => setShowsAll(!showsAll)}
        />
      )}
      {codes.slice(hiddenCount).map((code, index) => (
        <View
          key={code.barCode}
          style={[
            s.udr,
            s.uac,
            s.minh(44),
            s.mb(4),
            s.pl(10),
            s.radiusA(6),
            s.bgColor(palette.panel),
          ]}
        >
          <View style={s.uf1}>
            <Text style={[s.fSize(13), s.lh(18), s.color(palette.ink), tabularDigits]}>
              条码{hiddenCount + index + 1}：{code.barCode}
            </Text>
            <Text style={[s.fSize(12), s.lh(17), s.color(palette.muted)]}>
              出库时间：{code.outTime || '--'}
            </Text>
          </View>
          {code.id ? (
            <IconSvg type="success" width={18} height={18} newfill="#18D1BC" style={s.mr(11)} />
          ) : (
            <>
              <Icon
                type="saoyisao"
                label={`重新扫码${code.barCode}`}
                onPress={() => onScan(code)}
              />
              <Icon type="orderDel" label={`删除${code.barCode}`} onPress={() => onDelete(code)} />
            </>
          )}
        </View>
      ))}
    </View>
  );
}

interface Props extends Omit<CodesProps, 'codes'> {
  line: StockCount;
  /** Codes that were scanned on this phone and not submitted yet. */
  counted: CountedMachine[];
  actions: Action<StockCount>[];
}

/** A line of stock that must be counted, with the codes scanned so far. */
export function CountCard({ line, counted, actions, ...codeHandlers }: Props) {
  const codes = [...(line.item ?? []), ...counted];
  const remaining = Number(line.totalQty) - codes.length;
  const frozen = isFrozen(line);
  return (
    <Card>
      <StockFacts
        stock={{ model: line.model }}
        grade={joined('/', line.invStatusName, line.wmrInvStatusName)}
        counts={[
          ...(frozen ? [['待盘', remaining] as [string, number]] : []),
          ['总计', line.totalQty],
          ['冻结', line.djQty],
          ['已解冻', line.jdQty],
        ]}
        notes={[
          ['仓库：', line.warehouseName],
          ['物料组：', line.materialGroupName],
        ]}
        right={
          <Tag filled text={frozen ? '冻结' : '已解冻'} colour={frozen ? '#FF7474' : '#18D1BC'} />
        }
      />
      {codes.length > 0 && <Codes codes={codes} {...codeHandlers} />}
      {frozen && remaining !== 0 && <Actions of={actions} row={line} />}
    </Card>
  );
}
