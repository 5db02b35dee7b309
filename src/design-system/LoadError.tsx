import type { StyleProp, ViewStyle } from 'react-native';
import { KVEmptyContents } from './KVEmptyContents';
import { KVPressable } from './KVPressable';
import { KVText } from './KVText';
import { useResponsiveStyle } from './useResponsiveStyle';

type Props = {
  /** What could not be loaded, with its particle: `errorSubject="주행 기록을"`. */
  errorSubject?: string;
  onRetry: () => unknown;
  style?: StyleProp<ViewStyle>;
};

/** Takes the place of a page or list that has failed to load. */
export function LoadError({ errorSubject = '내용을', onRetry, style }: Props) {
  return (
    <KVEmptyContents
      hasFailed
      emptyIcon="icon-info-80"
      emptyTitle={`${errorSubject} 불러오지 못했어요`}
      emptyDescription="잠시 후 다시 시도해 주세요."
      buttonTitle="다시 시도"
      onButtonPress={onRetry}
      style={[{ backgroundColor: 'transparent' }, style]}
    />
  );
}

/** The same in one line, for a section of a page; `isOnDark` for white text on a dark background. */
export function LoadErrorLine({ errorSubject = '', onRetry, style, isOnDark = false }: Props & { isOnDark?: boolean }) {
  const { adjustScale, gray400, gray500, gray900, white } = useResponsiveStyle();
  return (
    <KVPressable onPress={onRetry} style={[{ flexDirection: 'row', alignItems: 'center', gap: adjustScale(4) }, style]}>
      <KVText b5 color={isOnDark ? gray400 : gray500}>
        {`${errorSubject} 불러오지 못했어요.`.trimStart()}
      </KVText>
      <KVText b5 weight="600" color={isOnDark ? white : gray900}>
        다시 시도
      </KVText>
    </KVPressable>
  );
}
