import { useRef } from 'react';
import type { IconKey } from '@/design-system/assetRegistry';
import { type BottomSheetHandle, KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { KVStyles } from '@/design-system/scaling';
import { links } from '@/platform/links';
import type { NearbyPlace } from '../places';
import { routeLinks } from './routeLinks';

const APPS: [icon: IconKey, label: string, linkTo: (place: NearbyPlace) => string][] = [
  ['icon-naver-32', '네이버 지도로 길찾기', routeLinks.naver],
  ['icon-kakao-32', '카카오맵으로 길찾기', routeLinks.kakao],
  ['icon-tmap-32', 'TMAP으로 길찾기', routeLinks.tmap],
];

/** Hands the way to a place over to a map app. Where that app is missing the sheet stays, for another one. */
export function PathGuideBottomSheet({ target, onClose }: { target?: NearbyPlace; onClose: () => void }) {
  const sheet = useRef<BottomSheetHandle>(null);
  const { adjustScale, basePadding } = KVStyles();
  const guide = (linkTo: (typeof APPS)[0][2]) =>
    target &&
    links.open(linkTo(target)).then(
      () => sheet.current?.close(),
      () => {},
    );
  return (
    <KVBottomSheet ref={sheet} visible={!!target} type="accordion" canCloseBackdropPress onClose={onClose}>
      {APPS.map(([icon, label, linkTo]) => (
        <KVPressable
          key={icon}
          onPress={() => guide(linkTo)}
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
