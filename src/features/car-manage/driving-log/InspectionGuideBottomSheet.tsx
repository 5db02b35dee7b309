import { View } from 'react-native';
import { KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVButton } from '@/design-system/KVButton';
import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';
import { KVStyles } from '@/design-system/scaling';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useShortcutNavigation } from '@/gates/shortcuts/useShortcutNavigation';

const sheet = () => {
  const { adjustScale, basePadding } = KVStyles();
  return {
    content: {
      alignItems: 'center',
      gap: adjustScale(16),
      paddingTop: adjustScale(28),
      paddingBottom: adjustScale(24),
    },
    button: { marginHorizontal: basePadding },
  } as const;
};

/** Invites to record a recent repair. `onClose` hides it: at once for the button, after the slide otherwise. */
export function InspectionGuideBottomSheet({ isVisible, onClose }: { isVisible: boolean; onClose: () => void }) {
  const { styles } = useResponsiveStyle(sheet);
  const { navigateByScreenTypes } = useShortcutNavigation();
  return (
    <KVBottomSheet visible={isVisible} type="accordion" canCloseBackdropPress onClose={onClose}>
      <View style={styles.content}>
        <KVText b2 weight="700" textAlign="center">
          {'최근 정비 기록을\n입력해 보세요!'}
        </KVText>
        <KVText b4 weight="400" textAlign="center">
          {'최근 정비기록을 입력하면\n정확한 정비 시기를 자동으로 알려 드려요'}
        </KVText>
        <KVIcon icon="icon-visit-repair-renewal-80" size={80} />
      </View>
      <KVButton
        text="정비 기록하기"
        size="padding-width"
        containerStyle={styles.button}
        onPress={() => {
          void navigateByScreenTypes('ExpenditureLogSelectRepair', 'screen', { form: { expenditureType: 'REPAIR' } });
          onClose();
        }}
      />
    </KVBottomSheet>
  );
}
