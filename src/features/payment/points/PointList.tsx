import type { ReactElement } from 'react';
import { SectionList, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { addCommas } from '@/core/format';
import { KVText } from '@/design-system/KVText';
import { LoadError } from '@/design-system/LoadError';
import { Loading } from '@/design-system/Loading';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { PointEntry } from './pointEntries';

type Props = {
  /** Content above the bar. */
  summary: ReactElement;
  /** Stays at the top while the list scrolls. */
  bar: ReactElement;
  /** Undefined until they have loaded. */
  entries?: PointEntry[];
  /** Shown in place of an empty list. */
  emptyText: string;
  hasFailed: boolean;
  onRetry: () => unknown;
};

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: adjustScale(16),
      paddingHorizontal: basePadding,
      paddingVertical: adjustScale(14),
    },
    texts: { flex: 1 },
    empty: { marginTop: adjustScale(150) },
    loading: { height: adjustScale(300) },
  }) as const;

function GNBPointListLabel({ title, desc, point, state }: PointEntry) {
  const { styles, gray500 } = useResponsiveStyle(createStyles);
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

/** A list of point entries below a summary and a bar. */
export function PointList({ summary, bar, entries, emptyText, hasFailed, onRetry }: Props) {
  const { styles, white, gray500 } = useResponsiveStyle(createStyles);
  const { bottom } = useSafeAreaInsets();
  const loadingOrFailure = hasFailed ? <LoadError errorSubject="포인트 내역을" onRetry={onRetry} /> : <Loading />;
  const noEntries = (
    <KVText b4 color={gray500} textAlign="center" containerStyle={styles.empty}>
      {emptyText}
    </KVText>
  );
  const afterEntries = entries?.length === 0 ? noEntries : null;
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
      ListFooterComponent={entries ? afterEntries : <View style={styles.loading}>{loadingOrFailure}</View>}
    />
  );
}
