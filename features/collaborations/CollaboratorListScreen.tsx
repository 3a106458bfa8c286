import { Component } from 'react';
import { StyleSheet } from 'react-native';

import { getAdsCollab } from '@/core/api/endpoints/collaborations';
import { isAccepted } from '@/core/api/envelope';
import type { FollowEntry } from '@/core/api/records/followEntry';
import { sendRequest } from '@/core/api/sendRequest';
import { createListLoader } from '@/core/services/loading/listLoader';
import type { PagedRows } from '@/core/services/loading/listLoader';
import { WP3 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { List } from '@/ui/kit/lists/List';
import { MenuButton } from '@/ui/kit/menus/MenuButton';
import { Container } from '@/ui/kit/screen/Container';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import { EmptyV3 } from '@/ui/kit/states/EmptyV3';

import { CollaborationOptionMenus } from './CollaborationOptionMenus';
import { CollaboratorCard } from './CollaboratorCard';
import { openCollaborationForm } from './openCollaborationForm';

interface State {
  people: PagedRows<FollowEntry>;
}

const keyExtractor = ({ id_user: id }: FollowEntry) => id;

/** The list of all members whom the service suggests for collaborations. */
class CollaboratorListScreen extends Component<MemberScreenProps, State> {
  _people = createListLoader<FollowEntry>({
    keyExtractor,
    limit: 10,
    endsOnEmptyPage: true,
    onChange: (people) => this.setState({ people }),
    load: async (page) => {
      const { id_user } = this.props.userData;
      const response = await sendRequest(getAdsCollab, { id_user, show: 'collaborator', ...page });
      return isAccepted(response) ? response.result.collaborator : undefined;
    },
  });

  state: State = { people: this._people.page };

  componentDidMount() {
    void this._people.reload();
  }

  _createCollab = () => openCollaborationForm(this.props);

  _adItem = (ads: FollowEntry) => (
    <Touchable isLarge onPress={() => this.props.navigateTo('ProfileScreen', { idUser: ads.id_user })}>
      <CollaboratorCard simpleListItem ads={ads} />
    </Touchable>
  );

  render() {
    const { userData, navigateTo, navigateBack } = this.props;
    return (
      <Container
        title="Top Collaborators"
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
      >
        <List
          {...this.state.people}
          keyExtractor={keyExtractor}
          renderRow={this._adItem}
          onRefresh={this._people.reload}
          onEndReached={this._people.loadMore}
          placeholder={<CollaboratorCard simpleListItem />}
          placeholderCount={3}
          contentContainerStyle={styles.list}
          empty={<EmptyV3 message={'Maaf, untuk saat ini belum ada\ncollaborator yang tersedia'} />}
        />
      </Container>
    );
  }
}

export default memberScreen(CollaboratorListScreen);

const styles = StyleSheet.create({ list: { paddingVertical: WP3 } });
