import { StyleSheet, View } from 'react-native';

import type { Journey } from '@/core/api/records/journey';
import { BLACK, GUN_METAL, SHIP_GREY } from '@/core/util/colors';
import { WP1, WP100, WP3, WP4, WP5 } from '@/core/util/sizes';
import { Carousel } from '@/ui/kit/lists/Carousel';
import { Image } from '@/ui/kit/pictures/Image';
import { Container } from '@/ui/kit/screen/Container';
import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import type { EnhancedScreenProps, GetParam } from '@/ui/kit/screen/screenProps';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { Text } from '@/ui/kit/texts/Text';

import { experienceTexts } from './experienceTexts';
import { WORKSPAGE } from './workCategories';

const mapParams = (getParam: GetParam<'DetailExperienceScreen'>) => ({ data: getParam('data', undefined) });

type Props = EnhancedScreenProps & ReturnType<typeof mapParams>;

function Experience({ data }: { data: Journey }) {
  const { heading, place, dates } = experienceTexts(data);
  const { media = [] } = data.additional_data;
  return (
    <>
      <Carousel
        items={media}
        keyExtractor={(_photo, index) => String(index)}
        itemWidth={WP100}
        dots="red"
        dotsStyle={styles.dots}
        renderItem={(uri, index) => (
          <View style={styles.slide}>
            <Image source={{ uri }} size={WP100} aspectRatio={2} fit="contain" accessibilityLabel={`Foto ${index + 1}`} />
          </View>
        )}
      />
      <View style={styles.texts}>
        <Text role="heading" size="massive" weight={500} color={GUN_METAL}>
          {heading}
        </Text>
        <Text size="mini" color={SHIP_GREY}>{`at ${place}`}</Text>
        <Text size="mini" color={SHIP_GREY}>
          {dates.join(' - ')}
        </Text>
        <Text size="mini" weight={500} color={GUN_METAL} style={styles.label}>
          Description
        </Text>
        <Text size="mini" color={SHIP_GREY}>
          {data.description}
        </Text>
      </View>
    </>
  );
}

/**
 * Shows an experience. The previous screen passes the whole record. A link can't contain a record, so a member who opens this
 * screen by a link only sees that the page is no longer available.
 */
const DetailExperienceScreen = ({ data, navigateBack }: Props) => (
  <Container
    scrollable
    title={WORKSPAGE[data?.type === 'performance_journey' ? 'performance' : 'journey'].title}
    onBack={navigateBack}
  >
    <LoadedView record={data} failure={{ outcome: 'accepted' }} onRetry={navigateBack}>
      {(experience) => <Experience data={experience} />}
    </LoadedView>
  </Container>
);

export default _enhancedNavigation(DetailExperienceScreen, mapParams);

const styles = StyleSheet.create({
  slide: { backgroundColor: BLACK },
  // The dots overlap the lower edge of the photos.
  dots: { marginTop: -WP4 },
  texts: { gap: WP1, padding: WP5 },
  label: { marginTop: WP3 },
});
