import type { ComponentType } from 'react';

/** The gallery's pages by subject. Each shows all looks and states of its components. */
export const sections: Record<string, () => Promise<{ default: ComponentType }>> = {
  '텍스트 · 버튼': () => import('@/design-system/gallery/BasicsPage'),
  '시트 · 메뉴': () => import('@/design-system/gallery/SheetsPage'),
  누름: () => import('@/design-system/gallery/PressesPage'),
  들림: () => import('@/design-system/gallery/HeardPage'),
  '알림 · 말풍선': () => import('@/design-system/gallery/MessagesPage'),
  입력: () => import('@/design-system/gallery/FieldsPage'),
  '기다림 · 실패': () => import('@/design-system/gallery/WaitsPage'),
  '화면의 틀': () => import('@/design-system/gallery/FramesPage'),
  달력: () => import('@/design-system/gallery/CalendarPage'),
  '필터 · 선택': () => import('@/design-system/gallery/FiltersPage'),
  '스위치 · 빈 목록': () => import('@/design-system/gallery/SwitchesPage'),
  '키트 버튼 · 태그': () => import('@/design-system/gallery/KitControlsPage'),
  '머리글 · 구역': () => import('@/design-system/gallery/LayoutsPage'),
  '동의 · 권한': () => import('@/design-system/gallery/ConsentsPage'),
  '차량 카드': () => import('@/design-system/gallery/CarCardsPage'),
  '신차 카드 · 가격': () => import('./NewCarPartsPage'),
  '신차 신청서': () => import('./RequestPartsPage'),
  '긴 글 · 펼침': () => import('@/design-system/gallery/LongTextsPage'),
  결제: () => import('./PaymentPartsPage'),
  '위쪽 탭': () => import('@/design-system/gallery/TabsPage'),
  '모든 화면': () => import('@/design-system/gallery/RoutesPage'),
};
