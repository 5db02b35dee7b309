import { View } from 'react-native';
import { KVIcon } from '@/design-system/KVIcon';
import { RowView } from '@/design-system/RowView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const GOLD = '#FFCC00';
const STARS = [0, 1, 2, 3, 4];

/** How much of a star is filled: `star` counts from 0, and the score is rounded to one decimal. */
export function starAt(star: number, score = 0) {
  const filledPart = Math.round((score - star) * 10) / 10;
  if (filledPart >= 1) return 'full';
  return filledPart >= 0.5 ? 'half' : 'none';
}

type Props = { score?: number | null; size?: number };

/** A score as five stars. */
export function NewCarDealerRatingsPanel({ score, size = 24 }: Props) {
  const { gray200, adjustScale } = useResponsiveStyle();
  const starSize = adjustScale(size);
  return (
    <RowView justifyContent="flex-start" accessible accessibilityLabel={`별점 ${Math.round((score ?? 0) * 10) / 10}점`}>
      {STARS.map((star) => {
        const fill = starAt(star, score ?? 0);
        return (
          <View key={star} style={{ width: starSize, height: starSize }}>
            <KVIcon icon="icon-star-48" size={size} color={fill === 'full' ? GOLD : gray200} />
            {fill === 'half' && (
              <KVIcon
                icon="icon-star-half-24"
                size={size}
                color={GOLD}
                containerStyle={{ position: 'absolute', top: 0, left: 0 }}
              />
            )}
          </View>
        );
      })}
    </RowView>
  );
}
