import type { SharedListing } from '@/core/api/records/sharedListing';
import { toNormalDate } from '@/core/util/dates';
import { getGenre } from '@/core/util/lists';

import { ArtistLayout } from './ArtistLayout';
import { VideoLayout } from './mediaLayouts';
import { joinParts, shorten } from './sharedCardDefinition';
import type { SharedCardDefinition } from './sharedCardDefinition';

const image = (listing: SharedListing) => listing.image;
const locationOf = ({ additional_data: data }: SharedListing) => data.location?.name;
const startOf = ({ additional_data: data }: SharedListing) => toNormalDate(data.date?.start);

const CARDS: Readonly<Record<string, SharedCardDefinition<SharedListing> | undefined>> = {
  collaboration: {
    label: 'Join Collaboration',
    subtitle: (listing) => locationOf(listing) ?? '',
    open: ({ id }, navigateTo) => navigateTo('CollaborationPreview', { id }),
  },
  submission: {
    label: 'Join Audition',
    image,
    subtitle: (listing) => joinParts(startOf(listing), locationOf(listing)),
    open: ({ id }, navigateTo) => navigateTo('SubmissionPreview', { id_ads: id }),
  },
  band: {
    label: 'Artist Spotlight',
    layout: ArtistLayout,
    opacity: 0.8,
    image,
    subtitle: ({ additional_data: data }) => getGenre(data.genre),
    open: ({ id }, navigateTo) => navigateTo('AdsDetailScreenNoTab', { id_ads: id }),
  },
  event: {
    label: 'Join Event',
    image,
    subtitle: (listing) => joinParts(shorten(locationOf(listing)), listing.isExpired ? 'Expired' : startOf(listing)),
    open: ({ id }, navigateTo) => navigateTo('AdsDetailScreenNoTab', { id_ads: id }),
  },
  news_update: {
    label: 'Read Article',
    image,
    subtitle: ({ mins_read: minutes }) => minutes,
    open: ({ id }, navigateTo) => navigateTo('AdsDetailScreenNoTab', { id_ads: id }),
  },
  vc_album: {
    label: 'Play Podcast',
    image,
    subtitle: ({ speaker }) => speaker,
    open: ({ id }, navigateTo) => navigateTo('VelucastDetail', { id_ads: id }),
  },
  video: {
    layout: VideoLayout,
    opacity: 0.8,
    image,
    subtitle: () => 'Velumo',
    open: ({ id }, navigateTo) => navigateTo('PremiumVideoTeaser', { id_ads: id }),
  },
  vm_session: {
    label: 'Join Webinar',
    image,
    subtitle: ({ speaker }) => speaker,
    open: ({ id }, navigateTo) => navigateTo('SessionDetail', { id_ads: id }),
    opensExpired: true,
  },
  vm_speaker: {
    label: 'Visit Speaker',
    image,
    hasRoundPicture: true,
    subtitle: ({ additional_data: data }) => getGenre(data.profession),
    open: ({ id }, navigateTo) => navigateTo('SpeakerDetail', { id_ads: id }),
  },
};

const EPISODE: SharedCardDefinition<SharedListing> = {
  label: 'Play Podcast',
  image,
  subtitle: ({ episode }) => joinParts(shorten(episode.speaker_name), episode.length),
  open: ({ id, episode }, navigateTo) => navigateTo('VelucastDetail', { id_ads: id, id_episode: episode.id_episode }),
};

/** Returns the card for a listing. `isEpisode` means that a single episode of a podcast album was shared. */
export const listingCard = ({ category }: SharedListing, isEpisode: boolean): SharedCardDefinition<SharedListing> | undefined =>
  category === 'vc_album' && isEpisode ? EPISODE : CARDS[category];
