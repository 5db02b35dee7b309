import { configure } from '@testing-library/react-native';

configure({ asyncUtilTimeout: 10_000 });

// Between a test's steps the app goes on by itself, as on a phone, without React's warnings about it.
beforeAll(() => Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false }));
