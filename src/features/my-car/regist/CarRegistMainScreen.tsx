import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { useProfile } from '@/api/queries/profile';
import { push, type ScreenProps } from '@/core/navigation';
import { KVAnimation } from '@/design-system/KVAnimation';
import { KVButton } from '@/design-system/KVButton';
import { KVText } from '@/design-system/KVText';
import { SubScreenView } from '@/design-system/SubScreenView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { ManualLink } from './ManualLink';

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: adjustScale(24) },
    animation: { width: adjustScale(250) },
  }) as const;

/** Reports the finished sign-up once the profile tells by which way the user has signed up. */
function useReportSignUp(isSignUpProcess: boolean) {
  const { sendEvent } = useAnalytics();
  const providerNm = useProfile().profile?.providerNm;
  const isSent = useRef(false);
  useEffect(() => {
    if (!isSignUpProcess || !providerNm || isSent.current) return;
    isSent.current = true;
    const signup_method = providerNm === 'kavrin' ? 'email' : providerNm;
    sendEvent('SIGN_UP_COMPLETE', { mixpanel: { eventParams: { signup_method } } });
  }, [isSignUpProcess, providerNm, sendEvent]);
}

/** The first page of a car's registration: by its plate, or by hand. */
export default function CarRegistMainScreen({ route }: ScreenProps<'CarRegistMain'>) {
  const { isSignUpProcess = false } = route.params ?? {};
  const { styles } = useResponsiveStyle(createStyles);
  const { sendEvent } = useAnalytics();
  useReportSignUp(isSignUpProcess);

  // The event's parameter is spelt like this.
  const choose = (registraion_method: 'number' | 'direct') => {
    if (isSignUpProcess) sendEvent('SIGN_UP_REGIST_CAR_CLICK', { mixpanel: { eventParams: { registraion_method } } });
    push(registraion_method === 'number' ? 'CarRegistPlateInput' : 'CarRegistManual');
  };
  return (
    <SubScreenView>
      <View style={styles.content}>
        <KVText b1 weight="700" textAlign="center" accessibilityRole="header">
          {'지금 바로\n차량번호를 등록해보세요'}
        </KVText>
        <KVAnimation animation="apper-car" aspectRatio={250 / 284} containerStyle={styles.animation} />
      </View>
      <ManualLink onPress={() => choose('direct')} />
      <KVButton text="차량 등록하기" onPress={() => choose('number')} />
    </SubScreenView>
  );
}
