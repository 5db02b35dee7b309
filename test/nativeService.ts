/** Stands in for the native service packages: every call, property and instance is the same harmless object. */
const fake: object = new Proxy(function service() {}, {
  get: (_target, name) => (name === 'then' || typeof name === 'symbol' ? undefined : fake),
  apply: () => fake,
  construct: () => fake,
});

module.exports = fake;
