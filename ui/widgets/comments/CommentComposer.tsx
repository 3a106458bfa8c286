import { createRef, PureComponent } from 'react';
import type { RefObject } from 'react';
import { StyleSheet, View } from 'react-native';

import { getMentionSuggestions } from '@/core/api/endpoints/profile';
import { isAccepted } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import { readMentionSuggestion } from '@/core/api/records/mentionSuggestion';
import type { MentionSuggestion } from '@/core/api/records/mentionSuggestion';
import type { UserRecord } from '@/core/api/records/userRecord';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { PALE_BLUE, PALE_GREY, RED_GOOGLE, WHITE } from '@/core/util/colors';
import { addMention, writeMentions } from '@/core/util/mentions';
import type { Mention } from '@/core/util/mentions';
import { FONT_SIZE, WP2, WP3, WP4 } from '@/core/util/sizes';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { suggestionQuery } from '@/ui/kit/fields/suggestionQuery';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import { Avatar } from '@/ui/kit/pictures/Avatar';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { UnsavedForm } from '@/ui/kit/screen/UnsavedForm';
import { Text } from '@/ui/kit/texts/Text';

import { MentionInput } from './MentionInput';
import { MAX_SUGGESTIONS, MentionSuggestions } from './MentionSuggestions';

export interface CommentDraft {
  text: string;
  mentions: readonly Mention[];
}

interface Props {
  userData: UserRecord;
  navigateTo: NavigateTo;
  /** Sends the comment. `comment` is HTML, in which each mentioned name has a `<mention>` tag. */
  onPost: (comment: string) => Promise<ApiResult>;
  maxLength?: number;
  /**
   * Only set for replies: the author of the comment to which the viewer replies. The field then starts with the author's
   * name.
   */
  replyTo?: Mention;
  /** Keeps the text while this component is unmounted. The text is shown again when the component is mounted again. */
  draft?: RefObject<CommentDraft | null>;
  label?: string;
  /** The maximum number of suggested names. */
  suggestionLimit?: number;
  /** Hides the writer's avatar, and also the "Post" button while the field is empty. */
  isBare?: boolean;
  onFocus?: () => void;
}

interface State extends CommentDraft {
  suggestions: readonly MentionSuggestion[];
  isPosting: boolean;
}

const FIELD_HEIGHT = 2.75 * FONT_SIZE.mini;

const EMPTY: CommentDraft = { text: '', mentions: [] };

const startReply = (to: Mention): CommentDraft => ({ text: `${to.name} `, mentions: [to] });

/** The field for writing a comment or a reply. It keeps the text until the service has accepted the comment. */
export class CommentComposer extends PureComponent<Props, State> {
  state: State = {
    ...(this.props.draft?.current ?? (this.props.replyTo ? startReply(this.props.replyTo) : EMPTY)),
    suggestions: [],
    isPosting: false,
  };

  _input = createRef<MentionInput>();

  _query = suggestionQuery((response) => this.setState({ suggestions: response?.suggestions.map(readMentionSuggestion) ?? [] }));

  componentWillUnmount() {
    this._query.stop();
    const { text, mentions } = this.state;
    if (this.props.draft) this.props.draft.current = { text, mentions };
  }

  _write = (text: string) => this.setState({ text });

  _getMentionSuggestion = (keyword: string) => {
    const { suggestionLimit: limit = MAX_SUGGESTIONS } = this.props;
    this._query.run({ source: getMentionSuggestions, key: 'full_name', text: keyword.slice(1), limit });
  };

  _closeSuggestions = () => {
    this._query.stop();
    this.setState({ suggestions: [] });
  };

  _onSelectSuggestion = ({ id, name }: MentionSuggestion) => {
    this._closeSuggestions();
    this._input.current?.choose(name);
    this.setState(({ text, mentions }) => ({ mentions: addMention(text, mentions, { id, name }) }));
  };

  _post = async () => {
    const { text, mentions } = this.state;
    this._closeSuggestions();
    this.setState({ isPosting: true });
    const response = await this.props.onPost(writeMentions(text, mentions));
    this.setState({ isPosting: false });
    if (isAccepted(response)) this.setState(EMPTY);
    // Also show the comment's text in the alert. If the member has left the screen in the meantime, the text would otherwise be
    // lost.
    else alertMessage(response.message || 'Komentar belum terkirim', text);
  };

  focus = () => this._input.current?.focus();

  /** Starts a reply to a member. Replaces the text in the field. */
  begin = (mention: Mention) => {
    this.setState(startReply(mention));
    this.focus();
  };

  _openOwnProfile = () => this.props.navigateTo('ProfileScreenNoTab', { idUser: this.props.userData.id_user });

  _signIn = () => this.props.navigateTo('AuthNavigator');

  _renderField() {
    const { userData, maxLength, label = 'Tulis komentar', isBare, onFocus } = this.props;
    if (!userData.id_user) {
      return <Touchable onPress={this._signIn} accessibilityLabel={label} style={[styles.field, styles.guest]} />;
    }
    return (
      <MentionInput
        ref={this._input}
        accessibilityLabel={label}
        placeholder={isBare ? label : undefined}
        value={this.state.text}
        onChangeText={this._write}
        triggerCallback={this._getMentionSuggestion}
        onCloseSuggestionsPanel={this._closeSuggestions}
        maxLength={maxLength}
        onFocus={onFocus}
        editable={!this.state.isPosting}
        textInputMinHeight={FIELD_HEIGHT}
        textInputStyle={styles.text}
        style={styles.field}
      />
    );
  }

  render() {
    const { userData, replyTo, isBare } = this.props;
    const { text, suggestions, isPosting } = this.state;
    return (
      <View>
        {text.trim() ? <UnsavedForm /> : null}
        {suggestions.length ? (
          <MentionSuggestions
            suggestions={suggestions}
            onSelect={this._onSelectSuggestion}
            // In a `ReplySheet`, the suggested names take up their own space above the field. On other screens, they cover the
            // content above the field.
            style={replyTo ? styles.inSheet : [styles.floating, SHADOW_STYLE.shadow]}
          />
        ) : replyTo ? (
          <Text numberOfLines={1} size="tiny" style={styles.repliedTo}>{`Membalas ${replyTo.name}`}</Text>
        ) : null}
        <View style={styles.row}>
          {!isBare && (
            <Avatar
              image={userData.profile_picture}
              size="xsmall"
              onPress={userData.id_user ? this._openOwnProfile : undefined}
              accessibilityLabel={userData.id_user ? `Foto profil ${userData.full_name}` : undefined}
            />
          )}
          {this._renderField()}
          {(!isBare || text.trim()) && (
            <ButtonV2
              text="Post"
              color={RED_GOOGLE}
              textColor={WHITE}
              disabled={!text.trim() || isPosting}
              onPress={this._post}
              style={styles.button}
            />
          )}
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: WP2, padding: WP3, paddingHorizontal: WP4 },
  field: { flex: 1 },
  guest: { height: FIELD_HEIGHT, borderRadius: 8, backgroundColor: PALE_GREY },
  text: {
    // By default, text fields have `flex: 1`. On phones, `flex: undefined` removes it. In browsers, `undefined` has no
    // effect, so `flexBasis` is needed, too.
    flex: undefined,
    flexBasis: 'auto',
    maxHeight: 5 * FONT_SIZE.mini + 2 * WP2,
    paddingHorizontal: WP3,
    paddingVertical: WP2,
    borderRadius: 8,
    backgroundColor: PALE_GREY,
    fontSize: FONT_SIZE.mini,
  },
  button: { minHeight: FIELD_HEIGHT, paddingVertical: 0 },
  inSheet: { borderBottomWidth: 1, borderBottomColor: PALE_BLUE },
  floating: { position: 'absolute', bottom: '100%', left: WP4, right: WP4, borderRadius: 8, zIndex: 1 },
  repliedTo: { paddingTop: WP3, paddingHorizontal: WP4 },
});
