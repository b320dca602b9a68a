import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { useInFront } from '../../core/inFront';
import { NavigationService } from '../../core/NavigationService';
import { useStoreState } from '../../core/store';
import { BareWebView } from '../../platform/WebView';
import { requestedPage, terminalPage } from './site';

interface Props {
  /** Path of the page in the terminal system's web app. */
  path: string;
  scrollEnabled?: boolean;
}

/** A page of the terminal system for the user's role. It is loaded again at each visit. */
export function TerminalPage({ path, scrollEnabled }: Props) {
  const account = useStoreState(({ userModel }) => userModel.account);
  const isInFront = useInFront();
  const uri = terminalPage(path, account);
  return (
    <View style={s.uf1}>
      {isInFront && !!uri && (
        <BareWebView
          source={{ uri }}
          scalesPageToFit
          geolocationEnabled
          scrollEnabled={scrollEnabled}
          onMessage={({ nativeEvent }) => {
            const url = requestedPage(nativeEvent.data);
            if (url) NavigationService.open('GridTasksWebView', { url });
          }}
        />
      )}
    </View>
  );
}

/** The tasks of staff who look after a region. */
export const GridTasks = () => <TerminalPage path="grid-index/index" />;
