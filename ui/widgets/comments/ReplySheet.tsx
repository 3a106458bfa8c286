import { StyleSheet } from 'react-native';
import type { ComponentProps } from 'react';

import { WHITE } from '@/core/util/colors';
import { Sheet } from '@/ui/kit/Sheet';

import { CommentComposer } from './CommentComposer';

interface Props extends ComponentProps<typeof CommentComposer> {
  isVisible: boolean;
  onClose: () => void;
}

/** The form that "Balas" opens over the comments. */
export const ReplySheet = ({ isVisible, onClose, ...composer }: Props) => (
  <Sheet isVisible={isVisible} position="bottom" dimming={0.3} panelStyle={styles.form} onBackdrop={onClose} onBack={onClose}>
    <CommentComposer {...composer} />
  </Sheet>
);

const styles = StyleSheet.create({ form: { backgroundColor: WHITE } });
