import { createRef, PureComponent } from 'react';
import type { ReactElement, ReactNode } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import type { FlatListProps, ListRenderItemInfo } from 'react-native';

import { RefreshControl } from '@/core/platform/refreshControl';
import type { RefreshControlProps } from '@/core/platform/refreshControl';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { REDDISH } from '@/core/util/colors';
import { sendRetrySignal } from '@/core/util/retrySignal';
import { HP2 } from '@/core/util/sizes';
import { isAndroid } from '@/core/util/system';

import { scroller } from '../layout/sharedStyles';
import { ReservedBottom } from '../screen/BottomInset';
import { EmptyV3 } from '../states/EmptyV3';
import { ErrorBoundary } from '../states/ErrorBoundary';
import { Loader } from '../states/Loader';
import { LoadFailed } from '../states/LoadFailed';
import { WindowedList } from './WindowedList';

type Passed =
  | 'bounces'
  | 'columnWrapperStyle'
  | 'contentContainerStyle'
  | 'horizontal'
  | 'inverted'
  | 'ItemSeparatorComponent'
  | 'keyboardShouldPersistTaps'
  | 'numColumns'
  | 'onContentSizeChange'
  | 'onEndReachedThreshold'
  | 'onScroll'
  | 'onScrollBeginDrag'
  | 'scrollEnabled'
  | 'scrollEventThrottle'
  | 'style'
  | 'testID';

export interface ListProps<R> extends Pick<FlatListProps<R>, Passed> {
  /** Missing until the first load is over. */
  rows: readonly R[] | undefined;
  keyExtractor: (row: R) => string;
  /** One method for all rows, not a closure made while drawing: a row is drawn again when its record or this changes. */
  renderRow: (row: R, index: number) => ReactNode;
  /** What the rows show beside their records, a selection say; all are drawn again when it changes. */
  extraData?: unknown;
  /** The first load failed. */
  isFailed?: boolean;
  /** The last reload failed: the rows are those from before. */
  isStale?: boolean;
  isLoadingMore?: boolean;
  isMoreFailed?: boolean;
  /** For pull to refresh and for another try; `false` says that it failed. */
  onRefresh?: () => Promise<unknown>;
  /** The screen loads it again by itself. iPhones don't show that: they would push the rows down. */
  isRefreshing?: boolean;
  refreshControlProps?: Partial<RefreshControlProps>;
  /** A list that can't be pulled still offers another try. */
  disablePullToRefresh?: boolean;
  onEndReached?: () => unknown;
  /** The way back, for a screen without a header. */
  onBack?: () => void;
  /** What the rows belong to stands above them: a load that fails takes one line there, not a picture. */
  hasContentAbove?: boolean;
  /** One row in outline, while the first load runs. Without one the usual loader stands there. */
  placeholder?: ReactElement;
  placeholders?: number;
  empty?: ReactElement | null;
  header?: ReactElement | null;
  footer?: ReactElement | null;
}

/** Rows that come at the start of an inverted list move only whoever is there. */
const KEEP_SCROLL_POSITION = { minIndexForVisible: 0, autoscrollToTopThreshold: 40 };

interface State {
  isRefreshing: boolean;
}

interface RowProps<R> {
  row: R;
  index: number;
  render: (row: R, index: number) => ReactNode;
  extraData: unknown;
}

class Row<R> extends PureComponent<RowProps<R>> {
  render() {
    return this.props.render(this.props.row, this.props.index);
  }
}

/**
 * Every long list: only the rows near the window exist. It has four looks: outlines while the first load runs, the
 * rows, an empty state, and a failed load with another try. `createListLoader` gives most of its properties.
 */
export class List<R> extends PureComponent<ListProps<R>, State> {
  state: State = { isRefreshing: false };
  _scroll = createRef<FlatList<R>>();

  scrollToOffset = (to: { offset: number; animated?: boolean }) => this._scroll.current?.scrollToOffset(to);

  _onRefresh = async () => {
    sendRetrySignal(true);
    this.setState({ isRefreshing: true });
    let outcome: unknown;
    try {
      outcome = await this.props.onRefresh?.();
    } finally {
      // React leaves the callback out once the list is gone. What is old says so itself.
      this.setState({ isRefreshing: false }, () => outcome === false && this.props.rows && !this.props.isStale && alertMessage());
    }
  };

  _onRetry = () => void this.props.onRefresh?.();

  _onEndReached = () => {
    const { rows, isMoreFailed, onEndReached } = this.props;
    // After a failure the member decides: a list at its end would ask on and on.
    if (rows?.length && !isMoreFailed) onEndReached?.();
  };

  _onMoreRetry = () => void this.props.onEndReached?.();

  _renderItem = ({ item, index }: Pick<ListRenderItemInfo<R>, 'item' | 'index'>) => (
    <ErrorBoundary>
      <Row row={item} index={index} render={this.props.renderRow} extraData={this.props.extraData} />
    </ErrorBoundary>
  );

  _renderInPlaceOfRows() {
    const { rows, isFailed, isStale, onBack, hasContentAbove, placeholder, placeholders = 6, empty, horizontal } = this.props;
    if (isFailed || (isStale && rows)) {
      return <LoadFailed small={hasContentAbove} backgroundColor="transparent" onRetry={this._onRetry} onBack={onBack} />;
    }
    if (rows) return empty === undefined ? <EmptyV3 backgroundColor="transparent" message="Belum ada data" /> : empty;
    if (!placeholder) return <Loader isLoading />;
    return (
      <View aria-busy aria-label="Memuat" style={horizontal && styles.row}>
        {Array.from({ length: placeholders }, (_, index) => (
          <View key={index}>{placeholder}</View>
        ))}
      </View>
    );
  }

  _renderHeader() {
    const { rows, isStale, header, horizontal } = this.props;
    return (
      <>
        {header}
        {isStale && !horizontal && !!rows?.length && <LoadFailed small onRetry={this._onRetry} />}
      </>
    );
  }

  _renderFooter() {
    const { rows, isLoadingMore, isMoreFailed, footer } = this.props;
    return (
      <>
        {isLoadingMore && (
          <View style={styles.more}>
            <Loader isLoading size="mini" />
          </View>
        )}
        {isMoreFailed && rows && <LoadFailed small onRetry={this._onMoreRetry} />}
        {footer}
      </>
    );
  }

  render() {
    const { horizontal, inverted } = this.props;
    return (
      <ReservedBottom.Consumer>
        {/* An inverted list ends above its screen's own field. */}
        {(space = 0) => <ReservedBottom value={0}>{this._renderList(horizontal || inverted ? 0 : space)}</ReservedBottom>}
      </ReservedBottom.Consumer>
    );
  }

  /** Down to the window's edge; the end comes to stand above the system's bar. */
  _renderList(space: number) {
    const {
      rows,
      keyExtractor,
      extraData,
      renderRow,
      onRefresh,
      isRefreshing,
      disablePullToRefresh,
      refreshControlProps,
      contentContainerStyle,
      ...rest
    } = this.props;
    const { horizontal, inverted, numColumns = 1, ItemSeparatorComponent } = rest;
    const isPlain = !horizontal && numColumns === 1 && !ItemSeparatorComponent;
    const Rows = isPlain ? WindowedList : FlatList;
    return (
      <Rows
        {...rest}
        // On phones; browsers do so by themselves.
        maintainVisibleContentPosition={inverted ? KEEP_SCROLL_POSITION : undefined}
        style={[scroller, rest.style, { marginBottom: -space }]}
        ref={this._scroll}
        data={this.props.isFailed ? [] : rows}
        keyExtractor={keyExtractor}
        renderItem={this._renderItem}
        extraData={extraData ?? renderRow}
        ListHeaderComponent={this._renderHeader()}
        ListEmptyComponent={<View style={styles.fill}>{this._renderInPlaceOfRows()}</View>}
        ListFooterComponent={<View style={{ paddingBottom: space }}>{this._renderFooter()}</View>}
        contentContainerStyle={[!rows?.length && styles.fill, contentContainerStyle]}
        refreshControl={
          onRefresh && !disablePullToRefresh && !rest.horizontal ? (
            <RefreshControl
              refreshing={this.state.isRefreshing || (isAndroid && !!isRefreshing)}
              onRefresh={this._onRefresh}
              colors={[REDDISH]}
              tintColor={REDDISH}
              {...refreshControlProps}
            />
          ) : undefined
        }
        onEndReached={this._onEndReached}
        // In heights of the list. A first page often fills less than two of them: from a whole one away, the second page
        // would be asked for before anybody scrolls.
        onEndReachedThreshold={rest.onEndReachedThreshold ?? 0.5}
        // An inverted list ends above its screen's own field, which moves up with the keyboard and takes the list along.
        automaticallyAdjustKeyboardInsets={!inverted}
        keyboardShouldPersistTaps={rest.keyboardShouldPersistTaps ?? 'handled'}
        showsVerticalScrollIndicator={false}
        showsHorizontalScrollIndicator={false}
        initialNumToRender={8}
        // Few rows at a time, so that no step holds up a frame.
        maxToRenderPerBatch={2}
        updateCellsBatchingPeriod={16}
        windowSize={7}
      />
    );
  }
}

const styles = StyleSheet.create({
  fill: { flexGrow: 1 },
  row: { flexDirection: 'row' },
  more: { paddingVertical: HP2, alignItems: 'center' },
});
