import { type Ref, useImperativeHandle, useRef } from 'react';
import Svg, { Path } from 'react-native-svg';

export interface HandwritingRef {
  /** The handwriting as a PNG in a data URL. */
  toDataURL: () => Promise<string>;
}

export interface HandwritingProps {
  /** SVG path data, one path per line. */
  lines: string[];
  penWidth: number;
  ref?: Ref<HandwritingRef>;
}

/** Shows what was written by hand, and exports it as a picture. */
export function Handwriting({ lines, penWidth, ref }: HandwritingProps) {
  const svg = useRef<Svg>(null);
  useImperativeHandle(ref, () => ({
    toDataURL: () =>
      new Promise(resolve =>
        svg.current?.toDataURL(picture => resolve(`data:image/png;base64,${picture}`)),
      ),
  }));
  return (
    <Svg ref={svg} width="100%" height="100%">
      {lines.map((line, index) => (
        <Path
          key={index}
          d={line}
          fill="none"
          stroke="#000"
          strokeWidth={penWidth}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      ))}
    </Svg>
  );
}
