import { type BarcodeType, CameraView } from 'expo-camera';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { onInjected } from './inject';

interface Props {
  /** Called repeatedly while a code is in view. */
  onCode: (code: string) => void;
}

const allTypes: BarcodeType[] = [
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

/** Shows the picture of the back camera and scans the codes in it. */
export function CodeCamera({ onCode }: Props) {
  useEffect(() => onInjected('code', onCode), [onCode]);
  return (
    <CameraView
      style={StyleSheet.absoluteFill}
      facing="back"
      barcodeScannerSettings={{ barcodeTypes: allTypes }}
      onBarcodeScanned={({ data }) => onCode(data)}
    />
  );
}
