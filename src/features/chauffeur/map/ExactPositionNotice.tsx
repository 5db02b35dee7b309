import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { links } from '@/platform/links';
import { permissions } from '@/platform/permissions';

/** Android can ask for the exact position here; iPhones have a switch for it in their settings. */
async function allowExactPosition() {
  const canAsk = (await permissions.check('LOCATION')) === 'limited';
  if (canAsk && (await permissions.request('LOCATION')) === 'granted') return;
  await links.openSettings();
}

/** Says why the departure is empty although the app may read the position. */
export function ExactPositionNotice() {
  const { adjustScale, gray500, info } = useResponsiveStyle();
  return (
    <KVPressable
      onPress={allowExactPosition}
      style={{ flexDirection: 'row', alignItems: 'center', gap: adjustScale(8), paddingVertical: adjustScale(8) }}
    >
      <KVText b5 color={gray500} containerStyle={{ flex: 1 }}>
        {'정확한 위치를 알 수 없어 출발지를 정하지 못했어요.\n지도를 움직여 고르거나 ‘정확한 위치’를 켜 주세요.'}
      </KVText>
      <KVText b5 weight="600" color={info}>
        설정
      </KVText>
    </KVPressable>
  );
}
