import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';

import type { FollowEntry } from '@/core/api/records/followEntry';
import { SHIP_GREY } from '@/core/util/colors';
import { WP1, WP4, WP5 } from '@/core/util/sizes';
import { upperFirst } from '@/core/util/upperFirst';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Icon } from '@/ui/kit/pictures/Icon';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { LoadFailed } from '@/ui/kit/states/LoadFailed';
import { Text } from '@/ui/kit/texts/Text';
import { SectionHeading } from '@/ui/widgets/SectionHeading';

import { ArtistCard } from '../spotlight/ArtistCard';

import type { SearchResults, PersonKind } from './fetchSearch';

interface Props {
  found: SearchResults;
  /** Loads more results for one of the two lists. */
  onMore: (kind: PersonKind) => void;
  /** The list for which loading more results failed. */
  failed?: PersonKind;
  onRetry: () => void;
  navigateTo: NavigateTo;
}

const KINDS = [
  { kind: 'people', title: 'People', initialTab: 1 },
  { kind: 'artist', title: 'Artist', initialTab: 0 },
] as const;

/** The people and artists in the search results. */
export class Peoples extends PureComponent<Props> {
  _renderPeople = (person: FollowEntry) => (
    <Touchable
      key={person.id_user}
      onPress={() => this.props.navigateTo('ProfileScreenNoTab', { idUser: person.id_user })}
      style={styles.inset}
    >
      <ArtistCard simpleListItem ads={{ ...person, full_name: person.full_name.split(' ').map(upperFirst).join(' ') }} />
    </Touchable>
  );

  render() {
    const { found, onMore, failed, onRetry, navigateTo } = this.props;
    return KINDS.filter(({ kind }) => found[kind].length > 0).map(({ kind, title, initialTab }) => (
      <View key={kind} style={styles.section}>
        <SectionHeading title={title} onSeeAll={() => navigateTo('FindFriendScreen', { initialTab })} />
        {found[kind].map(this._renderPeople)}
        {failed === kind && <LoadFailed small onRetry={onRetry} />}
        {found.hasMore[kind] && failed !== kind && (
          <Touchable accessibilityLabel={`See More ${title}`} onPress={() => onMore(kind)} style={styles.more}>
            <Text size="mini" weight={400} color={SHIP_GREY}>
              See More
            </Text>
            <Icon centered type="Entypo" name="chevron-down" size="mini" color={SHIP_GREY} />
          </Touchable>
        )}
      </View>
    ));
  }
}

const styles = StyleSheet.create({
  section: { paddingTop: WP5 },
  inset: { marginHorizontal: WP4 },
  more: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: WP1, minHeight: 44 },
});
