/*
 * Draws the cards that describe a product: facts, evaluations, parameters and the introduction.
 * Data goes one way, from the loaded record into the cards, and only the parameters keep state of
 * their own, for folding. The cards are memoized, so a caller saves redraws only if it passes the
 * same objects while nothing has changed.
 */
import { memo, useState } from 'react';
import { View } from 'react-native';
import type { Id } from '../../../api/records/common';
import type { GoodsProduct } from '../../../api/records/products';
import { isFromAgent } from '../../../business/goods/pricesAndStock';
import {
  Button,
  Card,
  Fold,
  IconSvg,
  momentOf,
  NavigationService,
  palette,
  Surface,
  AtomicStyles as s,
  Text,
} from '../../../ComponentLibrary';
import { RenderHtml } from '../../../core/popups/RenderHtml';
import { Evaluation } from '../evaluation/Evaluation';
import type { GoodsRecord } from './records';

/**
 * Reads the type as two flags: 1 is emergency purchase, 2 is regular purchase and 3 is both.
 * Number() accepts text too, so '3' gives both names. A missing type becomes NaN, matches nothing
 * and leaves the list empty.
 */
const purchaseTypes = ({ purchaseType }: Partial<GoodsProduct>) =>
  [
    [2, 3].includes(Number(purchaseType)) && '常规采购',
    [1, 3].includes(Number(purchaseType)) && '应急采购',
  ].filter(Boolean);

interface FactsProps {
  product: Partial<GoodsProduct>;
  /** False while the page only has the data of the list that opened it, without sales figures. */
  complete?: boolean;
}

/** The supplier, and short facts in two columns. */
export const ShortFacts = memo(function Facts({ product, complete }: FactsProps) {
  // Tells "none sold" from "not known yet". With complete data a missing count becomes 0; before
  // that even a present count is held back, and the value stays blank.
  const salesCount = (count = 0) => (complete ? count : undefined);
  // The first fact takes the full width and the others half of it, so the supplier must stay
  // first. The labels are keys and must differ.
  const facts: [label: string, value: unknown][] = [
    ['供应商', product.orgName],
    ['品牌', product.brandName],
    ['型号', product.productModel],
    ['我的销量', salesCount(product.qty)],
    ['渠道销量', salesCount(product.channelQty)],
  ];
  // Added only for products that don't come from an agent.
  if (!isFromAgent(product)) facts.push(['采购类型', purchaseTypes(product).join('、')]);
  return (
    <Card>
      <View style={[s.udr, s.uWrap]}>
        {facts.map(([label, value], index) => (
          <View key={label} style={[s.udr, s.uas, s.ptb(5), s.wRatio(index ? 50 : 100), s.pr(8)]}>
            <IconSvg type="cjduihao" width={14} height={14} style={s.mt(2)} />
            <Text
              style={[s.mlr(6), { flexShrink: 0 }, s.fSize(13), s.lh(18), s.color(palette.muted)]}
            >
              {label}
            </Text>
            <Text style={[s.uf1, s.minw(0), s.fSize(13), s.lh(18), s.color(palette.ink)]}>
              {`${value ?? ''}`}
            </Text>
          </View>
        ))}
      </View>
    </Card>
  );
});

/** The number of evaluations, their average, and the latest one. */
export const EvaluationsCard = memo(function EvaluationsCard({
  of: evaluations,
  productId,
}: {
  of: GoodsRecord['evaluations'];
  productId: Id;
}) {
  // Needs both an evaluation to show and a total above zero, or the whole card is left out.
  if (!evaluations?.first || !evaluations.total) return null;
  // Keeps the title short: 99 is shown as it is, 100 becomes '99+'.
  const count = evaluations.total > 99 ? '99+' : evaluations.total;
  // Shared by the title row and the evaluation below it, so both lead to the same list.
  const open = () => NavigationService.navigate('GoodsEvaluationList', { productId });
  return (
    <Card>
      <Button onPress={open} style={[s.udr, s.uac, s.h(40), s.mt(-8)]}>
        <Text style={[s.uf1, s.fSize(15), s.fWeight('600'), s.color(palette.ink)]}>
          商品评价({count})
        </Text>
        <Text style={[s.fSize(12), s.color(palette.muted)]}>
          {evaluations.score}分丨好评率{evaluations.applauseRate}
        </Text>
        <IconSvg type="iconjinru" width={14} height={14} />
      </Button>
      <Surface onPress={open} style={[s.pa(12), s.radiusA(8), s.bgColor(palette.panel)]}>
        <Evaluation of={evaluations.first} brief />
      </Surface>
    </Card>
  );
});

/**
 * The last row leaves out its bottom line, because the box around the table already draws one
 * there.
 */
const Row = ({ label, value, last }: { label: string; value?: string; last?: boolean }) => (
  <View style={[s.udr, s.bb(last ? 0 : 1), s.bdColor(palette.line)]}>
    <View style={[s.w(96), s.pa(10), s.bgColor(palette.panel)]}>
      <Text style={[s.fSize(13), s.lh(18), s.color(palette.muted)]}>{label}</Text>
    </View>
    <Text selectable style={[s.uf1, s.pa(10), s.fSize(13), s.lh(18), s.color(palette.ink)]}>
      {value}
    </Text>
  </View>
);

/** Separates a parameter's name from its value. */
const separator = '     :     ';

/** The product's parameters. Groups of technical data are hidden until the card is expanded. */
export const Parameters = memo(function Parameters({ goods }: { goods: GoodsRecord }) {
  // The map goes from a group's name to its lines of text. Without a map there is no fold button,
  // and the card keeps to the plain rows.
  const { product, filedMap } = goods;
  const [isExpanded, setIsExpanded] = useState(false);
  // These rows are shown whether the card is folded or not. The final one loses its bottom line
  // only while folded, since groups follow it when the card is expanded.
  const rows: [label: string, value?: string][] = [
    ['商品名称', product.productName],
    ['品牌', product.brandName],
    ['上市时间', momentOf(product.onSaleDate)],
    ['商品编号', product.productCode],
    ['品类', product.upCatalogName],
  ];
  // Added only if there is a text, so no row stays empty for it.
  if (product.importInfo) rows.push(['功能', product.importInfo]);
  return (
    <Card title="参数">
      <View style={[s.mt(4), s.ba(1), s.bdColor(palette.line), s.radiusA(6), s.uof]}>
        {rows.map(([label, value], index) => (
          <Row
            key={label}
            label={label}
            value={value}
            last={!isExpanded && index === rows.length - 1}
          />
        ))}
        {isExpanded &&
          Object.entries(filedMap ?? {}).map(([group, texts]) => (
            <View key={group}>
              <Text
                style={[
                  s.pa(10),
                  s.fSize(13),
                  s.fWeight('600'),
                  s.color(palette.ink),
                  s.bgColor('#F2F9F9'),
                ]}
              >
                {group}
              </Text>
              {texts.map(text => {
                // '功率     :     26W' gives the label '功率' and the value '26W'. A text without the
                // separator becomes a label with no value. The spaces count: a bare colon doesn't
                // split the text.
                const [label = '', value] = text.split(separator);
                return <Row key={text} label={label} value={value} />;
              })}
            </View>
          ))}
      </View>
      {filedMap && (
        <View style={s.mb(-8)}>
          <Fold open={isExpanded} onPress={() => setIsExpanded(!isExpanded)} />
        </View>
      )}
    </Card>
  );
});

/** The HTML that the back office's editor saves for an empty description. */
const emptyHtml = '<p><br></p>';

/** The maker's description. Memoized, because redrawing its web page is expensive. */
export const Introduction = memo(function Introduction({ html }: { html?: string }) {
  // The comparison is exact, so only this one markup counts as empty, besides a missing or empty
  // text. Other HTML goes to the renderer, even if it shows nothing.
  return (
    <Card title="产品介绍">
      {html && html !== emptyHtml ? (
        <RenderHtml html={html} />
      ) : (
        <Text style={[s.ptb(16), s.fSize(13), s.color(palette.muted), s.utxc]}>暂无商品详情</Text>
      )}
    </Card>
  );
});
