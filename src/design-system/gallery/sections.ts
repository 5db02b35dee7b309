import type { ComponentType } from 'react';

/** One page of the gallery a subject; its file shows every look and state of its components. */
export const sections: Record<string, () => Promise<{ default: ComponentType }>> = {
  '텍스트 · 버튼': () => import('./BasicsPage'),
  '시트 · 메뉴': () => import('./SheetsPage'),
  '알림 · 말풍선': () => import('./MessagesPage'),
  입력: () => import('./FieldsPage'),
  달력: () => import('./CalendarPage'),
  '필터 · 선택': () => import('./FiltersPage'),
  '스위치 · 빈 목록': () => import('./SwitchesPage'),
};
