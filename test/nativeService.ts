/** Stands in for packages that contain native code: every call, property and instance returns this same object. */
const fake: object = new Proxy(function service() {}, {
  // With a `then`, `await` would wait for this object without end.
  get: (_target, name) => (name === 'then' || typeof name === 'symbol' ? undefined : fake),
  apply: () => fake,
  construct: () => fake,
});

module.exports = fake;
