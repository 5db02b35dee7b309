import { spawnSync } from 'node:child_process';
import { countTests, flakyJourneys } from './steps.mjs';

test('the counts of jest and Playwright are added up, and journeys that passed at a later try are named', () => {
  const jest =
    'Test Suites: 1 failed, 2 passed, 3 total\n\x1b[1mTests:\x1b[22m       2 failed, 1 skipped, 20 passed, 23 total\n';
  const playwright =
    '[7/9] a row › 3 passed on\n  1 failed\n    a.test.ts:3\n  1 flaky\n    b.test.ts:7 › a title ───\n  2 skipped\n  5 passed (9.1s)\n';
  // A flaky test has passed in the end; "3 passed" in the first line belongs to a test's title.
  expect(countTests(jest + playwright)).toEqual({ passed: 26, failed: 3, skipped: 3 });
  expect(flakyJourneys(playwright)).toBe('    b.test.ts:7 › a title\n');
  expect(flakyJourneys('  5 passed (9.1s)\n')).toBeUndefined();
});

test('when a command fails, the run ends and shows the output of that command last', () => {
  const steps = "{ good: ['echo', 'fine'], bad: ['sh', '-c', 'echo the reason; exit 3'], absent: ['no-such-program'] }";
  const script = `import { runInParallel } from './scripts/steps.mjs'; await runInParallel(${steps}); console.log('went on');`;
  const { status, stdout } = spawnSync(process.execPath, ['--input-type=module', '-e', script], { encoding: 'utf8' });
  expect(status).toBe(1);
  expect(stdout).toMatch(/✓ good .*──── bad ────\nthe reason\n.*Failed: /s);
  expect(stdout).toContain('no-such-program ENOENT');
  expect(stdout).not.toMatch(/fine|went on/);
});
