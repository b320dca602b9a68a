import { NavigationService, useParams, WebPage } from '../../ComponentLibrary';

/** A merchant's application as a web page. Going back leads to the sign-in page. */
export default () => (
  <WebPage
    title="我的入驻申请"
    url={useParams<'OnboardingWebView'>().uri}
    onBack={() => NavigationService.navigate('Login', { reload: () => {} })}
  />
);
