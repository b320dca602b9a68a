/*
 * Starts as a link and turns into the evaluation itself once that is loaded. The request is made
 * on a tap and not on mounting, so a list of products costs no requests for evaluations nobody
 * opens.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { MainApiClient as api, ask } from '../../../api';
import type { EvaluationProduct, EvaluationRecord } from '../../../api/records/evaluations';
import {
  Button,
  IconSvg,
  mustExist,
  palette,
  AtomicStyles as s,
  Text,
} from '../../../ComponentLibrary';
import { Evaluation } from './Evaluation';

/** Link that shows the dealer's earlier evaluation of a product. */
export function EarlierEvaluation({ of: { orderNo, productId } }: { of: EvaluationProduct }) {
  // Undefined until loaded; this alone decides between link and evaluation. Nothing resets it, so
  // the link doesn't come back while this is mounted.
  const [evaluation, setEvaluation] = useState<EvaluationRecord>();
  if (evaluation)
    return (
      <LinearGradient
        colors={['#E8F7F6', palette.panel]}
        style={[s.mlr(12), s.mtb(12), s.pa(12), s.radiusA(8)]}
      >
        <Evaluation of={evaluation} brief />
      </LinearGradient>
    );
  // If the request fails, the state isn't set and the link stays for another try.
  return (
    <Button
      onPress={async () =>
        setEvaluation(mustExist(await ask(api.evaluate_detailnd_GET, { orderNo, productId })))
      }
      style={[s.udr, s.uac, s.h(44), s.plr(12)]}
    >
      <Text style={[s.fSize(13), s.color(palette.accent)]}>查看更早的评价</Text>
      <IconSvg type="new_right_arrow_icon" width={14} height={14} newfill={palette.accent} />
    </Button>
  );
}
