/** Babel plugin that replaces `import.meta`: jest loads scripts as CommonJS, which does not have it. */
module.exports = ({ template }) => {
  const meta = template.expression(
    '({ url: require("node:url").pathToFileURL(__filename).href, filename: __filename, dirname: __dirname })',
  );
  return { visitor: { MetaProperty: (path) => void path.replaceWith(meta()) } };
};
