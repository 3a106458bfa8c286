import { StackActions } from '@react-navigation/native';
import { Component } from 'react';
import { View } from 'react-native';

import { initQiscus } from '@/core/services/chat/chat';
import type { ChatClient } from '@/core/services/chat/chat';
import { getUniqueId } from '@/core/services/chat/chatComments';
import type { ChatComment, ChatRoom } from '@/core/services/chat/chatRecords';
import { joinCollaboration, openConversation } from '@/core/services/chat/openConversation';
import { Button } from '@/ui/kit/Button';
import { Container } from '@/ui/kit/Container';
import { InputTextLight } from '@/ui/kit/InputTextLight';
import { memberScreen } from '@/ui/kit/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/memberScreen';
import type { ScreenNavigation } from '@/ui/kit/screenProps';
import { Text } from '@/ui/kit/Text';

import type { KitPage } from '../kitPage';

interface State {
  me: string;
  other: string;
  text: string;
  room: ChatRoom | null;
  comments: ChatComment[];
  failure: string;
}

/** The chat service without its screens: who writes to whom, and what is in their room. */
class ChatTrial extends Component<object, State> {
  state: State = { me: '', other: '', text: '', room: null, comments: [], failure: '' };

  _client: ChatClient | null = null;

  _try = (work: () => Promise<void>) => () => {
    this.setState({ failure: '' });
    work().catch((error: unknown) => this.setState({ failure: String(error) }));
  };

  _open = this._try(async () => {
    const { me, other } = this.state;
    this._client = await initQiscus({ id_user: me, full_name: `Anggota ${me}` });
    const room = await this._client.openRoom(other);
    this.setState({ room, comments: await this._client.loadComments(room.id) });
  });

  _send = this._try(async () => {
    const { me, room, text } = this.state;
    if (!room || !this._client) return;
    await this._client.send(room.id, text, getUniqueId(me));
    this.setState({ text: '', comments: await this._client.loadComments(room.id) });
  });

  _refresh = this._try(async () => {
    const { room } = this.state;
    if (room && this._client) this.setState({ comments: await this._client.loadComments(room.id) });
  });

  render() {
    const { comments, failure, me, other, room, text } = this.state;
    return (
      <View>
        <InputTextLight bordered label="Saya" value={me} onChangeText={(value) => this.setState({ me: value })} />
        <InputTextLight bordered label="Teman" value={other} onChangeText={(value) => this.setState({ other: value })} />
        <Button centered text="Buka" onPress={this._open} />
        {room && (
          <View>
            <Text>{`Ruang ${room.name}`}</Text>
            <InputTextLight bordered label="Pesan" value={text} onChangeText={(value) => this.setState({ text: value })} />
            <Button centered text="Kirim" onPress={this._send} />
            <Button centered text="Muat" onPress={this._refresh} />
          </View>
        )}
        {comments.map((comment) => (
          <Text key={comment.id}>{`${comment.email === me ? 'Saya' : comment.username}: ${comment.message}`}</Text>
        ))}
        {!!failure && <Text>{failure}</Text>}
      </View>
    );
  }
}

const Conversations = (props: MemberScreenProps & { navigation: ScreenNavigation }) => (
  <Container title="Conversations" onBack={props.navigateBack}>
    <Button centered text="Kirim pesan" onPress={() => openConversation(props, '813')} />
    <Button centered text="Gabung kolaborasi" onPress={() => joinCollaboration(props, { id_ads: '2301', id_user: '813' })} />
    <Button
      centered
      text="Halaman lain"
      onPress={() => props.navigation.dispatch(StackActions.push('Page', { title: 'Sheets' }))}
    />
    {/* Covers nothing, so that taps go on while a room is on its way. */}
    {props.isLoading ? <Text centered>Membuka …</Text> : null}
  </Container>
);
const ConversationsScreen = memberScreen(Conversations);

export const chatPages: KitPage[] = [
  { title: 'Chat service', render: () => <ChatTrial /> },
  { title: 'Conversations', bare: true, render: (screen) => <ConversationsScreen {...screen} /> },
];
