import { View } from 'react-native';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

/** Notes in small print, with a dot before each one. */
export function DottedNotes({ title, notes }: { title: string; notes: readonly string[] }) {
  const { gray500, adjustScale } = useResponsiveStyle();
  const dotSize = adjustScale(3);
  return (
    <View style={{ gap: adjustScale(6) }}>
      <KVText b5 weight="600" color={gray500}>
        {title}
      </KVText>
      {notes.map((note) => (
        <View key={note} style={{ flexDirection: 'row', gap: adjustScale(8) }}>
          <View
            style={{
              width: dotSize,
              height: dotSize,
              borderRadius: dotSize / 2,
              marginTop: adjustScale(8),
              backgroundColor: gray500,
            }}
          />
          <KVText dt1 weight="400" color={gray500} containerStyle={{ flex: 1 }}>
            {note}
          </KVText>
        </View>
      ))}
    </View>
  );
}
