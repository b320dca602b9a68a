import { useParams, WebPage } from '../../ComponentLibrary';

/** A questionnaire on the portal's web site: to be answered, or as it was. */
export default function SurveyWebView() {
  const { uri } = useParams<'SurveyWebView'>();
  return <WebPage title="调研问卷答题列表" url={uri} />;
}
