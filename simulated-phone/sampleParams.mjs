/** Values for the parameters that screens need, by the parameter's name. All others get '1', a number and a text. */
const SAMPLES = [
  [/Car$/, { vehicleId: 2001, makerId: 5 }],
  [/^type$/, 'ARRIVAL'],
  [/List$|^positions$/, []],
];
const sampleFor = (name) => SAMPLES.find(([pattern]) => pattern.test(name))?.[1] ?? '1';

/** Parameters with which a screen opens. Without those that it needs, it says that there is no such screen. */
export function sampleParams(app, route) {
  const { needs = [], needsNumbers = [] } = app.exportsWith('screenTable').screenTable[route] ?? {};
  return Object.fromEntries([...needs, ...needsNumbers].map((name) => [name, sampleFor(name)]));
}
