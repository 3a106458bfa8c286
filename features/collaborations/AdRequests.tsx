import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getCollaborationDetailProject } from '@/core/api/endpoints/collaborations';
import type { FollowEntry } from '@/core/api/records/followEntry';
import type { ProjectRequests } from '@/core/api/records/project';
import { sendRequest } from '@/core/api/sendRequest';
import { openConversation } from '@/core/services/chat/openConversation';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { GUN_METAL, REDDISH, REDDISH_LIGHT, SHIP_GREY } from '@/core/util/colors';
import { readId } from '@/core/util/read';
import { WP05, WP1, WP100, WP2, WP3, WP4, WP5 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { List } from '@/ui/kit/lists/List';
import { Avatar } from '@/ui/kit/pictures/Avatar';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { Text } from '@/ui/kit/texts/Text';

import { projectPicture } from './projectPicture';

const mapParams = (getParam: GetParam<'AdRequests'>) => ({ id_ads: readId(getParam('id_ads', '')) });

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params;

const keyExtractor = ({ id_user: id }: FollowEntry) => id;

/** Shows the members who want to join a project. This screen is for the owner of the project. */
class AdRequests extends Component<Props, { ad: LoadedRecord<ProjectRequests> }> {
  _ad = createRecordLoader<ProjectRequests>({
    onChange: (ad) => this.setState({ ad }),
    load: () => sendRequest(getCollaborationDetailProject, { id_ads: this.props.id_ads }),
  });

  state = { ad: this._ad.loaded };

  componentDidMount() {
    void this._ad.load();
    this.props.onRefocus(this._ad.load);
  }

  openChatRoom = (idUser: string) => openConversation(this.props, idUser);

  _renderRequester = ({ id_user: id, full_name, profile_picture, job_title, city_name }: FollowEntry) => (
    <View style={styles.row}>
      <Touchable onPress={() => this.props.navigateTo('ProfileScreenNoTab', { idUser: id })} style={styles.person}>
        <Avatar image={profile_picture} size="small" />
        <View style={styles.texts}>
          <Text numberOfLines={1} size="mini" weight={500} color={GUN_METAL}>
            {full_name}
          </Text>
          <Text numberOfLines={1} size="xmini" color={SHIP_GREY}>
            {[job_title, city_name].filter(Boolean).join(' • ')}
          </Text>
        </View>
      </Touchable>
      <Icon
        centered
        type="MaterialCommunityIcons"
        name="chat-processing-outline"
        color={REDDISH}
        background="pale-light-circle"
        backgroundColor={REDDISH_LIGHT}
        accessibilityLabel={`Kirim pesan ke ${full_name}`}
        onPress={() => this.openChatRoom(id)}
      />
    </View>
  );

  _renderAd = ({ image, active_duration, title, list_user }: ProjectRequests) => (
    <List
      rows={list_user}
      keyExtractor={keyExtractor}
      renderRow={this._renderRequester}
      header={
        // If nobody has asked to join the project, the service may send an error instead of the project's details.
        title ? (
          <View>
            <Image source={projectPicture(image)} size={WP100} aspectRatio={2.46} />
            <View style={styles.about}>
              <Text size="xmini" color={SHIP_GREY}>
                {`Post active duration ${active_duration}`}
              </Text>
              <Text role="heading" weight={500} color={GUN_METAL}>
                {title}
              </Text>
            </View>
          </View>
        ) : null
      }
      empty={
        <Text centered size="mini" color={SHIP_GREY} style={styles.empty}>
          Still empty, no requests yet
        </Text>
      }
      onRefresh={this._ad.load}
      contentContainerStyle={styles.list}
    />
  );

  render() {
    const { navigateBack, isLoading } = this.props;
    return (
      <Container title="Activity Dashboard" onBack={navigateBack} isLoading={isLoading}>
        <LoadedView {...this.state.ad} refusalMeansNotFound onBack={navigateBack} onRetry={this._ad.load}>
          {this._renderAd}
        </LoadedView>
      </Container>
    );
  }
}

export default memberOnlyScreen<Props, Params>(AdRequests, mapParams);

const styles = StyleSheet.create({
  about: { gap: WP1, padding: WP4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: WP3, paddingHorizontal: WP4, paddingVertical: WP2 },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: WP3 },
  texts: { flex: 1, gap: WP05 },
  empty: { padding: WP5 },
  list: { paddingBottom: WP5 },
});
