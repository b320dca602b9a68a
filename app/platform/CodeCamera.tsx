import { type BarcodeType, CameraView } from 'expo-camera';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { onInjected } from './inject';

interface Props {
  /** Called again and again while a code is in view. */
  onCode: (code: string) => void;
}

const everyKind: BarcodeType[] = [
  'aztec',
  'codabar',
  'code39',
  'code93',
  'code128',
  'datamatrix',
  'ean8',
  'ean13',
  'itf14',
  'pdf417',
  'qr',
  'upc_a',
  'upc_e',
];

/** The back camera's picture, which reads every code that it sees. */
export function CodeCamera({ onCode }: Props) {
  useEffect(() => onInjected('code', onCode), [onCode]);
  return (
    <CameraView
      style={StyleSheet.absoluteFill}
      facing="back"
      barcodeScannerSettings={{ barcodeTypes: everyKind }}
      onBarcodeScanned={({ data }) => onCode(data)}
    />
  );
}
