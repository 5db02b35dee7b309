import { useEffect, useRef, useState } from 'react';
import { Animated, View } from 'react-native';
import { closeScreens, navigator } from '@/core/navigation';
import { KVBaseModal } from '@/design-system/KVBaseModal';
import { KVNavigationHeader, type KVNavigationHeaderProps } from '@/design-system/KVNavigationHeader';
import { KVNavigationToTopButton } from '@/design-system/KVNavigationToTopButton';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';

/** Steps of the progress bar: four questions and the sending. */
const STEPS = 5;

/** Closes the questions and the form before them; without that form, every screen above the tabs. */
function leaveConsult() {
  const open = navigator.getRootState()?.routes ?? [];
  const form = open.findIndex(({ name }) => name === 'InsuranceConsultRequestUserInfoForm');
  closeScreens(form < 0 ? open.length - 1 : open.length - form);
}

function ProgressBar({ step }: { step: number }) {
  const { adjustScale } = useKVStyles();
  const { gray100, green500 } = useKVTheme();
  // A new step's bar starts at about two thirds of its length, and further on in wide windows: the percentage is scaled
  // like a length.
  const percent = useRef(new Animated.Value(step * adjustScale(13))).current;
  useEffect(() => {
    const run = Animated.timing(percent, { toValue: (step / STEPS) * 100, duration: 700, useNativeDriver: false });
    run.start();
    return () => run.stop();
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

/** The header of the questions: progress, one step back, and an X that asks before it closes them. */
export function CustomInsuranceBaseHeader({ step, onBack, ...header }: Props) {
  const [isAsking, setIsAsking] = useState(false);
  return (
    <>
      <KVNavigationHeader
        {...header}
        onGoBackPress={onBack}
        rightComponent={<KVNavigationToTopButton onPress={() => setIsAsking(true)} />}
      />
      <ProgressBar step={step} />
      <KVBaseModal
        visible={isAsking}
        title="맞춤 보험을 중단할까요?"
        desc={'맞춤 보험 신청이 완료되지 않았으며\n닫기 시, 선택한 내용이 사라집니다'}
        cancelTitle="취소"
        confirmTitle="확인"
        onCancelPress={() => setIsAsking(false)}
        onConfirmPress={() => {
          setIsAsking(false);
          leaveConsult();
        }}
      />
    </>
  );
}
