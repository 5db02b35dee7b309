import type { ReactElement } from 'react';
import { SectionList, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { addCommas } from '@/core/format';
import { KVText } from '@/design-system/KVText';
import { Loading } from '@/design-system/Loading';
import { NotLoaded } from '@/design-system/NotLoaded';
import { KVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { PointEntry } from './pointEntries';

type Props = {
  /** Content above the bar. */
  summary: ReactElement;
  /** Stays in sight. */
  bar: ReactElement;
  /** Absent until they have been loaded. */
  entries?: PointEntry[];
  nothing: string;
  hasFailed: boolean;
  onRetry: () => unknown;
};

const sheet = () => {
  const { adjustScale, basePadding } = KVStyles();
  return {
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: adjustScale(16),
      paddingHorizontal: basePadding,
      paddingVertical: adjustScale(14),
    },
    texts: { flex: 1 },
    nothing: { marginTop: adjustScale(150) },
    waiting: { height: adjustScale(300) },
  } as const;
};

function GNBPointListLabel({ title, desc, point, state }: PointEntry) {
  const { styles } = useResponsiveStyle(sheet);
  const { gray500 } = useKVTheme();
  const isPlus = state === 'plus';
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <KVText b4 weight="600" numberOfLines={1}>
          {title}
        </KVText>
        <KVText b5 color={gray500}>
          {desc}
        </KVText>
      </View>
      <KVText b4 weight="700" color={isPlus ? '#1E9664' : undefined}>
        {`${isPlus ? '+' : '-'}${addCommas(point)}P`}
      </KVText>
    </View>
  );
}

/** Points by entry, below a summary and a bar that stays. */
export function PointList({ summary, bar, entries, nothing, hasFailed, onRetry }: Props) {
  const { styles } = useResponsiveStyle(sheet);
  const { white, gray500 } = useKVTheme();
  const { bottom } = useSafeAreaInsets();
  const rest = hasFailed ? <NotLoaded what="포인트 내역을" onRetry={onRetry} /> : <Loading />;
  return (
    <SectionList
      style={{ flex: 1, backgroundColor: white }}
      contentContainerStyle={{ paddingBottom: bottom }}
      scrollEnabled={!!entries?.length}
      stickySectionHeadersEnabled
      ListHeaderComponent={summary}
      renderSectionHeader={() => bar}
      sections={[{ data: entries ?? [] }]}
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item }) => <GNBPointListLabel {...item} />}
      ListFooterComponent={
        entries ? (
          entries.length === 0 ? (
            <KVText b4 color={gray500} textAlign="center" containerStyle={styles.nothing}>
              {nothing}
            </KVText>
          ) : null
        ) : (
          <View style={styles.waiting}>{rest}</View>
        )
      }
    />
  );
}
