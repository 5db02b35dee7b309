import { render, screen } from '@testing-library/react-native';
import type { ContentsPlaceInfo } from '@/api/rest/contents.types';
import { InfoCard } from './InfoCard';

test.each([
  ['매주 월요일', '10:00 ~ 20:00, 매주 월요일 휴무'],
  ['매주 월요일 휴무', '10:00 ~ 20:00, 매주 월요일 휴무'],
  ['연중무휴', '10:00 ~ 20:00, 연중무휴'],
  ['', '10:00 ~ 20:00'],
])('a place whose rest day is "%s" shows "%s"', (refresh_day, text) => {
  const place = { name: '누리세차', op_time: '10:00 ~ 20:00', refresh_day } as ContentsPlaceInfo;
  render(<InfoCard data={place} onPress={() => {}} />);
  expect(screen.getByText(text)).toBeTruthy();
});
