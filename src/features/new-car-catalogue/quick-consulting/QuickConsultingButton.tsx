import { lazy, Suspense, useEffect, useState } from 'react';
import { View } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { sessionChanged } from '@/core/session';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const QuickConsultingFormSheet = lazy(() => import('./QuickConsultingFormSheet'));

const createStyles = ({ adjustScale, fullBorderRadius, green500 }: StyleValues) =>
  ({
    buttonPosition: { position: 'absolute', right: 20, bottom: 20 },
    button: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: adjustScale(4),
      height: adjustScale(44),
      paddingHorizontal: adjustScale(16),
      borderRadius: fullBorderRadius,
      boxShadow: '0 4px 12px rgba(0, 0, 0, 0.2)',
      backgroundColor: green500,
    },
  }) as const;

/** A button that floats over the page, and the form that it opens. */
export function QuickConsultingButton() {
  const { styles, white } = useResponsiveStyle(createStyles);
  const { sendEvent } = useAnalytics();
  const [isOpen, setOpen] = useState(false);
  // Another user must not see what this one has typed. A new sign-in of the same user leaves the form open.
  useEffect(() => sessionChanged.on(() => setOpen(false)), []);
  const openForm = () => {
    setOpen(true);
    sendEvent('CLICK_QUICK_CONSULTING');
  };
  return (
    <>
      <View style={styles.buttonPosition}>
        <KVPressable onPress={openForm} style={styles.button}>
          <KVIcon icon="fast-filled" size={16} color={white} />
          <KVText b5 weight="700" color={white}>
            빠른 상담 신청
          </KVText>
        </KVPressable>
      </View>
      {isOpen && (
        <Suspense>
          {/* Each opening gets a new form, without what was typed or sent before. */}
          <QuickConsultingFormSheet onClose={() => setOpen(false)} />
        </Suspense>
      )}
    </>
  );
}
