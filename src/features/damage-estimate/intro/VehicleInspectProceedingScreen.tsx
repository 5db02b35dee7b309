import { View } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { KVAnimation } from '@/design-system/KVAnimation';
import { KVButton } from '@/design-system/KVButton';
import { KVText } from '@/design-system/KVText';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

/** Tells the user that the photos are being analysed. */
export default function VehicleInspectProceedingScreen({ navigation }: ScreenProps<'VehicleInspectProceeding'>) {
  const { adjustScale, gray500 } = useResponsiveStyle();
  return (
    <SubScreenView>
      <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: adjustScale(16) }}>
        <KVAnimation animation="vehicle-inspect-analyze" loop aspectRatio={1.9} />
        <KVText dp1 weight="700" textAlign="center" accessibilityRole="header">
          {'리포트가\n만들어지고 있어요'}
        </KVText>
        <KVText b4 weight="400" color={gray500} textAlign="center">
          {'사용자가 많으면 시간이 조금 걸릴 수 있어요.\n분석이 끝나면 카카오톡 메시지로 알려드릴게요.'}
        </KVText>
      </View>
      <KVButton text="내역보기" onPress={() => navigation.replace('VehicleInspectHistory')} />
    </SubScreenView>
  );
}
