import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

/** The number of places: "근처 주유소 12곳 발견". The line is empty until the number is known. */
export function DiscoveredNearbyService({ category, count }: { category: NearbyServiceCategory; count?: number }) {
  const { adjustScale, blue500, gray700 } = useResponsiveStyle();
  return (
    <KVText b5 color={gray700} textAlign="center" style={{ minHeight: adjustScale(20) }}>
      {count !== undefined && (
        <>
          근처{' '}
          <KVText b5 weight="600" color={blue500}>
            {`${category} ${count}곳 `}
          </KVText>
          발견
        </>
      )}
    </KVText>
  );
}
