import { ageGroup } from './main/recommend';
import { toSingleLine, withLineBreaks } from './places/lineBreaks';
import { clockText } from './radio/time';
import { videoId } from './video/videoId';

// An id has eleven characters: shorter and longer ones are none.
test.each([
  ['https://youtu.be/kavrinTV140', 'kavrinTV140'],
  ['https://youtu.be/kavrinTV140?t=12#start', 'kavrinTV140'],
  ['https://www.youtube.com/watch?v=a-b_c-d_e-f&feature=share', 'a-b_c-d_e-f'],
  ['https://www.youtube.com/watch?feature=share&v=kavrinTV140', 'kavrinTV140'],
  ['https://www.youtube.com/embed/kavrinTV140', 'kavrinTV140'],
  ['https://www.youtube.com/v/kavrinTV140', 'kavrinTV140'],
  ['https://www.youtube.com/u/1/kavrinTV140', 'kavrinTV140'],
  ['https://www.youtube.com/shorts/kavrinTV140?feature=share', 'kavrinTV140'],
  ['https://www.youtube.com/live/kavrinTV140', 'kavrinTV140'],
  [' https://youtu.be/kavrinTV140 ', 'kavrinTV140'],
  // The last one of two ids counts.
  ['https://www.youtube.com/embed/first_video?next=/watch?v=kavrinTV140', 'kavrinTV140'],
  ['https://youtu.be/kavrinTV14', undefined],
  ['https://youtu.be/kavrinTV1400', undefined],
  ['https://youtu.be/"><script>a', undefined],
  ['https://example.com/kavrinTV140', undefined],
  [null, undefined],
])('the link %s has the video id %s', (link, id) => expect(videoId(link)).toBe(id));

test.each([
  ['1994-12-31', '2024-01-01', '30대'],
  ['1995-01-01', '2024-12-31', '20대'],
  // Without a birthday the user counts as born in 1992.
  [undefined, '2025-06-01', '30대'],
])('by the years alone, a user born on %s belongs, on %s, to the age group %s', (birthday, today, group) => {
  expect(ageGroup(birthday, new Date(`${today}T12:00:00`))).toBe(group);
});

test.each([
  [0, '00:00'],
  [59.9, '00:59'],
  [3725, '62:05'],
])('%s seconds are shown as %s', (seconds, text) => expect(clockText(seconds)).toBe(text));

test('a backslash and an n in a text from the server become a line break, except after another backslash', () => {
  expect(withLineBreaks('영금정로 일대\\n2층')).toBe('영금정로 일대\n2층');
  expect(withLineBreaks('a\\\\n')).toBe('a\\\\n');
  expect(toSingleLine('영금정로 일대\\n2층')).toBe('영금정로 일대 2층');
});
