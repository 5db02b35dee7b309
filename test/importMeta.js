/** Babel plugin: jest loads scripts as CommonJS, which has no `import.meta`. */
module.exports = ({ template }) => {
  const meta = template.expression(
    '({ url: require("node:url").pathToFileURL(__filename).href, filename: __filename, dirname: __dirname })',
  );
  return { visitor: { MetaProperty: (path) => void path.replaceWith(meta()) } };
};
