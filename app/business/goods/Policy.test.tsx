import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { openScreen } from '../../../test/openScreen';
import { Text } from '../../core/controls/Text';
import { Policy } from './Policy';
import { type PolicyOfLine, policyOfLine, policyPrice } from './policies';

/**
 * The policies cover 3 and 6 pieces, so a quantity of 5 rules out only the first.
 */
const versions = [1, 2].map(nth => ({
  id: 300_040 + nth,
  productCode: '30004',
  policyName: `政策${nth}`,
  price: 100,
  canQuantity: nth * 3,
}));

/**
 * Written on each render of Line, so it holds the latest choice that was drawn.
 */
let line: PolicyOfLine;

function Line({ sum = 1 }: { sum?: number }) {
  const [chosen, setChosen] = useState(policyOfLine());
  line = chosen;
  return (
    <Policy
      data={versions}
      select={chosen.select}
      sum={sum}
      onChange={(version, index) => setChosen(policyOfLine(version, index))}
    >
      <Text>政策选择</Text>
    </Policy>
  );
}

const settle = () => act(() => new Promise(done => setTimeout(done, 120)));
/**
 * Takes the first match, because the sheet's title has the same text as the line.
 */
async function tap(row: string) {
  fireEvent.press(screen.getAllByText('政策选择')[0] as never);
  fireEvent.press(await screen.findByText(row));
  await settle();
}

test('Policy: selects a policy with its discount, and deselects it without a request', async () => {
  const { standin } = await openScreen(Line);
  await tap('政策1');
  await waitFor(() => expect(line).toMatchObject({ select: 0, zhenceid: 300_041 }));
  // The price of 100 less the discount in the back end's answer.
  expect(line.policy?.policyPrice).toBe(98);
  // Counted before the second tap, so that the comparison shows whether deselecting sent anything.
  const sent = standin.sent('changePolicy').length;
  await tap('政策1');
  expect(line).toEqual({ select: -1 });
  expect(standin.sent('changePolicy')).toHaveLength(sent);
});

test('Policy: shows a refusal, and keeps the previous choice', async () => {
  await openScreen(Line, {
    before: standin => standin.faults.add({ on: 'changePolicy', refuse: '政策已失效，请重新选择' }),
  });
  await tap('政策2');
  expect(await screen.findByText('政策已失效，请重新选择')).toBeTruthy();
  expect(line.select).toBe(-1);
});

test("Policy: disables policies that can't cover the quantity", async () => {
  const { standin } = await openScreen(() => <Line sum={5} />);
  await tap('政策1');
  expect(standin.sent('changePolicy')).toHaveLength(0);
});

test('policyPrice: subtracts the discount, and rounds to cents', () => {
  expect(policyPrice({ ...versions[0], price: 100, fixedDiscount: 5 } as never)).toBe(95);
  expect(policyPrice({ ...versions[0], price: 33.333, fixedDiscount: 0 } as never)).toBe(33.33);
});
