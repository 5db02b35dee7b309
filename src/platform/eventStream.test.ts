import { openStream } from './openStream';

const turn = () => new Promise((done) => setTimeout(done, 5));

/** A stream from a server that sends what the test writes. */
function served(status = 200) {
  let server: ReadableStreamDefaultController<Uint8Array> | undefined;
  const body = new ReadableStream<Uint8Array>({
    start(controller) {
      server = controller;
    },
  });
  const stream = openStream(async () => ({ ok: status < 400, status, body }), 'https://events.example', {});
  const got: string[] = [];
  stream.on('drivingAgent', (text) => got.push(text));
  stream.onLost((refusal) => got.push(`lost ${refusal ?? ''}`.trim()));
  return {
    stream,
    got,
    send: (text: string) => server?.enqueue(new TextEncoder().encode(text)),
    end: () => server?.close(),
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
  const { got, send } = served();
  for (const piece of pieces) {
    send(piece);
    await turn();
  }
  expect(got).toEqual(expected);
});

test('the end or refusal of a stream is reported once; a closed stream reports nothing more', async () => {
  const [ended, refused, closed] = [served(), served(401), served()];
  closed.stream.close();
  closed.send('event: drivingAgent\ndata: 1\n\n');
  ended.end();
  closed.end();
  await turn();
  expect([ended.got, refused.got, closed.got]).toEqual([['lost'], ['lost 401'], []]);
});
