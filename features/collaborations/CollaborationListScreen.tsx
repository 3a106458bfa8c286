import { Component, createRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { getAdsCollab } from '@/core/api/endpoints/collaborations';
import { isAccepted } from '@/core/api/envelope';
import type { AdRecord } from '@/core/api/records/adRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { createListLoader } from '@/core/services/loading/listLoader';
import type { PagedRows } from '@/core/services/loading/listLoader';
import { GUN_METAL, PALE_WHITE, WHITE } from '@/core/util/colors';
import { HP5, HP80, WP100, WP20, WP4, WP5 } from '@/core/util/sizes';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import { List } from '@/ui/kit/lists/List';
import { MenuButton } from '@/ui/kit/menus/MenuButton';
import { Container } from '@/ui/kit/screen/Container';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import { BottomSheet } from '@/ui/kit/sheets/BottomSheet';
import type { BottomSheetHandle } from '@/ui/kit/sheets/BottomSheet';
import { EmptyV3 } from '@/ui/kit/states/EmptyV3';

import { CollaborationOptionMenus } from './CollaborationOptionMenus';
import { CreateCard } from './CreateCard';
import { openCollaborationForm } from './openCollaborationForm';
import { ProjectPlaceholder, ProjectRow } from './ProjectRow';
import { NEWEST, SortFilter } from './SortFilter';
import type { SortAndFilter } from './SortFilter';

interface State {
  projects: PagedRows<AdRecord>;
  /**
   * The sorting and the filter that are selected in the sheet. They are applied to the list after a tap on "Lihat
   * Kolaborasi" (show collaborations).
   */
  sortAndFilter: SortAndFilter;
  isFilterOpen: boolean;
}

const keyExtractor = ({ id_ads: id }: AdRecord) => id;

/** The list of all projects that are currently looking for musicians. */
class CollaborationListScreen extends Component<MemberScreenProps, State> {
  _appliedSortAndFilter = NEWEST;

  _projects = createListLoader<AdRecord>({
    keyExtractor,
    limit: 10,
    endsOnEmptyPage: true,
    onChange: (projects) => this.setState({ projects }),
    load: async (page) => {
      const { id_user } = this.props.userData;
      const { sort, filter } = this._appliedSortAndFilter;
      const response = await sendRequest(getAdsCollab, { id_user, show: 'collaboration', sort_by: sort, filter, ...page });
      return isAccepted(response) ? response.result.collaboration : undefined;
    },
  });

  state: State = { projects: this._projects.page, sortAndFilter: NEWEST, isFilterOpen: false };

  _sheet = createRef<BottomSheetHandle>();
  _list = createRef<List<AdRecord>>();

  componentDidMount() {
    void this._projects.reload();
  }

  _createCollab = () => openCollaborationForm(this.props);

  _openFilter = () => this.setState({ isFilterOpen: true }, () => this._sheet.current?.snapTo(0));

  _closeFilter = () => this._sheet.current?.snapTo(1);

  _onFilterClosed = () => this.setState({ isFilterOpen: false });

  _setSortAndFilter = (change: Partial<SortAndFilter>) =>
    this.setState(({ sortAndFilter }) => ({ sortAndFilter: { ...sortAndFilter, ...change } }));

  _applySortAndFilter = async () => {
    this._appliedSortAndFilter = this.state.sortAndFilter;
    this._list.current?.scrollToOffset({ offset: 0, animated: false });
    await this._projects.reset();
    this._closeFilter();
  };

  _adItem = (ads: AdRecord) => <ProjectRow ads={ads} navigateTo={this.props.navigateTo} />;

  _renderFilter = () => (
    <>
      {!this.state.isFilterOpen && (
        <View style={styles.floating}>
          <ButtonV2
            text="Sort & Filter"
            textColor={GUN_METAL}
            color={WHITE}
            icon="sort-variant"
            iconColor={GUN_METAL}
            iconSize="small"
            onPress={this._openFilter}
            style={[styles.pill, SHADOW_STYLE.shadow]}
          />
        </View>
      )}
      <BottomSheet
        showPanel
        innerRef={this._sheet}
        snapPoints={[HP80, 0]}
        borderRadius={WP5}
        onCloseEnd={this._onFilterClosed}
        renderContent={() => (
          <SortFilter
            {...this.state.sortAndFilter}
            onChange={this._setSortAndFilter}
            onApply={this._applySortAndFilter}
            onClose={this._closeFilter}
          />
        )}
      />
    </>
  );

  render() {
    const { userData, navigateTo, navigateBack } = this.props;
    const { projects } = this.state;
    return (
      <Container
        title="Collaboration List"
        onBack={navigateBack}
        right={
          <MenuButton
            isForGuests
            menu={CollaborationOptionMenus}
            userData={userData}
            navigateTo={navigateTo}
            onCreate={this._createCollab}
          />
        }
        outsideContent={this._renderFilter}
      >
        <List
          {...projects}
          ref={this._list}
          disablePullToRefresh
          keyExtractor={keyExtractor}
          renderRow={this._adItem}
          header={<CreateCard isLoading={!projects.rows && !projects.hasFailed} onPress={this._createCollab} />}
          onRefresh={this._projects.reload}
          onEndReached={this._projects.loadMore}
          placeholder={<ProjectPlaceholder />}
          placeholderCount={3}
          empty={<EmptyV3 message={'Maaf, untuk saat ini belum ada\ncollaboration yang tersedia'} />}
          style={styles.background}
          contentContainerStyle={styles.list}
        />
      </Container>
    );
  }
}

export default memberScreen(CollaborationListScreen);

const styles = StyleSheet.create({
  background: { backgroundColor: PALE_WHITE },
  // Keeps the floating button from covering the last project.
  list: { paddingBottom: WP20 },
  floating: { position: 'absolute', bottom: HP5, left: 0, right: 0, alignItems: 'center', pointerEvents: 'box-none' },
  pill: { minHeight: 44, paddingVertical: 0, paddingHorizontal: WP4, borderRadius: WP100 },
});
