import { isValidElement, PureComponent } from 'react';
import type { ReactElement, ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { HP80 } from '@/core/util/sizes';
import { isAndroid } from '@/core/util/system';

import { Modal, withTrigger } from '../sheets/Modal';
import type { ModalRenderProps } from '../sheets/Modal';
import { MenuActionRow } from './MenuActionRow';
import { MenuLine } from './MenuRow';
import type { MenuRowProps } from './MenuRow';

export interface MenuOptionItem extends Omit<MenuRowProps, 'onPress' | 'isBusy' | 'right'> {
  /** The sheet waits for what it gives. */
  onPress?: () => unknown;
  /** The action shows a dialog, and so begins once the sheet is gone. */
  opensDialog?: boolean;
  /** Keeps the sheet open after the action. */
  not_close?: boolean;
  /** False leaves the row out. */
  validation?: boolean | null;
  /** Shown on Android only: Apple allows no membership to be offered here. */
  isPremiumMenu?: boolean;
  type?: 'separator' | 'menu';
}

type Prefixed<T, P extends string> = { [K in keyof T & string as `${P}${Capitalize<K>}`]?: T[K] };
type ClosingProps = Prefixed<
  Pick<MenuRowProps, 'iconName' | 'iconType' | 'iconSize' | 'iconColor' | 'titleType' | 'titleSize' | 'titleColor' | 'titleWeight' | 'titleStyle'>,
  'closable'
>;

interface MenuOptionsProps extends ClosingProps {
  triggerComponent: (toggleModal: () => void) => ReactNode;
  /** Rows and ready-made components, or one component as the whole content. */
  options?: readonly (MenuOptionItem | ReactElement | null | undefined | false)[] | ReactElement;
  customHeader?: ReactNode;
  closable?: boolean;
  closableTitle?: string;
  /** Runs when the sheet closes, except by Android's back button. */
  closableAction?: () => void;
  /** The sheet is open from the beginning. */
  isVisible?: boolean;
}

interface Closing extends Pick<ModalRenderProps<object>, 'closeThen'> {
  close: () => unknown;
}

/** A trigger and the sheet of options that it opens. */
export class MenuOptions extends PureComponent<MenuOptionsProps> {
  private renderOption(
    option: MenuOptionItem | ReactElement | null | undefined | false,
    index: number,
    { close, closeThen }: Closing,
  ): ReactNode {
    if (!option) return null;
    if (isValidElement(option)) return option;
    const { type, validation, isPremiumMenu, not_close: staysOpen, opensDialog, onPress, ...row } = option;
    if (!Object.keys(option).length || validation === false || (isPremiumMenu && !isAndroid)) return null;
    if (type === 'separator') return <MenuLine key={index} />;
    if (opensDialog) return <MenuActionRow key={index} {...row} onDone={() => closeThen(() => onPress?.())} />;
    return <MenuActionRow key={index} {...row} onPress={onPress} onDone={staysOpen ? undefined : close} />;
  }

  private renderContent(closing: Closing): ReactNode {
    const {
      options, customHeader, closable = true, closableTitle = 'Tutup', closableIconName = 'close', closableIconType,
      closableIconSize, closableIconColor, closableTitleType, closableTitleSize, closableTitleColor, closableTitleWeight,
      closableTitleStyle,
    } = this.props;
    return (
      <>
        {isValidElement(customHeader) ? customHeader : null}
        <ScrollView style={styles.rows} keyboardShouldPersistTaps="handled" bounces={false}>
          {isValidElement(options) ? options : options?.map((option, index) => this.renderOption(option, index, closing))}
        </ScrollView>
        {closable ? (
          <>
            <MenuLine />
            <MenuActionRow
              title={closableTitle}
              titleType={closableTitleType}
              titleSize={closableTitleSize}
              titleColor={closableTitleColor}
              titleWeight={closableTitleWeight}
              titleStyle={closableTitleStyle}
              iconName={closableIconName}
              iconType={closableIconType}
              iconSize={closableIconSize}
              iconColor={closableIconColor}
              onDone={closing.close}
            />
          </>
        ) : null}
      </>
    );
  }

  render(): ReactNode {
    const { triggerComponent, closableAction, isVisible: isOpenAtFirst } = this.props;
    return (
      <Modal
        isVisible={isOpenAtFirst}
        swipeDirection="none"
        style={styles.sheet}
        onClose={closableAction}
        renderModalContent={({ closeThen }) =>
          // A row that took its time may end after the sheet was closed another way; that would open it again.
          this.renderContent({ close: () => closeThen(() => undefined), closeThen })
        }
      >
        {withTrigger(triggerComponent)}
      </Modal>
    );
  }
}

const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: 0, borderTopRightRadius: 0 },
  rows: { maxHeight: HP80, flexGrow: 0 },
});
