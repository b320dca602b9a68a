import { useEffect, useImperativeHandle, useRef } from 'react';
import type { InkProps } from './Ink';

export type { InkRef } from './Ink';

export function Ink({ lines, pen, ref }: InkProps) {
  const canvas = useRef<HTMLCanvasElement>(null);
  useEffect(() => {
    const sheet = canvas.current;
    const context = sheet?.getContext('2d');
    if (!sheet || !context) return;
    // A new size empties the canvas, and fine screens have more points than the page counts.
    const fine = window.devicePixelRatio;
    sheet.width = sheet.clientWidth * fine;
    sheet.height = sheet.clientHeight * fine;
    context.scale(fine, fine);
    Object.assign(context, { lineWidth: pen, lineCap: 'round', lineJoin: 'round' });
    for (const line of lines) context.stroke(new Path2D(line));
  }, [lines, pen]);
  useImperativeHandle(ref, () => ({
    toDataURL: async () => canvas.current?.toDataURL('image/png') ?? '',
  }));
  return <canvas ref={canvas} style={{ width: '100%', height: '100%' }} />;
}
