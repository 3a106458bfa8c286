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
  /** If this returns a promise, the sheet stays open until the promise settles. */
  onPress?: () => unknown;
  /** Set this if the action opens a dialog. The action then only starts after the sheet has closed. */
  opensDialog?: boolean;
  /** Keeps the sheet open after the action. */
  not_close?: boolean;
  /** False hides the row. */
  validation?: boolean | null;
  /** The row offers the premium membership. It is only shown on Android, because the membership isn't sold on iOS. */
  isPremiumMenu?: boolean;
  type?: 'separator' | 'menu';
}

type Prefixed<T, P extends string> = { [K in keyof T & string as `${P}${Capitalize<K>}`]?: T[K] };
type ClosingProps = Prefixed<
  Pick<
    MenuRowProps,
    'iconName' | 'iconType' | 'iconSize' | 'iconColor' | 'titleType' | 'titleSize' | 'titleColor' | 'titleWeight' | 'titleStyle'
  >,
  'closable'
>;

interface MenuOptionsProps extends ClosingProps {
  triggerComponent: (toggleModal: () => void) => ReactNode;
  /** The content of the sheet: a list of rows and custom elements, or a single element. */
  options?: readonly (MenuOptionItem | ReactElement | null | undefined | false)[] | ReactElement;
  customHeader?: ReactNode;
  closable?: boolean;
  closableTitle?: string;
  /** Called when the sheet closes, but not if the back button, the Escape key or VoiceOver's escape gesture closes it. */
  closableAction?: () => void;
  /** Opens the sheet when the component is mounted. */
  isVisible?: boolean;
}

interface Closing extends Pick<ModalRenderProps<object>, 'closeThen'> {
  close: () => unknown;
}

/** An element that opens a sheet with options when it is pressed. */
export class MenuOptions extends PureComponent<MenuOptionsProps> {
  _renderOption(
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

  _renderContent(closing: Closing): ReactNode {
    const {
      options,
      customHeader,
      closable = true,
      closableTitle = 'Tutup',
      closableIconName = 'close',
      closableIconType,
      closableIconSize,
      closableIconColor,
      closableTitleType,
      closableTitleSize,
      closableTitleColor,
      closableTitleWeight,
      closableTitleStyle,
    } = this.props;
    return (
      <>
        {isValidElement(customHeader) ? customHeader : null}
        <ScrollView style={styles.rows} keyboardShouldPersistTaps="handled" bounces={false}>
          {isValidElement(options) ? options : options?.map((option, index) => this._renderOption(option, index, closing))}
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
        renderModalContent={({ toggleModal, closeThen }) => this._renderContent({ close: toggleModal, closeThen })}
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
