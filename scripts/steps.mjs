import { spawn } from 'node:child_process';
import { stripVTControlCharacters } from 'node:util';

const secondsSince = (startedAt) => `${((Date.now() - startedAt) / 1000).toFixed(1)} s`;
const isTerminal = process.stdout.isTTY;

// Without this, Ctrl-C would end the process without the clean-ups that wait for its "exit" event.
process.once('SIGINT', () => process.exit(130));

/**
 * Runs the commands `{ name: [program, ...arguments] }` in parallel, and resolves with their outputs. When one fails,
 * its output is shown last and the process ends with code 1.
 */
export async function runInParallel(commands, env = {}) {
  const startTimes = new Map();
  const outputs = {};
  const failed = [];

  const printLine = (line) => console.log(isTerminal ? `\r\x1b[K${line}` : line);
  const progressLine = () =>
    `  … ${[...startTimes].map(([name, startedAt]) => `${name} ${secondsSince(startedAt)}`).join(', ')}`;
  const progressTimer = setInterval(
    () => (isTerminal ? process.stdout.write(`\r\x1b[K${progressLine()}`) : printLine(progressLine())),
    isTerminal ? 200 : 15_000,
  );

  await Promise.all(
    Object.entries(commands).map(async ([name, [program, ...args]]) => {
      const startedAt = Date.now();
      startTimes.set(name, startedAt);
      const { code, output } = await runCommand(program, args, env);
      startTimes.delete(name);
      outputs[name] = output;
      if (code !== 0) failed.push(name);
      printLine(`${code === 0 ? '✓' : '✗'} ${name}  ${secondsSince(startedAt)}`);
    }),
  );
  clearInterval(progressTimer);

  if (failed.length > 0) {
    for (const name of failed) console.log(`\n──── ${name} ────\n${outputs[name].trimEnd()}`);
    console.log(`\nFailed: ${failed.join(', ')}`);
    process.exit(1);
  }
  return outputs;
}

function runCommand(program, args, env) {
  const child = spawn(program, args, {
    stdio: ['ignore', 'pipe', 'pipe'],
    env: { ...process.env, ...(isTerminal && { FORCE_COLOR: '1' }), ...env },
  });
  let output = '';
  for (const stream of [child.stdout, child.stderr]) stream.setEncoding('utf8').on('data', (text) => (output += text));
  return new Promise((resolve) => {
    child.on('error', (error) => resolve({ code: 1, output: String(error) }));
    child.on('close', (code) => resolve({ code, output }));
  });
}

/** The journeys that passed only at a later try, a line each; undefined without any. */
export const flakyJourneys = (output) =>
  stripVTControlCharacters(output)
    .match(/(?<=^ +\d+ flaky\n)( {4}.+\n)+/m)?.[0]
    .replace(/ ─+$/gm, '');

/** "Tests: 1 skipped, 22 passed" of the unit tests and "7 passed (9s)" of the journeys → { passed, failed, skipped } */
export function countTests(output) {
  const lines = stripVTControlCharacters(output).match(/^(Tests:.*|\s*\d+ (passed|failed|skipped|flaky)\b.*)$/gm) ?? [];
  const sum = (word) =>
    lines.reduce((total, line) => total + Number(line.match(new RegExp(`(\\d+) ${word}`))?.[1] ?? 0), 0);
  return { passed: sum('passed') + sum('flaky'), failed: sum('failed'), skipped: sum('skipped') };
}
