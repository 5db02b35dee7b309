import { useCallback, useState } from 'react';
import type { IconKey } from '@/design-system/assetRegistry';
import { KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { useKVStyles } from '@/design-system/scaling';
import { useBottomSheet } from '@/design-system/useBottomSheet';
import { links } from '@/platform/links';
import type { NearbyPlace } from '../places';
import { routeLinks } from './routeLinks';

const MAP_APPS: [icon: IconKey, label: string, linkTo: (place: NearbyPlace) => string][] = [
  ['icon-naver-32', '네이버 지도로 길찾기', routeLinks.naver],
  ['icon-kakao-32', '카카오맵으로 길찾기', routeLinks.kakao],
  ['icon-tmap-32', 'TMAP으로 길찾기', routeLinks.tmap],
];

/** `openPathGuide` opens the sheet in which the user chooses a map app for the route to a place. */
export function usePathGuide() {
  const [target, setTarget] = useState<NearbyPlace>();
  const { openSheet, slideOut, sheet } = useBottomSheet();
  const openPathGuide = useCallback(
    (place: NearbyPlace) => {
      setTarget(place);
      openSheet();
    },
    [openSheet],
  );
  return { openPathGuide, sheetProps: { target, slideOut, sheet } };
}

/** The sheet with the map apps. When the chosen app is not installed the sheet stays open for another choice. */
export function PathGuideBottomSheet({ target, slideOut, sheet }: ReturnType<typeof usePathGuide>['sheetProps']) {
  const { adjustScale, basePadding } = useKVStyles();
  return (
    <KVBottomSheet {...sheet} label="길찾기" type="accordion" canCloseBackdropPress>
      {MAP_APPS.map(([icon, label, linkTo]) => (
        <KVPressable
          key={icon}
          onPress={() => target && links.open(linkTo(target)).then(slideOut, () => {})}
          style={{
            flexDirection: 'row',
            alignItems: 'center',
            gap: adjustScale(12),
            paddingHorizontal: basePadding,
            paddingVertical: adjustScale(16),
          }}
        >
          <KVIcon icon={icon} size={32} />
          <KVText b3 containerStyle={{ flex: 1 }}>
            {label}
          </KVText>
          <KVIcon icon="icon-caret-right-24" />
        </KVPressable>
      ))}
    </KVBottomSheet>
  );
}
