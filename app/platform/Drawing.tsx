import { type Ref, useImperativeHandle, useRef } from 'react';
import Svg, { Path } from 'react-native-svg';

export interface DrawingRef {
  /** The drawing as a PNG in a data URL. */
  toDataURL: () => Promise<string>;
}

export interface DrawingProps {
  /** SVG path data, one path per line. */
  lines: string[];
  penWidth: number;
  ref?: Ref<DrawingRef>;
}

/** Shows lines that were drawn by hand, and exports them as a picture. */
export function Drawing({ lines, penWidth, ref }: DrawingProps) {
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
