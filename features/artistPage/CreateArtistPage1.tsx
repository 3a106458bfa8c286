import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getCity } from '@/core/api/endpoints/pickLists';
import { readMemberLocation } from '@/core/api/records/userRecord';
import type { ArtistPageDraft } from '@/core/services/routes/listingRoutes';
import { isPremiumUser } from '@/core/util/checks';
import { WHITE } from '@/core/util/colors';
import { WP5 } from '@/core/util/sizes';
import { Container } from '@/ui/kit/Container';
import { Form } from '@/ui/kit/Form';
import type { FormRenderProps } from '@/ui/kit/Form';
import { InputTextLight } from '@/ui/kit/InputTextLight';
import { LeaveQuestion } from '@/ui/kit/LeaveQuestion';
import { leftAsGuest, memberScreen } from '@/ui/kit/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/memberScreen';
import { InputModal } from '@/ui/widgets/pickers/InputModal';
import { StepButton } from '@/ui/widgets/StepButton';
import { ArtistPageSteps } from '@/ui/widgets/wizardSteps';

import { ArtistGenreInput } from './ArtistGenreInput';
import { ArtistMembersInput } from './ArtistMembersInput';
import { isBegun, isComplete } from './artistPageRequest';
import { ArtistSocialMediaInput } from './ArtistSocialMediaInput';
import { PictureFields } from './PictureFields';

/** Step 1 of an artist page: who it is about. */
class CreateArtistPage1 extends Component<MemberScreenProps> {
  componentDidMount() {
    leftAsGuest(this.props);
  }

  _renderFields({ formData, onChange }: FormRenderProps<ArtistPageDraft>) {
    const { title, genre, members, location, phone, description, social_media: socialMedia } = formData;
    const city = location?.city_name ?? '';
    return (
      <View style={styles.fields}>
        <PictureFields
          artist_picture={formData.artist_picture}
          banner_picture={formData.banner_picture}
          onArtist={onChange('artist_picture')}
          onBanner={onChange('banner_picture')}
        />
        <InputTextLight
          bordered
          required
          size="mini"
          label="Artist Name"
          placeholder="Your band, group, or solo name"
          value={title}
          onChangeText={onChange('title')}
        />
        <ArtistGenreInput required genre={genre} onChange={onChange('genre')} />
        <ArtistMembersInput required members={members} onChange={onChange('members')} />
        <InputModal
          triggerComponent={
            <InputTextLight
              bordered
              required
              editable={false}
              size="mini"
              label="City"
              placeholder="Select city..."
              value={city}
              onChangeText={onChange('location')}
            />
          }
          header="Select City"
          placeholder="Select city here..."
          suggestion={getCity}
          suggestionKey="city_name"
          suggestionPathResult="city_name"
          suggestionPathValue="id_city"
          createNew={false}
          asObject
          selected={city}
          onChange={(pick) => onChange('location')(readMemberLocation(pick))}
        />
        <InputTextLight
          bordered
          required
          size="mini"
          keyboardType="phone-pad"
          label="Phone Number"
          placeholder="08-xxx-xxx-xxx"
          value={phone}
          onChangeText={onChange('phone')}
        />
        <InputTextLight
          bordered
          required
          multiline
          size="mini"
          label="About You"
          placeholder="Tell us more about you"
          value={description}
          onChangeText={onChange('description')}
        />
        <ArtistSocialMediaInput required socialMedia={socialMedia} onChange={onChange('social_media')} />
      </View>
    );
  }

  _renderPage = (entries: FormRenderProps<ArtistPageDraft>) => {
    const { userData, navigateTo, navigateBack } = this.props;
    const { formData: artistData } = entries;
    return (
      <LeaveQuestion when={isBegun(artistData)} template={{ look: 'sheet' }} onLeave={navigateBack}>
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
                isEnabled={isComplete(artistData)}
                onPress={() => navigateTo('CreateArtistPage2', { artistData })}
              />
            )}
          >
            <ArtistPageSteps index={1} isPremium={isPremiumUser(userData.account_type)} />
            {this._renderFields(entries)}
          </Container>
        )}
      </LeaveQuestion>
    );
  };

  render() {
    return <Form<ArtistPageDraft>>{this._renderPage}</Form>;
  }
}

export default memberScreen(CreateArtistPage1);

const styles = StyleSheet.create({ fields: { padding: WP5 } });
