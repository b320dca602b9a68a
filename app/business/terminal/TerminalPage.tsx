import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { useInFront } from '../../core/inFront';
import { NavigationService } from '../../core/NavigationService';
import { useStoreState } from '../../core/store';
import { BareWebView } from '../../platform/WebView';
import { askedPage, terminalPage } from './site';

interface Props {
  /** The page's place in the terminal system's web app. */
  path: string;
  scrollEnabled?: boolean;
}

/** A page of the terminal system for the user's position, loaded anew at each visit. */
export function TerminalPage({ path, scrollEnabled }: Props) {
  const account = useStoreState(({ userModel }) => userModel.account);
  const inFront = useInFront();
  const uri = terminalPage(path, account);
  return (
    <View style={s.uf1}>
      {inFront && !!uri && (
        <BareWebView
          source={{ uri }}
          scalesPageToFit
          geolocationEnabled
          scrollEnabled={scrollEnabled}
          onMessage={({ nativeEvent }) => {
            const url = askedPage(nativeEvent.data);
            if (url) NavigationService.open('GridTasksWebView', { url });
          }}
        />
      )}
    </View>
  );
}

/** The tasks of those who look after a region. */
export const GridTasks = () => <TerminalPage path="grid-index/index" />;
