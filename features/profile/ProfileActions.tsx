import { useState } from 'react';
import { ActivityIndicator, View } from 'react-native';

import type { ProfileDetail } from '@/core/api/records/profileDetail';
import type { UserRecord } from '@/core/api/records/userRecord';
import { openConversation } from '@/core/services/chat/openConversation';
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
  /** Opens the membership offer. Without `onSubscribe`, there is no button "Premium". */
  onSubscribe?: () => void;
  onEdit: () => void;
  /** The background colour of "Edit Profile", "Message" and "Contact". Without `color`, these buttons only have a border. */
  color?: string;
}

/** The buttons on the viewer's own profile. */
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

export interface FollowProps {
  profile: ProfileDetail;
  /**
   * The follow status that is currently being sent: true after a tap on "Follow", false after a tap on "Following".
   * `undefined` while no request is running.
   */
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
      borderColor={isFilled || !isBusy ? REDDISH : 'transparent'}
      disabled={isBusy}
      // Set the background here and not with `color`, because a disabled `ButtonV2` makes its `color` semi-transparent.
      style={[ACTION_STYLE.button, { backgroundColor: isFilled ? REDDISH : hexToRGB(REDDISH, 0.1) }]}
      onPress={() => onFollow(!isOn)}
    />
  );
}

interface MessageProps extends Pick<OwnProps, 'color'> {
  profile: ProfileDetail;
  userData: UserRecord;
  navigateTo: NavigateTo;
}

function MessageAction({ profile, userData, navigateTo, color }: MessageProps) {
  const [isLoading, setLoading] = useState(false);
  return (
    <ButtonV2
      text={isLoading ? '' : 'Message'}
      icon={isLoading ? undefined : 'send'}
      iconSize="mini"
      iconColor={SHIP_GREY_CALM}
      disabled={isLoading}
      accessibilityLabel="Message"
      color={color}
      style={ACTION_STYLE.button}
      onPress={() => void openConversation({ userData, navigateTo, setLoading }, profile.id_user)}
    >
      {isLoading && <ActivityIndicator size="small" color={SHIP_GREY} />}
    </ButtonV2>
  );
}

/** The buttons on another member's profile. */
export const MemberActions = ({ following, onFollow, ...message }: FollowProps & MessageProps) => (
  <View style={ACTION_STYLE.row}>
    <FollowAction profile={message.profile} following={following} onFollow={onFollow} />
    <MessageAction {...message} />
    <ContactSheet profile={message.profile} color={message.color} />
  </View>
);
