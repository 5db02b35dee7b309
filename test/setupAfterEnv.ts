import { configure } from '@testing-library/react-native';

configure({ asyncUtilTimeout: 10_000 });

// The testing library sets this flag to true, in a `beforeAll` of its own. React would then warn about each update that
// the app makes by itself between the steps of a test.
beforeAll(() => Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false }));
