type ServerEvent = { event: string; data: string };

/**
 * Reads server-sent events from a text that arrives in pieces. A piece may end anywhere; a line ends in "\r\n", "\n" or
 * "\r". Events without data are left out; an event without a name is called "message".
 */
export function eventReader(take: (event: ServerEvent) => void) {
  let rest = '';
  let event = '';
  let data: string[] = [];

  const line = (text: string) => {
    if (text === '') {
      if (data.length > 0) take({ event: event || 'message', data: data.join('\n') });
      event = '';
      data = [];
      return;
    }
    const [, field, value = ''] = /^([^:]*)(?:: ?(.*))?$/s.exec(text) ?? [];
    if (field === 'event') event = value;
    if (field === 'data') data.push(value);
  };

  return (piece: string) => {
    rest += piece;
    // A final "\r" may be the first half of "\r\n": it waits for the next piece.
    const lines = rest.split(/\r\n|\n|\r(?!$)/);
    rest = lines.pop() ?? '';
    lines.forEach(line);
  };
}
