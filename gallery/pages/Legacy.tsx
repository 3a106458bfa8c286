import { Component, createRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { getFeedComments, postFeedComment } from '@/core/api/endpoints/timeline';
import { isAccepted } from '@/core/api/envelope';
import type { FeedComment } from '@/core/api/records/feedComment';
import { sendRequest } from '@/core/api/sendRequest';
import { toast } from '@/core/platform/toast';
import { refreshMember } from '@/core/services/refreshMember';
import { WP4 } from '@/core/util/sizes';
import { Button, Container, FeedCommentItem, FeedPostButton, FeedPostCommentForm, SelectTopic } from '@/ui';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import { Sheet } from '@/ui/kit/sheets/Sheet';
import { FeedbackFeedItem } from '@/ui/unused/feedback/FeedbackFeedItem';
import { modalContent } from '@/ui/unused/feedback/feedbackModalContent';

import type { KitPage } from '../kitPage';

/** The id of a post with comments. It belongs to the sample data of the local service. */
const POST = '9001';

class Feedback extends Component<MemberScreenProps, { isOpen: boolean }> {
  state = { isOpen: false };

  _open = () => this.setState({ isOpen: true });

  _close = () => this.setState({ isOpen: false });

  render() {
    const { userData, navigateBack } = this.props;
    const dialogProps = {
      toggleModal: this._close,
      getUserDetailDispatcher: refreshMember,
      userId: userData.id_user ?? '',
    };
    return (
      <Container title="Feedback" onBack={navigateBack}>
        <FeedbackFeedItem userData={userData}>
          {(sendAnswer, feedback) => (
            <View style={styles.page}>
              <Button centered text="Suka" onPress={() => void sendAnswer('YES', this._open)()} />
              <Button centered text="Tidak suka" onPress={() => void sendAnswer('NO', this._open)()} />
              <Sheet isVisible={this.state.isOpen} position="center" motionIn="fade" onBack={this._close}>
                {modalContent[feedback](dialogProps)}
              </Sheet>
            </View>
          )}
        </FeedbackFeedItem>
      </Container>
    );
  }
}

class Comments extends Component<MemberScreenProps, { comments: readonly FeedComment[] }> {
  state = { comments: [] };

  _form = createRef<FeedPostCommentForm>();

  componentDidMount() {
    void this._load();
  }

  _load = async () => {
    const response = await sendRequest(getFeedComments, {
      id_timeline: POST,
      id_user: this.props.userData.id_user,
      start: 0,
      limit: 10,
    });
    if (isAccepted(response)) this.setState({ comments: response.result });
  };

  _send = async ({ comment }: { comment: string }) => {
    const { id_user } = this.props.userData;
    const response = await sendRequest(postFeedComment, { related_to: 'id_timeline', id_related_to: POST, id_user, comment });
    void this._load();
    return response;
  };

  render() {
    const { userData, navigateTo, navigateBack } = this.props;
    return (
      <Container title="Comment widgets" onBack={navigateBack}>
        <FeedPostButton profilePicture={userData.profile_picture} onPress={() => toast('Tulis')} />
        <View style={styles.comments}>
          {this.state.comments.map((comment: FeedComment) => (
            <FeedCommentItem
              key={comment.id_comment}
              comment={comment}
              userData={userData}
              navigateTo={navigateTo}
              onPressOption={({ optionType }) => toast(optionType)}
              onReply={(id, name) => this._form.current?.setMention(id, name)}
              onRefresh={this._load}
            />
          ))}
        </View>
        <FeedPostCommentForm ref={this._form} userData={userData} navigateTo={navigateTo} onSubmit={this._send} />
      </Container>
    );
  }
}

const Topics = ({ navigateBack }: MemberScreenProps) => (
  <Container title="Topic chooser" onBack={navigateBack}>
    <View style={styles.page}>
      <SelectTopic topicIds={[10]} onChange={(topics) => toast(topics.map(({ topic_name: name }) => name).join(', '))} />
    </View>
  </Container>
);

const FeedbackScreen = memberScreen(Feedback);
const CommentsScreen = memberScreen(Comments);
const TopicsScreen = memberScreen(Topics);

/** Pages of the component gallery for components that no screen of the app uses. */
export const legacyPages: readonly KitPage[] = [
  { title: 'Topic chooser', bare: true, render: ({ navigation }) => <TopicsScreen navigation={navigation} /> },
  { title: 'Feedback', bare: true, render: ({ navigation }) => <FeedbackScreen navigation={navigation} /> },
  { title: 'Comment widgets', bare: true, render: ({ navigation }) => <CommentsScreen navigation={navigation} /> },
];

const styles = StyleSheet.create({ page: { padding: WP4, gap: WP4 }, comments: { flex: 1, overflow: 'hidden' } });
