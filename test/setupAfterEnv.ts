import { configure } from '@testing-library/react-native';

configure({ asyncUtilTimeout: 10_000 });

// Between a test's own steps the app goes on by itself, as on a phone, instead of warning that nobody watches.
beforeAll(() => Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false }));
