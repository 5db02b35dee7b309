import { Fragment } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = { locationList: string[]; containerStyle?: StyleProp<ViewStyle> };

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    row: { flexDirection: 'row', alignItems: 'center', gap: adjustScale(8) },
    place: { width: adjustScale(16), alignItems: 'center' },
    dot: { width: adjustScale(8), height: adjustScale(8), borderRadius: adjustScale(4) },
    text: { flex: 1 },
  }) as const;

/** The names of the trip's places, with a dark dot at the arrival. */
export function DrivingAgentRouteDotList({ locationList, containerStyle }: Props) {
  const { styles, gray300, gray900 } = useResponsiveStyle(createStyles);
  return (
    <View style={containerStyle}>
      {locationList.map((name, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a trip may pass the same place twice
        <Fragment key={index}>
          {index > 0 && <KVIcon icon="more_vertical" size={16} color={gray300} />}
          <View style={styles.row}>
            <View style={styles.place}>
              <View style={[styles.dot, { backgroundColor: index === locationList.length - 1 ? gray900 : gray300 }]} />
            </View>
            <KVText b4 weight="600" numberOfLines={1} containerStyle={styles.text}>
              {name}
            </KVText>
          </View>
        </Fragment>
      ))}
    </View>
  );
}
