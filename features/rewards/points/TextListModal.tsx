import { PureComponent } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { GUN_METAL, WHITE } from '@/core/util/colors';
import { HP1, HP40, WP2, WP4, WP5 } from '@/core/util/sizes';
import { MenuLine, MenuRow } from '@/ui/kit/menus/MenuRow';
import { Sheet } from '@/ui/kit/sheets/Sheet';
import { BulletLines } from '@/ui/kit/texts/BulletLines';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  title: string;
  content: readonly string[];
  /** If true, each line starts with a bullet. */
  list?: boolean;
}

/** A sheet that shows several lines of text. */
export class TextListModal extends PureComponent<Props, { isVisible: boolean }> {
  state = { isVisible: false };

  openModal = () => this.setState({ isVisible: true });

  closeModal = () => this.setState({ isVisible: false });

  render() {
    const { title, content, list = false } = this.props;
    return (
      <Sheet isVisible={this.state.isVisible} panelStyle={styles.panel} onBackdrop={this.closeModal} onBack={this.closeModal}>
        <Text role="heading" size="small" weight={600} color={GUN_METAL} style={styles.title}>
          {title}
        </Text>
        <ScrollView style={styles.scroll} contentContainerStyle={styles.lines}>
          <BulletLines lines={content} mark={list ? undefined : ''} />
        </ScrollView>
        <MenuLine />
        <MenuRow title="Tutup" iconName="close" onPress={this.closeModal} />
      </Sheet>
    );
  }
}

const styles = StyleSheet.create({
  panel: { borderTopLeftRadius: HP1, borderTopRightRadius: HP1, backgroundColor: WHITE },
  title: { padding: WP5, paddingBottom: WP2 },
  scroll: { maxHeight: HP40, flexGrow: 0 },
  lines: { gap: WP2, paddingHorizontal: WP5, paddingBottom: WP4 },
});
