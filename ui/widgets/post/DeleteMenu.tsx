import { PureComponent } from 'react';
import { StyleSheet } from 'react-native';

import { SHIP_GREY_CALM } from '@/core/util/colors';
import type { IconSize } from '@/core/util/sizes';
import { DeletePost } from '@/ui/kit/dialogs/DeletePost';
import { MenuOptions } from '@/ui/kit/menus/MenuOptions';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Sheet } from '@/ui/kit/sheets/Sheet';

interface Props {
  /** Called after the member has confirmed the deletion. */
  onDelete: () => void;
  iconSize?: IconSize;
}

interface State {
  isConfirmVisible: boolean;
}

/**
 * The three dots on a member's own post or comment. They open a menu with the row "Hapus" (delete). A press on this row
 * asks for confirmation.
 */
export class DeleteMenu extends PureComponent<Props, State> {
  state: State = { isConfirmVisible: false };

  _showConfirm = () => this.setState({ isConfirmVisible: true });

  _cancel = () => this.setState({ isConfirmVisible: false });

  _confirm = () => {
    this._cancel();
    this.props.onDelete();
  };

  _options = [{ title: 'Hapus', iconName: 'delete', opensDialog: true, onPress: this._showConfirm }];

  _renderTrigger = (toggleModal: () => void) => (
    <Icon
      type="Entypo"
      name="dots-three-horizontal"
      size={this.props.iconSize ?? 'large'}
      color={SHIP_GREY_CALM}
      onPress={toggleModal}
    />
  );

  render() {
    return (
      <>
        <MenuOptions triggerComponent={this._renderTrigger} options={this._options} />
        <Sheet
          isVisible={this.state.isConfirmVisible}
          position="center"
          motionIn="fade"
          panelStyle={styles.panel}
          onBackdrop={this._cancel}
          onBack={this._cancel}
        >
          <DeletePost onConfirm={this._confirm} onCancel={this._cancel} containerStyle={styles.card} />
        </Sheet>
      </>
    );
  }
}

const styles = StyleSheet.create({
  panel: { alignSelf: 'center' },
  card: { position: 'relative', top: 0, left: 0 },
});
