import { type ReactElement, type ReactNode, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { FlatList, type FlatListProps, RefreshControl, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LoadError, LoadErrorLine } from './LoadError';
import { Loading, TurningSpinner } from './Loading';
import { RowErrorBoundary } from './RowErrorBoundary';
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
  /** Content below the last row. */
  footer?: ReactNode;
};

/** Loads the next page. While the shown pages are loading again, the next one waits for them. */
function useNextPage({ hasNextPage, isFetching, isFetchingNextPage, fetchNextPage }: PagedSource<unknown>) {
  /** A new object each time: where the next page comes before React has drawn the wait for it, nothing else changes. */
  const [request, setRequest] = useState<object>();
  useEffect(() => {
    if (!request || isFetching) return;
    setRequest(undefined);
    if (hasNextPage) fetchNextPage();
  }, [request, isFetching, hasNextPage, fetchNextPage]);
  return {
    // While the next page is loading, no further one is requested.
    requestNextPage: () => setRequest(isFetchingNextPage ? undefined : {}),
    isAwaitingNextPage: isFetchingNextPage || (!!request && hasNextPage),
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
    contentContainerStyle,
    style,
    ...listProps
  } = props;
  const { requestNextPage, isAwaitingNextPage } = useNextPage(list);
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
        // The next page loads when the end is 0.7 screens away. The default waits for the very last point, below the
        // home indicator's room.
        onEndReachedThreshold={0.7}
        {...listProps}
        data={distinctRows}
        keyExtractor={(row) => String(keyOf(row))}
        getItemLayout={rowHeight ? (_, index) => ({ length: rowHeight, offset: rowHeight * index, index }) : undefined}
        renderItem={({ item, index }) => <RowErrorBoundary>{renderRow(item, index)}</RowErrorBoundary>}
        // Until the first rows have come, the end is always in sight.
        onEndReached={rows && requestNextPage}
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
