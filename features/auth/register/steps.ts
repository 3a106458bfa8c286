/** The numbers of the registration pages. */
export const STEP = {
  account: 1,
  verification: 2,
  profile: 3,
  category: 4,
  profession: 5,
  interest: 6,
  welcome: 7,
  /** Not a page. In this step, the app signs the new member in, and shows the splash screen. */
  finish: 8,
} as const;

/** Only members with a personal profile are asked for their profession. */
export const hasProfession = (profileType: string | null): boolean => profileType === 'personal';

export const stepBefore = (step: number, profileType: string | null): number =>
  step === STEP.interest && !hasProfession(profileType) ? STEP.category : step - 1;

const TITLES: Readonly<Record<number, string>> = {
  [STEP.account]: 'Create New Account',
  [STEP.verification]: 'Verifikasi',
  [STEP.profile]: 'Buat Profile',
  [STEP.category]: 'Kategori',
  [STEP.profession]: 'Buat Profile',
  [STEP.interest]: 'Genre',
  [STEP.welcome]: 'Selamat Bergabung',
};

export const titleOf = (step: number, profileType: string | null): string =>
  step === STEP.profile && !profileType ? 'Pilih Profile' : (TITLES[step] ?? '');
