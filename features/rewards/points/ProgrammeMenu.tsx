import { createRef, PureComponent } from 'react';

import { openMembership } from '@/core/services/openMembership';
import { ORANGE_BRIGHT } from '@/core/util/colors';
import { HeaderIcon } from '@/ui/kit/headers/HeaderIcon';
import { MenuOptions } from '@/ui/kit/menus/MenuOptions';
import type { MenuOptionItem } from '@/ui/kit/menus/MenuOptions';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

import { ABOUT_PROGRAMME, PROGRAMME_TERMS } from './programmeTexts';
import { TextListModal } from './TextListModal';

/** The menu in the header of the points programme, and the dialogs that it opens. */
export class ProgrammeMenu extends PureComponent<{ navigateTo: NavigateTo }> {
  _about = createRef<TextListModal>();
  _terms = createRef<TextListModal>();

  _openOffer = () => openMembership(this.props.navigateTo, 'Lucky Tovo');

  _options: readonly MenuOptionItem[] = [
    {
      title: 'Premium',
      titleColor: ORANGE_BRIGHT,
      titleWeight: 500,
      image: require('@/assets/icons/badgePremium.png'),
      isPremiumMenu: true,
      onPress: this._openOffer,
    },
    {
      title: 'Tentang Lucky Tovo',
      iconName: 'information-outline',
      opensDialog: true,
      onPress: () => this._about.current?.openModal(),
    },
    {
      title: 'Syarat & Ketentuan',
      iconName: 'clipboard-text-outline',
      opensDialog: true,
      onPress: () => this._terms.current?.openModal(),
    },
    {
      title: 'Feedback & Report',
      iconName: 'message-alert-outline',
      onPress: () => this.props.navigateTo('FeedbackScreen'),
    },
  ];

  render() {
    return (
      <>
        <MenuOptions
          options={this._options}
          triggerComponent={(toggle) => (
            <HeaderIcon name="dots-three-horizontal" accessibilityLabel="Opsi lainnya" onPress={toggle} />
          )}
        />
        <TextListModal ref={this._about} title="Tentang Lucky Tovo" content={ABOUT_PROGRAMME} />
        <TextListModal ref={this._terms} list title="Syarat & Ketentuan: Hadiah & Peserta" content={PROGRAMME_TERMS} />
      </>
    );
  }
}
