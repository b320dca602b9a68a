import { configure } from '@testing-library/react-native';

// What a test waits for may take long on a busy machine; what never comes still fails.
configure({ asyncUtilTimeout: 10_000 });
