import { useEffect, useImperativeHandle, useRef } from 'react';
import type { HandwritingProps } from './Handwriting';

export type { HandwritingRef as DrawingRef } from './Handwriting';

export function Handwriting({ lines, penWidth, ref }: HandwritingProps) {
  const canvas = useRef<HTMLCanvasElement>(null);
  useEffect(() => {
    const element = canvas.current;
    const context = element?.getContext('2d');
    if (!element || !context) return;
    // Setting the size also clears the canvas. On sharp screens, a CSS pixel has several device pixels.
    const pixelRatio = window.devicePixelRatio;
    element.width = element.clientWidth * pixelRatio;
    element.height = element.clientHeight * pixelRatio;
    context.scale(pixelRatio, pixelRatio);
    Object.assign(context, { lineWidth: penWidth, lineCap: 'round', lineJoin: 'round' });
    for (const line of lines) context.stroke(new Path2D(line));
  }, [lines, penWidth]);
  useImperativeHandle(ref, () => ({
    toDataURL: async () => canvas.current?.toDataURL('image/png') ?? '',
  }));
  return <canvas ref={canvas} style={{ width: '100%', height: '100%' }} />;
}
