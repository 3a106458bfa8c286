import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GREY, GUN_METAL } from '@/core/util/colors';
import { WP10, WP3, WP4, WP40 } from '@/core/util/sizes';
import { Image } from '@/ui/kit/pictures/Image';
import { Tabs } from '@/ui/kit/tabs/Tabs';
import { Text } from '@/ui/kit/texts/Text';

import type { AdBodyProps } from './adBody';
import { AdDetail, AdSection, AdTextSection, placePress } from './AdSection';

const TABS = [{ title: 'Deskripsi' }, { title: 'Galeri' }];

/** The content of a venue for rent: its description and photos. */
export function VenueAdDetail({ ads, onLinkPress, navigateTo }: AdBodyProps) {
  const [index, setIndex] = useState(0);
  const { location, address, owner, capacity, photos = [] } = ads.additional_data;
  const people = capacity ? `${capacity} orang` : undefined;

  const renderDescription = () => (
    <>
      <AdTextSection html={ads.description} onLinkPress={onLinkPress} />
      <AdSection title="Venue Info">
        <AdDetail label="Lokasi" onPress={placePress(location)}>
          {location?.name}
        </AdDetail>
        <AdDetail label="Alamat" onPress={placePress(address)}>
          {address?.name}
        </AdDetail>
        <AdDetail label="Kapasitas">{people}</AdDetail>
        <AdDetail label="Owner" onPress={placePress(owner)}>
          {owner?.name}
        </AdDetail>
      </AdSection>
    </>
  );

  const renderGallery = () => (
    <View style={styles.photos}>
      {photos.map(({ link }, place) => (
        <Image
          key={place}
          source={{ uri: link }}
          size={WP40}
          accessibilityLabel={`Foto ${place + 1}`}
          onPress={() => navigateTo('ImagePreviewScreen', { images: [{ url: link }], closesBySwipe: true })}
          imageStyle={styles.photo}
        />
      ))}
      {photos.length === 0 && (
        <Text centered size="mini" color={GREY} style={styles.none}>
          No Image
        </Text>
      )}
    </View>
  );

  return (
    <>
      <AdSection>
        <Text role="heading" size="large" weight={500} color={GUN_METAL}>
          {ads.title}
        </Text>
        <AdDetail icon="map-marker" onPress={placePress(location)}>
          {location?.name}
        </AdDetail>
        <AdDetail icon="account-group">{people}</AdDetail>
      </AdSection>
      <Tabs
        fitsPage
        variant="strip"
        tabs={TABS}
        index={index}
        onIndexChange={setIndex}
        renderPage={(page) => (page === 0 ? renderDescription() : renderGallery())}
      />
    </>
  );
}

const styles = StyleSheet.create({
  photos: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: WP3, paddingVertical: WP4 },
  photo: { borderRadius: 6 },
  none: { paddingVertical: WP10 },
});
