import type { StyleProp, ViewStyle } from 'react-native';
import { overlayHost } from './overlayHost';

export type BaseModalParams = {
  title: string;
  /** The part of the title that stands out. */
  titleHighlight?: string;
  desc?: string;
  descHighlight?: string;
  descHighlightColor?: string;
  confirmTitle: string;
  confirmButtonColor?: string;
  /** Without it there is no cancel button. */
  cancelTitle?: string;
  onConfirmPress?: () => unknown;
  onCancelPress?: () => unknown;
  /** Draws "닫기" below the card. */
  onClosePress?: () => unknown;
  /** Draws "30일간 보지 않기" below the card. */
  onClosePermanent?: () => unknown;
  /** Hides the screen behind. */
  isWhiteBackground?: boolean;
  descContainerStyle?: StyleProp<ViewStyle>;
};

/** After a failed request. */
export const DEFAULT_NETWORK_ERROR_PARAM: BaseModalParams = {
  title: '오류가 발생했어요',
  desc: '잠시 후 다시 시도해 주세요.',
  confirmTitle: '확인',
};

/** The global dialog, for rooms below the design system; screens call `GlobalBaseModal.open`. */
export const dialogHost = overlayHost<BaseModalParams>();
