import type { PictureSource } from '@/core/platform/picture';

interface ProfileType {
  /** The service's name for this type of profile. */
  key: string;
  header: string;
  subHeader: string;
  picture: PictureSource;
  headerLabel: string;
  nameLabel: string;
  namePlaceholder: string;
}

const person = {
  headerLabel: 'PROFILE PERSONAL',
  nameLabel: 'Nama',
  namePlaceholder: 'Tuliskan nama panggung/pribadi kamu',
};

export const PROFILE_TYPE_OPTIONS: readonly ProfileType[] = [
  {
    ...person,
    key: 'personal',
    header: 'Personal',
    subHeader: 'Buat profile untuk saya sendiri',
    picture: require('@/assets/images/profile_type_personal.png'),
  },
  {
    key: 'group',
    header: 'Grup/Band/Organisasi',
    subHeader: 'Buat profile untuk grup, band, dll',
    picture: require('@/assets/images/profile_type_group.png'),
    headerLabel: 'PROFILE GROUP/BAND/ORGANIZATION',
    nameLabel: 'Nama Group/Band',
    namePlaceholder: 'Tuliskan nama group/band kamu',
  },
  {
    ...person,
    key: 'music_enthusiast',
    header: 'Music Enthusiast',
    subHeader: 'Buat sebagai penikmat musik',
    picture: require('@/assets/images/music_enthusiast.png'),
  },
];
