import { openStream } from './openStream';

const waitForStream = () => new Promise((resolve) => setTimeout(resolve, 5));

/**
 * Opens a stream whose server sends what the test passes to `send`. `received`: all that the listeners were called
 * with.
 */
function openTestStream(status = 200) {
  let streamController: ReadableStreamDefaultController<Uint8Array> | undefined;
  const body = new ReadableStream<Uint8Array>({
    start(controller) {
      streamController = controller;
    },
  });
  const stream = openStream(async () => ({ ok: status < 400, status, body }), 'https://events.example', {});
  const received: string[] = [];
  stream.on('drivingAgent', (text) => received.push(text));
  stream.onLost((refusal) => received.push(`lost ${refusal ?? ''}`.trim()));
  return {
    stream,
    received,
    send: (text: string) => streamController?.enqueue(new TextEncoder().encode(text)),
    sendBytes: (bytes: Uint8Array) => streamController?.enqueue(bytes),
    end: () => streamController?.close(),
    breakOff: (reason: string) => streamController?.error(new Error(reason)),
  };
}

test.each([
  ['in one piece', ['event: drivingAgent\ndata: {"a":1}\n\n'], ['{"a":1}']],
  ['cut between "\\r" and "\\n"', ['event:drivingAgent\r', '\ndata:1\r\n', '\r\n'], ['1']],
  ['with several lines of data', ['event: drivingAgent\ndata: 1\ndata: 2\n\n'], ['1\n2']],
  [
    'with comments and other events between',
    [': ping\n\nevent: other\ndata: x\n\ndata: y\n\nevent: drivingAgent\ndata: 1\n\n'],
    ['1'],
  ],
  ['without data, or without its end', ['event: drivingAgent\n\nevent: drivingAgent\ndata: 1\n'], []],
])('an event that comes %s: %j gives the data %j', async (_how, pieces, expected) => {
  const { received, send } = openTestStream();
  for (const piece of pieces) {
    send(piece);
    await waitForStream();
  }
  expect(received).toEqual(expected);
});

/** The errors with which expo's `fetch` ends a stream that has begun. */
test.each([
  ['android', 'the network changes', 'Software caused connection abort'],
  ['ios', 'the network changes', 'The network connection was lost.'],
  // iPhones wait for a minute, Android without end: there `openReconnectingStream` opens a silent stream again.
  ['ios', 'nothing has come for a minute', 'The request timed out.'],
])('on %s a stream is lost when %s', async (_system, _cause, reason) => {
  const { received, breakOff } = openTestStream();
  await waitForStream();
  breakOff(reason);
  await waitForStream();
  expect(received).toEqual(['lost']);
});

test('Hangul that is cut between two pieces stays whole', async () => {
  const { received, sendBytes } = openTestStream();
  const bytes = new TextEncoder().encode('event: drivingAgent\ndata: 기사님\n\n');
  // Android begins with a piece that may be empty.
  for (const [from, to] of [
    [0, 0],
    [0, 28],
    [28, bytes.length],
  ]) {
    sendBytes(bytes.slice(from, to));
    await waitForStream();
  }
  expect(received).toEqual(['기사님']);
});

test('the end or refusal of a stream is reported once; a closed stream reports nothing more', async () => {
  const [ended, refused, closed] = [openTestStream(), openTestStream(401), openTestStream()];
  closed.stream.close();
  closed.send('event: drivingAgent\ndata: 1\n\n');
  ended.end();
  closed.end();
  await waitForStream();
  expect([ended.received, refused.received, closed.received]).toEqual([['lost'], ['lost 401'], []]);
});
