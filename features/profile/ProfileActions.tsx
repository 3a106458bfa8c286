import { ActivityIndicator, View } from 'react-native';

import type { ProfileDetail } from '@/core/api/records/profileDetail';
import { REDDISH, SHIP_GREY, SHIP_GREY_CALM, WHITE } from '@/core/util/colors';
import { hexToRGB } from '@/core/util/hexToRGB';
import { WP16 } from '@/core/util/sizes';
import { isIos } from '@/core/util/system';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';
import { Image } from '@/ui/kit/pictures/Image';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

import { ACTION_STYLE } from './actionStyle';
import { ContactSheet } from './ContactSheet';
import { useIsFollowed } from './useIsFollowed';

interface OwnProps {
  /** Missing where no membership is offered. */
  onSubscribe?: () => void;
  onEdit: () => void;
  /** Of the buttons that aren't red; otherwise they are only outlined. */
  color?: string;
}

/** What the owner of a profile can do with it. */
export const OwnActions = ({ onSubscribe, onEdit, color }: OwnProps) => (
  <View style={ACTION_STYLE.row}>
    {onSubscribe && (
      <ButtonV2
        text={isIos ? '' : 'Premium'}
        textColor={WHITE}
        color={REDDISH}
        accessibilityLabel="Premium"
        style={ACTION_STYLE.button}
        onPress={onSubscribe}
      >
        {isIos && <Image source={require('@/assets/images/velumoLogoWhite.png')} size={WP16} aspectRatio={4} />}
      </ButtonV2>
    )}
    <ButtonV2
      text="Edit Profile"
      icon="pencil"
      iconSize="mini"
      iconColor={SHIP_GREY_CALM}
      color={color}
      style={ACTION_STYLE.button}
      onPress={onEdit}
    />
  </View>
);

interface FollowProps {
  profile: ProfileDetail;
  /** What the viewer has just asked for, while it is on its way. */
  following: boolean | undefined;
  onFollow: (isFollowed: boolean) => void;
}

function FollowAction({ profile, following, onFollow }: FollowProps) {
  const isFollowed = useIsFollowed(profile);
  const isBusy = following !== undefined;
  const isOn = following ?? isFollowed;
  const label = following === false ? 'Unfollowing' : 'Following';
  const isFilled = following === false || (!isBusy && !isOn);
  return (
    <ButtonV2
      forceBorderColor
      text={isBusy || isOn ? label : 'Follow'}
      icon={isBusy || isOn ? undefined : 'account-plus'}
      iconSize="mini"
      iconColor={WHITE}
      textColor={isFilled ? WHITE : REDDISH}
      // Not the button's own `color`: it would fade while the button is disabled.
      borderColor={isFilled || !isBusy ? REDDISH : 'transparent'}
      disabled={isBusy}
      style={[ACTION_STYLE.button, { backgroundColor: isFilled ? REDDISH : hexToRGB(REDDISH, 0.1) }]}
      onPress={() => onFollow(!isOn)}
    />
  );
}

interface OthersProps extends FollowProps, Pick<OwnProps, 'color'> {
  navigateTo: NavigateTo;
  onMessage: () => void;
  /** The chat is being opened. */
  loadingChat: boolean;
}

/** What one can do about another member. */
export const MemberActions = ({ profile, navigateTo, onMessage, loadingChat, color, ...follow }: OthersProps) => (
  <View style={ACTION_STYLE.row}>
    <FollowAction profile={profile} {...follow} />
    <ButtonV2
      text={loadingChat ? '' : 'Message'}
      icon={loadingChat ? undefined : 'send'}
      iconSize="mini"
      iconColor={SHIP_GREY_CALM}
      disabled={loadingChat}
      accessibilityLabel="Message"
      color={color}
      style={ACTION_STYLE.button}
      onPress={onMessage}
    >
      {loadingChat && <ActivityIndicator size="small" color={SHIP_GREY} />}
    </ButtonV2>
    <ContactSheet profile={profile} navigateTo={navigateTo} color={color} />
  </View>
);
