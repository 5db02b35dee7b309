import { type ReactElement, type ReactNode, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { FlatList, type FlatListProps, RefreshControl, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LoadError, LoadErrorLine } from './LoadError';
import { Loading, TurningSpinner } from './Loading';
import { useKVStyles } from './scaling';
import { useKVTheme } from './theme';
import { WaitingRows } from './WaitingRows';

/** What `usePages` returns. */
type PagedSource<Row> = {
  rows: Row[] | undefined;
  /** Another filter or order has another key: the list then starts at its top. */
  listKey?: string;
  /** The rows are still in the previous order, while the chosen one loads. */
  isPlaceholderData?: boolean;
  isLoadingError: boolean;
  hasNextPage: boolean;
  isFetching: boolean;
  isFetchingNextPage: boolean;
  isFetchNextPageError: boolean;
  fetchNextPage: () => unknown;
  refetch: () => Promise<unknown>;
};

type Props<Row> = Omit<
  FlatListProps<Row>,
  | 'data'
  | 'renderItem'
  | 'keyExtractor'
  | 'getItemLayout'
  | 'onEndReached'
  | 'onEndReachedThreshold'
  | 'onLayout'
  | 'onContentSizeChange'
  | 'onScroll'
  | 'ListEmptyComponent'
  | 'ListFooterComponent'
> & {
  list: PagedSource<Row>;
  /** What the error message says is missing, with its particle: `errorSubject="주행 기록을"`. */
  errorSubject: string;
  keyOf: (row: Row) => string | number;
  /** Return a memoised component: a list renders its rows often. */
  renderRow: (row: Row, index: number) => ReactNode;
  /**
   * The rows' height in points, if all are equally high: the list then knows where rows are that it has not rendered.
   */
  rowHeight?: number;
  /** What an empty list shows. */
  emptyContent: ReactElement;
  canPullToRefresh?: boolean;
  /** How many windows above its end the list loads the next page. At the very end, each page would be a stop. */
  onEndReachedThreshold?: number;
  /** Content below the last row. */
  footer?: ReactNode;
};

/**
 * Loads the next page when the end of the rows has come into sight. While the shown pages are loading again, the next one
 * waits for them; after a failure it waits for "다시 시도".
 */
function useNextPage({ rows, hasNextPage, isFetching, ...list }: PagedSource<unknown>) {
  const { isFetchingNextPage, isFetchNextPageError, fetchNextPage } = list;
  /** The rows whose end has been in sight. With the next page others take their place, and their end may be far away. */
  const [seenRows, setSeenRows] = useState<unknown[]>();
  const isWanted = !!rows && rows === seenRows && hasNextPage && !isFetchNextPageError;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a page may come before React has drawn the wait for it
  useEffect(() => {
    if (isWanted && !isFetching) fetchNextPage();
  }, [rows, isWanted, isFetching, fetchNextPage]);
  return { onEndInSight: () => setSeenRows(rows), isAwaitingNextPage: isFetchingNextPage || isWanted };
}

/**
 * Calls `onEndInSight` when the last row has been drawn and lies at most `threshold` windows below the window. The
 * library's `onEndReached` looks for the end only while the list moves or changes its height: it is silent where all rows
 * fit the window, where a quick finger is at the end before the library knows which rows it shows, and after a change
 * to a filter whose rows are as high as those before.
 */
function useEndMark({ listKey }: PagedSource<unknown>, threshold: number, onEndInSight: () => void) {
  const endMark = useRef<View>(null);
  const heights = useRef({ window: 0, content: 0, scrolled: 0 });
  const measure = (changes: Partial<typeof heights.current>) => {
    const { window, content, scrolled } = Object.assign(heights.current, changes);
    // Heights of 0 are not known yet: every row would seem to be in sight. Before the last row has been drawn, the
    // height of the content is a guess.
    const isMeasured = window > 0 && content > 0 && endMark.current;
    if (isMeasured && content - scrolled - window <= threshold * window) onEndInSight();
  };
  return {
    endMark: <View key={listKey} ref={endMark} onLayout={() => measure({})} />,
    measuring: {
      onLayout: ({ nativeEvent }) => measure({ window: nativeEvent.layout.height }),
      onContentSizeChange: (_, content) => measure({ content }),
      onScroll: ({ nativeEvent }) => measure({ scrolled: nativeEvent.contentOffset.y }),
    } satisfies Partial<FlatListProps<unknown>>,
  };
}

/** Leaves out rows that came twice: a row added on the server moves the last row of each page into the next page. */
function useDistinctRows<Row>(rows: Row[] | undefined, keyOf: Props<Row>['keyOf']) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: a key depends on its row alone
  return useMemo(() => [...new Map(rows?.map((row) => [keyOf(row) ?? row, row])).values()], [rows]);
}

type FooterProps = { list: PagedSource<unknown>; isAwaitingNextPage: boolean; children?: ReactNode };

/** The end of the list: a spinner while the next page loads, "다시 시도" when it has failed. */
function ListFooter({ list, isAwaitingNextPage, children }: FooterProps) {
  const { bottom } = useSafeAreaInsets();
  const rowStyle = { height: useKVStyles().adjustScale(64), alignItems: 'center', justifyContent: 'center' } as const;
  return (
    <View style={{ paddingBottom: bottom }}>
      {children}
      {isAwaitingNextPage && (
        <View style={rowStyle}>
          <TurningSpinner size={24} />
        </View>
      )}
      {list.isFetchNextPageError && !list.isFetching && (
        <LoadErrorLine errorSubject="더" onRetry={list.fetchNextPage} style={rowStyle} />
      )}
    </View>
  );
}

function useRefreshControl({ refetch }: PagedSource<unknown>) {
  const { gray500 } = useKVTheme();
  const [isRefreshing, setIsRefreshing] = useState(false);
  const refresh = () => {
    setIsRefreshing(true);
    refetch().finally(() => setIsRefreshing(false));
  };
  // iPhones in dark mode would draw the spinner in white.
  return <RefreshControl refreshing={isRefreshing} onRefresh={refresh} tintColor={gray500} />;
}

/**
 * A list that comes page by page: loading, failed, empty, its rows, and the next page when its end comes into sight.
 */
export function PagedList<Row>(props: Props<Row>) {
  const {
    list,
    errorSubject,
    keyOf,
    renderRow,
    rowHeight,
    emptyContent,
    canPullToRefresh,
    footer,
    onEndReachedThreshold = 0.7,
    contentContainerStyle,
    style,
    ...listProps
  } = props;
  const { onEndInSight, isAwaitingNextPage } = useNextPage(list);
  const { endMark, measuring } = useEndMark(list, onEndReachedThreshold, onEndInSight);
  const refreshControl = useRefreshControl(list);
  const { rows } = list;
  const distinctRows = useDistinctRows(rows, keyOf);
  const flatList = useRef<FlatList<Row>>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another filter or order moves the list
  useLayoutEffect(() => flatList.current?.scrollToOffset({ offset: 0, animated: false }), [list.listKey]);
  const placeholder = list.isLoadingError ? (
    <LoadError errorSubject={errorSubject} onRetry={list.refetch} />
  ) : (
    <Loading />
  );
  return (
    <WaitingRows isWaiting={list.isPlaceholderData} style={{ flex: 1 }}>
      <FlatList
        ref={flatList}
        style={[{ flex: 1 }, style]}
        // Small steps: on a slow phone ten new rows at once are a visible stop.
        maxToRenderPerBatch={4}
        // Two screens of rows above and below: with more, browsers need longer than a frame to lay them out.
        windowSize={5}
        {...listProps}
        {...measuring}
        onEndReachedThreshold={onEndReachedThreshold}
        onEndReached={onEndInSight}
        data={distinctRows}
        keyExtractor={(row) => String(keyOf(row))}
        getItemLayout={rowHeight ? (_, index) => ({ length: rowHeight, offset: rowHeight * index, index }) : undefined}
        renderItem={({ item, index }) => (
          <>
            {renderRow(item, index)}
            {index === distinctRows.length - 1 && endMark}
          </>
        )}
        refreshControl={canPullToRefresh ? refreshControl : undefined}
        ListEmptyComponent={rows ? emptyContent : placeholder}
        // Without a footer, the background of an empty list reaches the window's edge.
        ListFooterComponent={
          rows?.length || footer ? <ListFooter {...{ list, isAwaitingNextPage }}>{footer}</ListFooter> : undefined
        }
        contentContainerStyle={[!rows?.length && { flexGrow: 1 }, contentContainerStyle]}
      />
    </WaitingRows>
  );
}
