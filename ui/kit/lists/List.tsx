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

import { VerticalList } from './VerticalList';

type Passed =
  | 'columnWrapperStyle'
  | 'contentContainerStyle'
  | 'horizontal'
  | 'inverted'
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
  /** `undefined` until the first load has finished. */
  rows: readonly R[] | undefined;
  keyExtractor: (row: R) => string;
  /**
   * Pass the same function in every render, not a new closure. A row is only re-rendered when its record or this function
   * changes.
   */
  renderRow: (row: R, index: number) => ReactNode;
  /** Other data that the rows show, for example which row is selected. All rows are re-rendered when it changes. */
  extraData?: unknown;
  /** True if the last load or reload has failed. If there are rows, they stay visible below the error message. */
  hasFailed?: boolean;
  isLoadingMore?: boolean;
  hasNextPageFailed?: boolean;
  /** Called after pull-to-refresh and by the retry button. Must resolve with false if the reload has failed. */
  onRefresh?: () => Promise<unknown>;
  /**
   * True while the screen reloads the list by itself. iPhones don't show a spinner for this, because it would push the rows
   * down.
   */
  isRefreshing?: boolean;
  refreshControlProps?: Partial<RefreshControlProps>;
  /** Keeps the visible rows in place when a reload adds new ones above them. Inverted lists always do this. */
  keepsPosition?: boolean;
  /** Turns off pull-to-refresh. After a failed load, the list still shows a retry button. */
  disablePullToRefresh?: boolean;
  onEndReached?: () => unknown;
  /** Adds a back button to the error message. Needed on a screen without a header. */
  onBack?: () => void;
  /**
   * True if the screen shows other content above the rows. A failed load then only shows a single line instead of a large
   * image.
   */
  hasContentAbove?: boolean;
  /** A skeleton row, which is repeated during the first load. Without it, the list shows a spinner. */
  placeholder?: ReactElement;
  placeholderCount?: number;
  empty?: ReactElement | null;
  header?: ReactElement | null;
  footer?: ReactElement | null;
}

/**
 * Keeps the visible rows in place when new rows are added at the start of the list. The list only scrolls to the new rows if
 * the member is already at the start.
 */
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
 * The component for every long list. Rows are only rendered when they are near the visible area. The list also shows placeholders
 * during the first load, an empty state, and an error message with a retry button. `createListLoader` creates an object whose
 * `page` contains the rows, the loading state and the errors. Pass the fields of `page` as props.
 */
export class List<R> extends PureComponent<ListProps<R>, State> {
  state: State = { isRefreshing: false };
  _scroll = createRef<FlatList<R>>();

  scrollToOffset = (to: { offset: number; animated?: boolean }) => this._scroll.current?.scrollToOffset(to);

  _onRefresh = async () => {
    sendRetrySignal();
    this.setState({ isRefreshing: true });
    let outcome: unknown;
    try {
      outcome = await this.props.onRefresh?.();
    } finally {
      // If the reload has failed, show an alert, unless there is already an error message above the rows (`hasFailed`). Do this
      // in the callback of `setState`, because React doesn't call it if the list has been unmounted.
      this.setState(
        { isRefreshing: false },
        () => outcome === false && this.props.rows && !this.props.hasFailed && alertMessage(),
      );
    }
  };

  _onRetry = () => void this.props.onRefresh?.();

  _onEndReached = () => {
    const { rows, hasNextPageFailed, onEndReached } = this.props;
    // After a failed request, the member has to tap the retry button. Otherwise, a list that is scrolled to its end would
    // repeat the request forever.
    if (rows?.length && !hasNextPageFailed) onEndReached?.();
  };

  _onMoreRetry = () => void this.props.onEndReached?.();

  _renderItem = ({ item, index }: Pick<ListRenderItemInfo<R>, 'item' | 'index'>) => (
    <ErrorBoundary>
      <Row row={item} index={index} render={this.props.renderRow} extraData={this.props.extraData} />
    </ErrorBoundary>
  );

  _renderInPlaceOfRows() {
    const { rows, hasFailed, onBack, hasContentAbove, placeholder, placeholderCount = 6, empty, horizontal } = this.props;
    if (hasFailed) {
      return <LoadFailed small={hasContentAbove} backgroundColor="transparent" onRetry={this._onRetry} onBack={onBack} />;
    }
    if (rows) return empty === undefined ? <EmptyV3 backgroundColor="transparent" message="Belum ada data" /> : empty;
    if (!placeholder) return <Loader isLoading />;
    return (
      <View aria-busy aria-label="Memuat" style={horizontal && styles.row}>
        {Array.from({ length: placeholderCount }, (_, index) => (
          <View key={index}>{placeholder}</View>
        ))}
      </View>
    );
  }

  _renderHeader() {
    const { rows, hasFailed, header, horizontal } = this.props;
    return (
      <>
        {header}
        {hasFailed && !horizontal && !!rows?.length && <LoadFailed small onRetry={this._onRetry} />}
      </>
    );
  }

  _renderFooter() {
    const { rows, isLoadingMore, hasNextPageFailed, footer } = this.props;
    return (
      <>
        {isLoadingMore && (
          <View style={styles.more}>
            <Loader isLoading size="mini" />
          </View>
        )}
        {hasNextPageFailed && rows && <LoadFailed small onRetry={this._onMoreRetry} />}
        {footer}
      </>
    );
  }

  render() {
    const { horizontal, inverted } = this.props;
    return (
      <ReservedBottom.Consumer>
        {/* Below an inverted list there is a text field, so the list doesn't reach the bottom of the window. */}
        {(space = 0) => <ReservedBottom value={0}>{this._renderList(horizontal || inverted ? 0 : space)}</ReservedBottom>}
      </ReservedBottom.Consumer>
    );
  }

  /**
   * `space` is the height of the system's navigation bar if the list continues behind this bar, and 0 if not. Below the last
   * row, the same space stays free, so that the member can scroll this row out from behind the bar.
   */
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
      keepsPosition,
      contentContainerStyle,
      ...rest
    } = this.props;
    const { horizontal, inverted, numColumns = 1 } = rest;
    const Rows = horizontal || numColumns > 1 ? FlatList : VerticalList;
    return (
      <Rows
        {...rest}
        // Only has an effect on phones. Browsers keep the visible rows in place by themselves. Don't set it while there are only
        // placeholders, because iPhones may scroll when the rows replace them.
        maintainVisibleContentPosition={inverted || (keepsPosition && rows?.length) ? KEEP_SCROLL_POSITION : undefined}
        style={[scroller, rest.style, { marginBottom: -space }]}
        ref={this._scroll}
        data={rows}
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
        // Load the next page when the rows below the visible area are less than half as high as this area. With a value of 1,
        // the second page would often be loaded before the member scrolls, because the first page is short.
        onEndReachedThreshold={rest.onEndReachedThreshold ?? 0.5}
        // Below an inverted list there is a text field. The keyboard moves this field up, and the list with it, so no inset
        // is needed.
        automaticallyAdjustKeyboardInsets={!inverted}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        showsHorizontalScrollIndicator={false}
        initialNumToRender={8}
        // Renders only a few rows at a time, so that scrolling stays smooth.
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
