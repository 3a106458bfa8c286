import { useState } from 'react';
import type { ComponentProps } from 'react';
import { View } from 'react-native';

import type { SocialMedia } from '@/core/api/records/userRecord';
import { IconTextLink } from '@/ui/kit/buttons/IconTextLink';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import type { FormRenderProps } from '@/ui/kit/forms/Form';

import type { ProfileFormValues } from './profileFormMapper';

interface Channel extends Pick<ComponentProps<typeof InputTextLight>, 'keyboardType'> {
  name: keyof SocialMedia;
  label: string;
  placeholder: string;
}

const ACCOUNT = 'Contoh: velumo';

const MAIN_CHANNELS: readonly Channel[] = [
  { name: 'instagram', label: 'Instagram', placeholder: ACCOUNT },
  { name: 'youtube', label: 'Youtube', placeholder: 'Masukkan link/url youtube channel', keyboardType: 'url' },
];
const MORE_CHANNELS: readonly Channel[] = [
  { name: 'twitter', label: 'Twitter', placeholder: ACCOUNT },
  { name: 'facebook', label: 'Facebook', placeholder: ACCOUNT },
  { name: 'website', label: 'Website', placeholder: 'Masukkan link/url akun website kamu', keyboardType: 'url' },
];

/** The fields for the member's social media. Some of them are hidden until the member taps "Tampilkan Semua" (show all). */
export function SocialMediaFields({ formData, onChange }: Pick<FormRenderProps<ProfileFormValues>, 'formData' | 'onChange'>) {
  const [isExpanded, setExpanded] = useState(false);
  const renderChannel = ({ name, label, ...field }: Channel) => (
    <InputTextLight
      key={name}
      bordered
      size="mini"
      autoCorrect={false}
      returnKeyType="next"
      labelv2={label}
      {...field}
      value={formData.profileSocialMedia[name]}
      onChangeText={onChange(`profileSocialMedia.${name}`)}
    />
  );
  return (
    <View>
      {MAIN_CHANNELS.map(renderChannel)}
      <InputTextLight
        bordered
        disabled
        editable={false}
        size="mini"
        labelv2="Email"
        placeholder="Contoh: musisi@velumo.com"
        backgroundColor="rgba(223, 227, 232, 0.2)"
        value={formData.profileEmail}
        onChangeText={onChange('profileEmail')}
      />
      {isExpanded && MORE_CHANNELS.map(renderChannel)}
      <IconTextLink
        iconRight
        text={isExpanded ? 'Sembunyikan' : 'Tampilkan Semua'}
        icon={isExpanded ? 'chevron-up' : 'chevron-down'}
        onPress={() => setExpanded(!isExpanded)}
      />
    </View>
  );
}
