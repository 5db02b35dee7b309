type ServerEvent = { event: string; data: string };

/**
 * Reads server-sent events from pieces of text as they arrive. Lines may be cut anywhere and end in any of the three
 * ways. Events without data are left out; one without a name is "message".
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
