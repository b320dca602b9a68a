/*
 * Shows controls for choosing a number and for moving through slides, mostly at the edges of their
 * range. Each stepper sits in a wrapper that holds its quantity and prints it beside the name, so
 * a wrong or missing change is easy to notice. The slider and the swiper report to a text in the
 * same way, while the carousels run by themselves.
 */
import { type ComponentProps, useState } from 'react';
import { View } from 'react-native';
import {
  Carousel,
  palette,
  Slider,
  Stepper,
  StepperNew,
  StepperNew1,
  Swiper,
  AtomicStyles as s,
  Text,
} from '../../../ComponentLibrary';
import { Section } from './Section';

/**
 * The property names are both the labels and the values allowed for `name` in an example.
 */
const controls = { Stepper, StepperNew, StepperNew1 };

/**
 * The props of `StepperNew` serve for all three steppers, and all are optional, so an example
 * states only what it wants to show.
 */
interface Example extends Partial<ComponentProps<typeof StepperNew>> {
  name: keyof typeof controls;
  start: number;
}

/**
 * `name` and `start` are taken out, and the rest goes to the stepper. `value` and `onChange`
 * follow the spread so that the local state wins over anything in the props. `start` only sets the
 * first quantity; changing it later has no effect.
 */
function Quantity({ name, start, ...props }: Example) {
  const [quantity, setQuantity] = useState(start);
  // The capital letter matters: JSX would take a lower-case tag for a built-in element and not for
  // this variable.
  const Control = controls[name];
  return (
    <View style={[s.udr, s.uac, s.ujb, s.h(48)]}>
      <Text>
        {name} {quantity}
      </Text>
      <Control {...props} value={quantity} onChange={setQuantity} />
    </View>
  );
}

/**
 * The model here equals the model inside `limitData`. The example starts at 2, the same as the
 * limit for a single order, so the very next step up goes beyond it.
 */
const orderLimit = {
  model: 'A',
  limitData: [{ data: { model: 'A' }, xssl: 2 }],
  limitSingleQuantity: 2,
  limitSingleQuantityMessage: '每个型号限购2台，超出部分请联系业务员申请',
};

/**
 * The slider gets a default and no controlled value, so it keeps its own position. The state here
 * must start at the same 6, or the text would disagree with it until the first change.
 */
function ScoreSlider() {
  const [score, setScore] = useState(6);
  return (
    <>
      <Text>{score} 分</Text>
      <Slider max={20} defaultValue={6} disabled onChange={setScore} />
    </>
  );
}

/**
 * The colours are also React keys in the carousel, so they must be different from each other.
 */
const banners = [palette.accent, '#FF8A34', '#5B8FF9'];

/**
 * Positions count from 0 and are shown from 1. Inside `renderItem`, `index` is the slide's own
 * position and hides the state of the same name, which is the current slide.
 */
function Banners() {
  const [index, setIndex] = useState(0);
  return (
    <>
      <Swiper
        data={banners}
        onChange={setIndex}
        style={[s.h(100), s.radiusA(8)]}
        renderItem={(colour, index) => (
          <View style={[s.uf1, s.uac, s.ujc, s.bgColor(colour)]}>
            <Text style={[s.fSize(24), s.color('#fff')]}>{index + 1}</Text>
          </View>
        )}
      />
      <Text>第 {index + 1} 张</Text>
    </>
  );
}

/**
 * The quantities are picked for their limits: 1 with a minimum of 1, 0 with a minimum of 0, and
 * 99999 without a maximum to test the width of the number.
 */
export const Quantities = () => (
  <>
    <Section title="Steppers: in range, at the ends, disabled, limited">
      <Quantity name="Stepper" start={3} min={1} max={99} />
      <Quantity name="Stepper" start={1} min={1} />
      <Quantity name="StepperNew" start={99999} min={1} />
      <Quantity name="StepperNew" start={0} min={0} max={10} />
      <Quantity name="StepperNew" start={5} disabled />
      <Quantity name="StepperNew" start={2} {...orderLimit} />
      <Quantity name="StepperNew1" start={12} min={1} max={20} />
    </Section>
    <Section title="Slider: open, closed, with a text">
      <ScoreSlider />
      <Slider max={10} defaultValue={10} />
      <Slider max={10} defaultValue={3} disabled cirText="3分" cirBdColor="#FF8A34" />
    </Section>
    <Section title="Swiper">
      <Banners />
    </Section>
    <Section title="Carousel: dots, vertical">
      <Carousel autoplay infinite dots style={s.h(80)}>
        {banners.map(colour => (
          <View key={colour} style={[s.h(80), s.bgColor(colour)]} />
        ))}
      </Carousel>
      <Carousel autoplay infinite vertical style={[s.h(40), s.mt(12)]}>
        {['关于春节期间物流停发的通知', '新品上市：全空间保鲜冰箱'].map(text => (
          <Text key={text} numberOfLines={1} style={s.lh(40)}>
            {text}
          </Text>
        ))}
      </Carousel>
    </Section>
  </>
);
