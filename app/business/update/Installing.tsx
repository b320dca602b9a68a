import { useState } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { useOnChange } from '../../core/frames/useOnChange';
import { rememberPage } from '../../core/inFront';
import { ActivityIndicator } from '../../core/kit';
import { Mask } from '../../core/popups/Mask';
import { updates } from '../../platform/updates';

/**
 * Installs the waiting update and restarts the app, even if this popup is closed meanwhile. If another page is open
 * by then, which may be a form, the update runs from the next start on.
 */
export function Installing({ onClose }: { onClose: () => void }) {
  const [percent, setPercent] = useState('0');
  useOnChange([], () => {
    const ifStillHere = rememberPage();
    updates
      .install(progress => setPercent((progress * 100).toFixed(2)))
      .then(() => ifStillHere(updates.restart))
      .catch(() => {})
      .finally(onClose);
  });
  return (
    <Mask visible usepopup animationType="none" title="更新中" onClose={onClose}>
      <View style={[s.uac, s.pa(20), s.radiusA(8), s.bgColor('rgba(0,0,0,.7)')]}>
        <ActivityIndicator size="large" color="#fff" />
        <Text style={[s.mt(12), s.fSize(14), s.color('#fff')]}>更新中:{percent}%</Text>
      </View>
    </Mask>
  );
}
