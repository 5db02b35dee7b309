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
    end: () => streamController?.close(),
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

test('the end or refusal of a stream is reported once; a closed stream reports nothing more', async () => {
  const [ended, refused, closed] = [openTestStream(), openTestStream(401), openTestStream()];
  closed.stream.close();
  closed.send('event: drivingAgent\ndata: 1\n\n');
  ended.end();
  closed.end();
  await waitForStream();
  expect([ended.received, refused.received, closed.received]).toEqual([['lost'], ['lost 401'], []]);
});
