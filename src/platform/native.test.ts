import { readdirSync } from 'node:fs';

test('the phone side of every module loads without a phone, as tests of the whole app need it', () => {
  const files = readdirSync(__dirname).filter((file) => /\.native\.tsx?$/.test(file));
  for (const file of files) expect(() => require(`./${file}`)).not.toThrow();
});
