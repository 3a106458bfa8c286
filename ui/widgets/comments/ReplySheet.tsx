import { createRef, PureComponent } from 'react';
import type { ComponentProps, RefObject } from 'react';
import { StyleSheet } from 'react-native';

import { isAccepted } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { FeedComment } from '@/core/api/records/feedComment';
import { WHITE } from '@/core/util/colors';
import type { Mention } from '@/core/util/mentions';
import type { Id } from '@/core/util/read';
import { Sheet } from '@/ui/kit/sheets/Sheet';

import { CommentComposer } from './CommentComposer';
import type { CommentDraft } from './CommentComposer';

interface Props extends Omit<ComponentProps<typeof CommentComposer>, 'onPost' | 'replyTo' | 'draft'> {
  /** Sends the reply. `idParent` is the id of the top-level comment that will contain the reply. */
  onPost: (comment: string, idParent: Id) => Promise<ApiResult>;
}

interface Reply {
  to: Mention;
  idParent: Id;
  /** While another screen covers the sheet, the form isn't mounted. Its text is kept here. */
  draft: RefObject<CommentDraft | null>;
}

interface State {
  isVisible: boolean;
  reply?: Reply;
}

/** The form for a reply, in a sheet on top of the comments. The button "Balas" (reply) of a comment opens it. */
export class ReplySheet extends PureComponent<Props, State> {
  state: State = { isVisible: false };
  _composer = createRef<CommentComposer>();

  /**
   * Opens the form for a reply to a comment or to another reply. `idParent` is the id of the top-level comment that will
   * contain the new reply.
   */
  open = ({ id_user: id, full_name: name }: FeedComment, idParent: Id) =>
    this.setState({ isVisible: true, reply: { to: { id, name }, idParent, draft: createRef() } });

  /** Call this when the sheet has become visible. Before that, Android wouldn't open the keyboard. */
  _focusField = () => this._composer.current?.focus();

  _close = () => this.setState({ isVisible: false });

  async _post(comment: string, reply: Reply): Promise<ApiResult> {
    const response = await this.props.onPost(comment, reply.idParent);
    // Don't close the form if the member is already writing another reply.
    if (isAccepted(response) && reply === this.state.reply) this._close();
    return response;
  }

  render() {
    const { isVisible, reply } = this.state;
    return (
      <Sheet
        isVisible={isVisible}
        position="bottom"
        dimming={0.3}
        panelStyle={styles.form}
        onBackdrop={this._close}
        onBack={this._close}
        onShown={this._focusField}
      >
        {reply && (
          <CommentComposer
            {...this.props}
            ref={this._composer}
            replyTo={reply.to}
            draft={reply.draft}
            onPost={(comment) => this._post(comment, reply)}
          />
        )}
      </Sheet>
    );
  }
}

const styles = StyleSheet.create({ form: { backgroundColor: WHITE } });
