import { useEffect, useRef, useState } from 'react';
import { Animated, View } from 'react-native';
import { closeScreens, openRoutes } from '@/core/navigation';
import { KVBaseModal } from '@/design-system/KVBaseModal';
import { KVNavigationHeader, type KVNavigationHeaderProps } from '@/design-system/KVNavigationHeader';
import { KVNavigationToTopButton } from '@/design-system/KVNavigationToTopButton';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

/** The four questions and, as the fifth step, the request itself: the last question's bar ends at 80 %. */
const STEP_COUNT = 5;

/**
 * Closes the questions and the form that was opened before them. Without that form, closes all screens above the tabs.
 */
function leaveConsult() {
  const routes = openRoutes();
  const formIndex = routes.findIndex(({ name }) => name === 'InsuranceConsultRequestUserInfoForm');
  closeScreens(formIndex < 0 ? routes.length - 1 : routes.length - formIndex);
}

function ProgressBar({ step }: { step: number }) {
  const { adjustScale, gray100, green500 } = useResponsiveStyle();
  // Each step's bar grows when the step opens: at step 4 from 52 % to 80 %. In wide windows `adjustScale` makes its
  // start a little longer.
  const percent = useRef(new Animated.Value(step * adjustScale(13))).current;
  useEffect(() => {
    const animation = Animated.timing(percent, {
      toValue: (step / STEP_COUNT) * 100,
      duration: 700,
      useNativeDriver: false,
    });
    animation.start();
    return () => animation.stop();
  }, [percent, step]);
  const height = adjustScale(2);
  return (
    <View style={{ height, backgroundColor: gray100 }}>
      <Animated.View
        style={{
          height,
          width: percent.interpolate({ inputRange: [0, 100], outputRange: ['0%', '100%'], extrapolate: 'clamp' }),
          borderTopRightRadius: height,
          borderBottomRightRadius: height,
          backgroundColor: green500,
        }}
      />
    </View>
  );
}

type Props = Pick<KVNavigationHeaderProps, 'navigation' | 'options' | 'hasGoBack'> & {
  step: number;
  onBack: () => void;
};

/**
 * The header of the questions: a progress bar, a button to go back, and an X that asks before it closes all of them.
 */
export function CustomInsuranceBaseHeader({ step, onBack, ...header }: Props) {
  const [isQuitDialogOpen, setIsQuitDialogOpen] = useState(false);
  return (
    <>
      <KVNavigationHeader
        {...header}
        onGoBackPress={onBack}
        rightComponent={<KVNavigationToTopButton onPress={() => setIsQuitDialogOpen(true)} />}
      />
      <ProgressBar step={step} />
      <KVBaseModal
        visible={isQuitDialogOpen}
        title="맞춤 보험을 중단할까요?"
        desc={'맞춤 보험 신청이 완료되지 않았으며\n닫기 시, 선택한 내용이 사라집니다'}
        cancelTitle="취소"
        confirmTitle="확인"
        onCancelPress={() => setIsQuitDialogOpen(false)}
        onConfirmPress={() => {
          setIsQuitDialogOpen(false);
          leaveConsult();
        }}
      />
    </>
  );
}
