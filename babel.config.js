module.exports = (api) => {
  const inBrowser = api.caller((caller) => caller?.platform === 'web');
  return {
    presets: [['babel-preset-expo', { web: { worklets: false } }]],
    // The text of each worklet is for a phone's second JavaScript engine; a browser has one.
    plugins: inBrowser ? [['react-native-worklets/plugin', { omitNativeOnlyData: true }]] : [],
  };
};
