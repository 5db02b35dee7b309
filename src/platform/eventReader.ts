type ServerEvent = { event: string; data: string };

/**
 * Returns a function that takes a stream of server-sent events, chunk by chunk. A chunk may end anywhere; a line ends
 * in "\r\n", "\n" or "\r". Events without data are left out; an event without a name is called "message".
 */
export function createEventReader(onEvent: (event: ServerEvent) => void) {
  let unreadText = '';
  let eventName = '';
  let dataLines: string[] = [];

  const readLine = (text: string) => {
    if (text === '') {
      if (dataLines.length > 0) onEvent({ event: eventName || 'message', data: dataLines.join('\n') });
      eventName = '';
      dataLines = [];
      return;
    }
    const [, field, value = ''] = /^([^:]*)(?:: ?(.*))?$/s.exec(text) ?? [];
    if (field === 'event') eventName = value;
    if (field === 'data') dataLines.push(value);
  };

  return (chunk: string) => {
    unreadText += chunk;
    // A "\r" at the end of a chunk may be the first half of "\r\n": it waits for the next chunk.
    const lines = unreadText.split(/\r\n|\n|\r(?!$)/);
    unreadText = lines.pop() ?? '';
    lines.forEach(readLine);
  };
}
