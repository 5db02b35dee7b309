import { readdirSync } from 'node:fs';
import { actionEvent } from './analytics/actionEvent';
import { queryKeyRegistry } from './queryKeys';

/** What the files of a folder export. */
const exportsOf = (folder: string) =>
  readdirSync(`${__dirname}/${folder}`).flatMap((file) =>
    Object.values<Record<string, object>>(require(`./${folder}/${file}`)),
  );

test('each event and each query key has a name of its own: of two in different files, only the later one would count', () => {
  const events = exportsOf('analytics/events');
  expect(events.flatMap((each) => Object.keys(each)).sort()).toEqual(Object.keys(actionEvent).sort());
  const keys = exportsOf('keys').flatMap((each) => Object.values(each));
  expect(keys.flatMap((each) => Object.keys(each)).sort()).toEqual(Object.keys(queryKeyRegistry).sort());
});
