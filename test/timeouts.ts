import { configure } from '@testing-library/react-native';

// On a busy machine answers may take long.
configure({ asyncUtilTimeout: 10_000 });
