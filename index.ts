import { registerRootComponent } from 'expo';
import './app/api/coreCalls';
import { App } from './app/App';
import { startUp } from './app/core/startUp';
import { afterRequests } from './app/platform/afterRequests';

// The stored session is checked first. The answer arrives while the app's code is being evaluated.
startUp();
afterRequests(() => registerRootComponent(App));
