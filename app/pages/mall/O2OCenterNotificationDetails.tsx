import { View } from 'react-native';
import { mall } from '../../api';
import type { O2OArticle } from '../../api/records/mall';
import {
  Card,
  DetailScreen,
  IconSvg,
  inMallSession,
  mallPage,
  momentOf,
  NavigationService,
  palette,
  RenderHtml,
  AtomicStyles as s,
  Text,
  useParams,
} from '../../ComponentLibrary';

const smallText = [s.fSize(12), s.lh(18), s.color(palette.muted)];
const maxReadTime = 1_000_000;

/** The mall's own pages need the session of the shop. */
function openLink(url: string) {
  if (url.startsWith(mallPage())) NavigationService.navigate('O2OWebview', { uri: url });
  else NavigationService.navigate('PublicWebview', { url });
}

/** A notice from headquarters. */
export default function O2OCenterNotificationDetails() {
  const { articleId = '' } = useParams<'O2OCenterNotificationDetails'>();
  return (
    <DetailScreen<O2OArticle>
      title="资讯详情"
      load={() => inMallSession(() => mall('velmoraApiArticle', { restful: `/${articleId}/o2o` }))}
    >
      {({ velmoraMenu, name, updatedAt, readTime = 0, content }) => (
        <Card>
          <Text style={[s.fSize(13), s.lh(20), s.color(palette.accent)]}>{velmoraMenu?.name}</Text>
          <Text
            numberOfLines={2}
            style={[s.mt(4), s.fSize(17), s.lh(25), s.fWeight('600'), s.color(palette.ink)]}
          >
            {name}
          </Text>
          <View style={[s.mt(6), s.mb(12), s.udr, s.uac]}>
            <Text style={[s.uf1, smallText]}>{momentOf(updatedAt)}</Text>
            <IconSvg type="page_view" width={14} height={14} />
            <Text accessibilityLabel={`阅读${readTime}次`} style={[s.ml(4), smallText]}>
              {readTime >= maxReadTime ? '100W+' : readTime}
            </Text>
          </View>
          {!!content && <RenderHtml html={content} base={mallPage()} openLink={openLink} />}
        </Card>
      )}
    </DetailScreen>
  );
}
