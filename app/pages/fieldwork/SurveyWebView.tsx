import { useParams, WebPage } from '../../ComponentLibrary';

/** The portal's page to answer a questionnaire, or to view the answers. */
export default function SurveyWebView() {
  const { uri } = useParams<'SurveyWebView'>();
  return <WebPage title="调研问卷答题列表" url={uri} />;
}
