import { type Ref, useImperativeHandle, useRef } from 'react';
import Svg, { Path } from 'react-native-svg';

export interface InkRef {
  /** What is drawn, as a PNG in a data address. */
  toDataURL: () => Promise<string>;
}

export interface InkProps {
  /** SVG path data, a line each. */
  lines: string[];
  /** Width of the pen. */
  pen: number;
  ref?: Ref<InkRef>;
}

/** Lines drawn by hand, which can be taken along as a picture. */
export function Ink({ lines, pen, ref }: InkProps) {
  const svg = useRef<Svg>(null);
  useImperativeHandle(ref, () => ({
    toDataURL: () =>
      new Promise(resolve =>
        svg.current?.toDataURL(picture => resolve(`data:image/png;base64,${picture}`)),
      ),
  }));
  return (
    <Svg ref={svg} width="100%" height="100%">
      {lines.map((line, at) => (
        <Path
          key={at}
          d={line}
          fill="none"
          stroke="#000"
          strokeWidth={pen}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      ))}
    </Svg>
  );
}
