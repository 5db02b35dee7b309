import { configure } from '@testing-library/react-native';

configure({ asyncUtilTimeout: 10_000 });

// The app also updates itself between the steps of a test. Without this flag, React would warn about each such update.
beforeAll(() => Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false }));
