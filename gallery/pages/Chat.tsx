/*
 * Offers buttons that open a conversation, join a collaboration or push another gallery page. The
 * member's props come from the `memberScreen` wrapper, which receives the navigation props from
 * the page's `render`.
 */
import { StackActions } from '@react-navigation/native';

import { joinCollaboration, openConversation } from '@/core/services/chat/openConversation';
import { Button, Container, Text } from '@/ui';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import type { ScreenNavigation } from '@/ui/kit/screen/screenProps';

import type { KitPage } from '../kitPage';

/**
 * The title pushed by the third button must equal a page's title, or the gallery shows its "no
 * page" text.
 */
const Conversations = (props: MemberScreenProps & { navigation: ScreenNavigation }) => (
  <Container title="Conversations" onBack={props.navigateBack}>
    <Button centered text="Kirim pesan" onPress={() => openConversation(props, '813')} />
    <Button centered text="Gabung kolaborasi" onPress={() => joinCollaboration(props, { id_ads: '2301', id_user: '813' })} />
    <Button
      centered
      text="Halaman lain"
      onPress={() => props.navigation.dispatch(StackActions.push('Page', { title: 'Sheets' }))}
    />
    {/* A text instead of a spinner that covers the screen, so that other buttons can be pressed while a chat room is loading. */}
    {props.isLoading ? <Text centered>Membuka …</Text> : null}
  </Container>
);
/**
 * Wrapped once at module level; wrapping during a render would create a new component type each
 * time and remount the screen.
 */
const ConversationsScreen = memberScreen(Conversations);

export const chatPages: KitPage[] = [
  { title: 'Conversations', bare: true, render: (screen) => <ConversationsScreen {...screen} /> },
];
