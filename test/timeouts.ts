import { configure } from '@testing-library/react-native';

// On a busy machine answers may take long; what never comes still fails.
configure({ asyncUtilTimeout: 10_000 });
