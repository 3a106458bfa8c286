import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ArtistPageDraft } from '@/core/services/routes/artistPage';
import { WHITE } from '@/core/util/colors';
import { WP30, WP4, WP5 } from '@/core/util/sizes';
import { isPremiumUser } from '@/core/util/validators';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import { ConfirmLeave } from '@/ui/kit/forms/ConfirmLeave';
import { Form } from '@/ui/kit/forms/Form';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { PhotoInput } from '@/ui/widgets/photo/PhotoInput';
import { StepButton } from '@/ui/widgets/StepButton';
import { ArtistPageSteps } from '@/ui/widgets/wizardSteps';

import { ArtistCityInput } from './ArtistCityInput';
import { ArtistGenreInput } from './ArtistGenreInput';
import { ArtistMembersInput } from './ArtistMembersInput';
import { hasInput, isArtistPageComplete } from './artistPageRequest';
import { ArtistSocialMediaInput } from './ArtistSocialMediaInput';

const FIELD = { bordered: true, required: true, size: 'mini' } as const;

/** Step 1 of creating an artist page: pictures, name, genre, members and contact details. */
class CreateArtistPage1 extends Component<MemberOnlyScreenProps> {
  _renderFields({ formData, onChange }: FormRenderProps<ArtistPageDraft>) {
    const { artist_picture: artistPicture, banner_picture: bannerPicture, social_media: socialMedia } = formData;
    const { title, genre, members, location, phone, description } = formData;
    return (
      <View style={styles.fields}>
        <View style={styles.pictures}>
          <View style={styles.artist}>
            <PhotoInput required label="Artist Picture" image={artistPicture} onChange={onChange('artist_picture')} />
          </View>
          <View style={styles.banner}>
            <PhotoInput
              required
              label="Page Banner"
              image={bannerPicture}
              aspectRatio={[2, 1]}
              imageAspectRatio={2}
              onChange={onChange('banner_picture')}
            />
          </View>
        </View>
        <InputTextLight
          {...FIELD}
          label="Artist Name"
          autoCapitalize="words"
          placeholder="Your band, group, or solo name"
          value={title}
          onChangeText={onChange('title')}
        />
        <ArtistGenreInput genre={genre} onChange={onChange('genre')} />
        <ArtistMembersInput members={members} onChange={onChange('members')} />
        <ArtistCityInput city={location?.city_name ?? ''} onChange={onChange('location')} />
        <InputTextLight
          {...FIELD}
          keyboardType="phone-pad"
          label="Phone Number"
          placeholder="08-xxx-xxx-xxx"
          value={phone}
          onChangeText={onChange('phone')}
        />
        <InputTextLight
          {...FIELD}
          multiline
          label="About You"
          autoCapitalize="sentences"
          placeholder="Tell us more about you"
          value={description}
          onChangeText={onChange('description')}
        />
        <ArtistSocialMediaInput socialMedia={socialMedia} onChange={onChange('social_media')} />
      </View>
    );
  }

  _renderPage = (form: FormRenderProps<ArtistPageDraft>) => {
    const { userData, navigateTo, navigateBack } = this.props;
    const { formData: artistData } = form;
    return (
      <ConfirmLeave when={hasInput(artistData)} template={{ variant: 'sheet' }} onLeave={navigateBack}>
        {(leave) => (
          <Container
            scrollable
            isAvoidingView
            title="Create Artist Page"
            onBack={leave}
            scrollBackgroundColor={WHITE}
            outsideScrollContent={() => (
              <StepButton
                text="NEXT"
                isEnabled={isArtistPageComplete(artistData)}
                onPress={() => navigateTo('CreateArtistPage2', { artistData })}
              />
            )}
          >
            <ArtistPageSteps index={1} isPremium={isPremiumUser(userData.account_type)} />
            {this._renderFields(form)}
          </Container>
        )}
      </ConfirmLeave>
    );
  };

  render() {
    return <Form<ArtistPageDraft>>{this._renderPage}</Form>;
  }
}

export default memberOnlyScreen(CreateArtistPage1);

const styles = StyleSheet.create({
  fields: { padding: WP5 },
  pictures: { flexDirection: 'row', alignItems: 'flex-end', gap: WP4, marginBottom: WP4 },
  artist: { width: WP30 },
  banner: { flex: 1 },
});
