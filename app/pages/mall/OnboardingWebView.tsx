import { NavigationService, useParams, WebPage } from '../../ComponentLibrary';

/** A merchant's application as a page of the web; whoever leaves it goes on to sign in. */
export default () => (
  <WebPage
    title="我的入驻申请"
    url={useParams<'OnboardingWebView'>().uri}
    onBack={() => NavigationService.navigate('Login', { reload: () => {} })}
  />
);
