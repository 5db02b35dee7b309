import { type ReactNode, useRef, useState } from 'react';
import { View } from 'react-native';
import type { BaseModalParams } from '@/core/dialog';
import { KVHighlightText } from './KVHighlightText';
import { KVIcon } from './KVIcon';
import { KVPressable } from './KVPressable';
import { KVText } from './KVText';
import { OverlayWindow } from './overlay/OverlayWindow';
import { RowView } from './RowView';
import { type StyleValues, useResponsiveStyle } from './useResponsiveStyle';

type KVBaseModalProps = BaseModalParams & {
  visible: boolean;
  children?: ReactNode;
  /**
   * Lets the back key close the dialog while a pressed button waits for its promise, which goes on. By default
   * `onCancelPress`. At other times the back key does nothing. iPhones have none: after a while "닫기" takes the place of
   * the cancel button and does the same.
   */
  onBackWhileBusy?: () => unknown;
};

/** Milliseconds that the confirm button waits before "닫기" appears. Most answers come sooner, and nothing changes. */
const OFFER_CLOSE_AFTER = 2000;

const createStyles = ({ adjustScale, basePadding, black50, white, gray900 }: StyleValues) => {
  const corner = adjustScale(12);
  return {
    overlay: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: basePadding,
      backgroundColor: black50,
    },
    column: { width: '100%', maxWidth: adjustScale(335) },
    panel: {
      paddingHorizontal: adjustScale(32),
      paddingVertical: adjustScale(40),
      borderTopLeftRadius: corner,
      borderTopRightRadius: corner,
      backgroundColor: white,
    },
    desc: { marginTop: adjustScale(16) },
    buttons: {
      flexDirection: 'row',
      borderBottomLeftRadius: corner,
      borderBottomRightRadius: corner,
      overflow: 'hidden',
      backgroundColor: white,
    },
    button: { flex: 1, alignItems: 'center', paddingVertical: adjustScale(18) },
    closeRow: { alignSelf: 'flex-end', paddingVertical: adjustScale(14), paddingHorizontal: basePadding },
    /** Has a background of its own: on the dimmed page its text would mix with the page's. */
    permanent: {
      alignSelf: 'center',
      marginTop: adjustScale(12),
      paddingHorizontal: adjustScale(16),
      paddingVertical: adjustScale(8),
      borderRadius: adjustScale(20),
      backgroundColor: gray900,
    },
  } as const;
};

/**
 * While the callback of one button runs, the other buttons are ignored: "취소" could not undo it. `isLate`: it is the
 * confirm button's, and has run for a while.
 */
function useButtonLock() {
  const isRunning = useRef(false);
  const [isLate, setLate] = useState(false);
  const withButtonLock = (callback?: () => unknown, isConfirm = false) => {
    const run = () => {
      if (isRunning.current) return undefined;
      const result = callback?.();
      if (!(result instanceof Promise)) return undefined;
      isRunning.current = true;
      const timer = setTimeout(() => setLate(isConfirm), OFFER_CLOSE_AFTER);
      return result.finally(() => {
        clearTimeout(timer);
        setLate(false);
        isRunning.current = false;
      });
    };
    return callback && run;
  };
  return { isRunning, isLate, withButtonLock };
}

function OpenDialog(props: Omit<KVBaseModalProps, 'visible'>) {
  const {
    title,
    titleHighlight = '',
    desc,
    descHighlight = '',
    descHighlightColor,
    children,
    confirmTitle,
    confirmButtonColor,
    cancelTitle,
    onCancelPress,
    onClosePress,
    onClosePermanent,
    onBackWhileBusy = onCancelPress,
  } = props;
  const { isRunning, isLate, withButtonLock } = useButtonLock();
  const onLeave = isLate ? onBackWhileBusy : undefined;
  const { styles, white, gray100, green500 } = useResponsiveStyle(createStyles);
  return (
    <OverlayWindow label={title} onBack={() => isRunning.current && onBackWhileBusy?.()}>
      <View style={{ flex: 1, backgroundColor: props.isWhiteBackground ? white : undefined }}>
        <View style={styles.overlay}>
          <View style={styles.column}>
            <View style={[styles.panel, props.descContainerStyle]}>
              <KVHighlightText b2 weight="700" textAlign="center" text={title} highlightText={titleHighlight} />
              {!!desc && (
                <KVHighlightText
                  b4
                  textAlign="center"
                  text={desc}
                  highlightText={descHighlight}
                  highlightColor={descHighlightColor}
                  containerStyle={styles.desc}
                />
              )}
              {children}
            </View>
            <View style={styles.buttons}>
              {!!cancelTitle && (
                <KVPressable
                  onPress={onLeave ?? withButtonLock(onCancelPress)}
                  style={[styles.button, { backgroundColor: gray100 }]}
                >
                  <KVText b3 weight="700" textAlign="center">
                    {onLeave ? '닫기' : cancelTitle}
                  </KVText>
                </KVPressable>
              )}
              <KVPressable
                isIrreversible={props.isIrreversible}
                onPress={withButtonLock(props.onConfirmPress, true)}
                style={[styles.button, { backgroundColor: confirmButtonColor ?? green500 }]}
              >
                <KVText b3 weight="700" color={white} textAlign="center">
                  {confirmTitle}
                </KVText>
              </KVPressable>
            </View>
            {onClosePress && (
              <KVPressable onPress={withButtonLock(onClosePress)} style={styles.closeRow}>
                <RowView gap={8}>
                  <KVText b3 color={white}>
                    닫기
                  </KVText>
                  <KVIcon icon="icon-close-white-24" />
                </RowView>
              </KVPressable>
            )}
            {onClosePermanent && (
              <KVPressable onPress={withButtonLock(onClosePermanent)} style={styles.permanent}>
                <KVText b4 color={white} style={{ textDecorationLine: 'underline' }}>
                  30일간 보지 않기
                </KVText>
              </KVPressable>
            )}
          </View>
        </View>
      </View>
    </OverlayWindow>
  );
}

/**
 * A centred dialog. Its owner shows and hides it by `visible`. A pressed button shows its wait until the callback's
 * promise ends. A dialog that is shown again does not wait for a button that was pressed before.
 */
export const KVBaseModal = ({ visible, ...props }: KVBaseModalProps) => visible && <OpenDialog {...props} />;
