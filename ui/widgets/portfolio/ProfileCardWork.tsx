import { PureComponent } from 'react';
import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { alert } from '@/core/platform/alert';
import { alertDelete } from '@/core/services/alerts/alertWithTwoButton';
import type { RouteParams } from '@/core/services/routeParams';
import type { ListedWork, WorkCategory } from '@/core/services/routes/portfolio';
import {
  BLUE_LIGHT,
  GUN_METAL,
  ORANGE_BRIGHT,
  PINK_PURPLE,
  PINK_RED,
  PURPLE,
  SHIP_GREY,
  SHIP_GREY_CALM,
  WHITE,
} from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { HP1, WP1, WP10, WP2, WP20, WP3, WP5, WP90 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import { Icon } from '@/ui/kit/pictures/Icon';
import { LinearGradient } from '@/ui/kit/pictures/LinearGradient';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';

interface WorkContent<W> {
  data: W;
  i: number;
  /** Renders the work's buttons, e.g. for showing its details. `renderContent` decides where to put them. */
  renderAction: () => ReactNode;
  /** The id of the work whose details are visible. */
  activeId: Id | undefined;
}

interface Props<W> {
  header: string;
  category: Capitalize<WorkCategory>;
  dataSource?: readonly W[] | Readonly<Record<string, W>>;
  renderContent: (work: WorkContent<W>) => ReactNode;
  /** The name of the field that contains a work's id. */
  idPerItem: keyof W;
  /** The member to whom the works belong. If set, a press on the header opens the full list of the member's works. */
  user?: RouteParams['WorkListScreen']['user'];
  navigateTo?: NavigateTo;
  actionAdd?: () => void;
  /** Called when the member wants to edit a work, either in this card or in the full list. */
  actionEdit?: (work: W | ListedWork) => void;
  actionSave?: () => void;
  actionDelete?: (idWork: Id) => void;
  /** If true, only the first `limitNum` works are shown. */
  limit?: boolean;
  limitNum?: number;
  /** True if the works have no details that can be expanded. */
  noDescription?: boolean;
  /** Where `renderContent` puts the buttons for editing: over the right part of a work, or below the work. */
  actionIcon?: 'right' | 'bottom';
  ContentContainer?: ComponentType<{ children?: ReactNode }>;
  contentContainerProps?: object;
  noCard?: boolean;
  noCardPadding?: boolean;
  itemMargin?: number;
}

interface State {
  isEditing: boolean;
  activeId?: Id;
  isExpand: boolean;
}

const showComingSoon = () => alert('Stay Tuned', 'We will inform this feature to you soon.');

const RoundButton = ({
  name,
  label,
  colors,
  onPress,
}: {
  name: string;
  label: string;
  colors: readonly string[];
  onPress: () => void;
}) => (
  <Touchable accessibilityLabel={label} onPress={onPress} style={styles.round}>
    <LinearGradient rounded colors={colors} style={styles.roundFace}>
      <Icon centered type="MaterialCommunityIcons" name={name} size="mini" color={WHITE} />
    </LinearGradient>
  </Touchable>
);

/**
 * A profile section with a list of works. `renderContent` renders each work. Only one work at a time can show its details.
 */
export class ProfileCardWork<W extends object> extends PureComponent<Props<W>, State> {
  state: State = { isEditing: false, isExpand: false };

  _works(): readonly W[] {
    return Object.values(this.props.dataSource ?? []);
  }

  _goToWorklist = () => {
    const { navigateTo, category, user, actionAdd, actionEdit, actionDelete } = this.props;
    const listed = category.toLowerCase() as Lowercase<typeof category>;
    navigateTo?.('WorkListScreen', { category: listed, user, actionAdd, actionEdit, actionDelete }, 'push');
  };

  /**
   * Called by a button outside this component. If there are no works yet, adds a work. If there are works, starts or ends
   * editing them.
   */
  _doAction = () => {
    const { actionAdd, actionSave } = this.props;
    const { isEditing } = this.state;
    if (!this._works().length) return actionAdd?.();
    if (isEditing) actionSave?.();
    this.setState({ isEditing: !isEditing });
  };

  _toggleExpand = () => this.setState(({ isExpand }) => ({ isExpand: !isExpand }));

  _toggleDetails = (id: Id) => this.setState(({ activeId }) => ({ activeId: activeId === id ? undefined : id }));

  _renderAction(work: W, id: Id) {
    const { actionIcon = 'right', noDescription, actionEdit, actionDelete } = this.props;
    const isRight = actionIcon === 'right';
    if (!this.state.isEditing) {
      if (noDescription) return null;
      const isOpen = this.state.activeId === id;
      return (
        <Icon
          centered
          type="MaterialCommunityIcons"
          name={isOpen ? 'chevron-up' : 'chevron-down'}
          size="large"
          color={SHIP_GREY_CALM}
          accessibilityLabel={isOpen ? 'Tutup detail' : 'Lihat detail'}
          onPress={() => this._toggleDetails(id)}
        />
      );
    }
    return (
      <LinearGradient
        radius={0}
        colors={['rgba(255, 255, 255, 0)', WHITE]}
        end={{ x: 0.4, y: 0 }}
        style={[styles.buttons, isRight && styles.buttonsRight]}
      >
        <RoundButton name="pencil" label="Ubah" colors={[PURPLE, PINK_PURPLE]} onPress={() => actionEdit?.(work)} />
        <RoundButton
          name="close"
          label="Hapus"
          colors={[PINK_RED, ORANGE_BRIGHT]}
          onPress={() => alertDelete(() => actionDelete?.(id))}
        />
        <RoundButton name="share-variant" label="Bagikan" colors={[PURPLE, PINK_PURPLE]} onPress={showComingSoon} />
      </LinearGradient>
    );
  }

  _renderHeader(count: number) {
    const { header, category, user } = this.props;
    const content = (
      <>
        <Text role="heading" size="mini" weight={500} color={GUN_METAL}>
          {header}
        </Text>
        <Text size="mini" color={SHIP_GREY} style={styles.count}>
          {`·  ${count ? `${count} ${category}` : 'empty'}`}
        </Text>
        {user ? <Icon centered type="Entypo" name="chevron-right" color={SHIP_GREY_CALM} /> : null}
      </>
    );
    if (!user) return <View style={styles.header}>{content}</View>;
    return (
      <Touchable onPress={this._goToWorklist} style={styles.header}>
        {content}
      </Touchable>
    );
  }

  _renderWorks(works: readonly W[]) {
    const {
      category,
      renderContent,
      idPerItem,
      limit = false,
      limitNum = works.length,
      noCard,
      noCardPadding,
      itemMargin = 0,
      ContentContainer = View,
      contentContainerProps,
    } = this.props;
    const { activeId, isExpand } = this.state;
    const shown = limit && !isExpand ? works.slice(0, limitNum) : works;
    return (
      <View style={!noCard && [styles.card, SHADOW_STYLE.shadow, !noCardPadding && styles.cardPadding]}>
        <ContentContainer {...contentContainerProps}>
          {shown.map((data, i) => {
            const id = String(data[idPerItem]);
            return (
              <View key={id} style={{ marginBottom: itemMargin }}>
                {renderContent({ data, i, activeId, renderAction: () => this._renderAction(data, id) })}
              </View>
            );
          })}
        </ContentContainer>
        {limit && works.length > limitNum ? (
          <Touchable onPress={this._goToWorklist} style={styles.more}>
            <Text centered size="mini" weight={500} color={WHITE}>
              {`${isExpand ? 'less' : 'more'} ${category.toLowerCase()}`}
            </Text>
          </Touchable>
        ) : (
          <View style={styles.end} />
        )}
      </View>
    );
  }

  render() {
    const works = this._works();
    return (
      <View>
        {this._renderHeader(works.length)}
        {works.length > 0 && this._renderWorks(works)}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: WP2, paddingHorizontal: WP5, paddingVertical: WP3 },
  count: { flex: 1 },
  card: { width: WP90, borderRadius: 12, backgroundColor: WHITE, alignSelf: 'center' },
  cardPadding: { paddingTop: HP1 },
  buttons: { flexDirection: 'row', alignItems: 'center', gap: WP3, paddingVertical: WP1, paddingRight: WP2 },
  buttonsRight: { paddingLeft: WP20 },
  round: { borderRadius: WP10 },
  roundFace: { width: WP10, height: WP10, justifyContent: 'center' },
  more: { paddingVertical: WP3, borderBottomLeftRadius: 12, borderBottomRightRadius: 12, backgroundColor: BLUE_LIGHT },
  end: { height: HP1 },
});
