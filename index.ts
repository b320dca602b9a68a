import { registerRootComponent } from 'expo';
import './app/api/coreCalls';
import { App } from './app/App';
import { startUp } from './app/core/startUp';
import { meanwhile } from './app/platform/meanwhile';

// The back end is asked about the kept session first. Its answer comes while the program is read.
startUp();
meanwhile(() => registerRootComponent(App));
