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
  '키트 버튼 · 태그': () => import('./KitControlsPage'),
  '머리글 · 구역': () => import('./LayoutsPage'),
  '동의 · 권한': () => import('./ConsentsPage'),
  '차량 카드': () => import('./CarCardsPage'),
  '위쪽 탭': () => import('./TabsPage'),
  '모든 화면': () => import('./RoutesPage'),
};
