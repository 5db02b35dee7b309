import type { StyleProp, ViewStyle } from 'react-native';
import { createOverlayHost } from './overlayHost';

export type BaseModalParams = {
  title: string;
  /** The coloured part of the title. */
  titleHighlight?: string;
  desc?: string;
  descHighlight?: string;
  descHighlightColor?: string;
  confirmTitle: string;
  confirmButtonColor?: string;
  /** What the confirm button does cannot be taken back: see `KVPressable`. */
  isIrreversible?: boolean;
  /** The cancel button's text; without it there is no such button. */
  cancelTitle?: string;
  onConfirmPress?: () => unknown;
  onCancelPress?: () => unknown;
  /** Called by "닫기" below the card; without it there is no such button. */
  onClosePress?: () => unknown;
  /** Called by "30일간 보지 않기" below the card; without it there is no such button. */
  onClosePermanent?: () => unknown;
  /** A white background that hides the screen. */
  isWhiteBackground?: boolean;
  descContainerStyle?: StyleProp<ViewStyle>;
};

/** The dialog for a failed request. */
export const DEFAULT_NETWORK_ERROR_PARAM: BaseModalParams = {
  title: '오류가 발생했어요',
  desc: '잠시 후 다시 시도해 주세요.',
  confirmTitle: '확인',
};

/** The global dialog, for code below the design system. Screens call `GlobalBaseModal.open`. */
export const dialogHost = createOverlayHost<BaseModalParams>();
