import { getLocales } from 'expo-localization';

/** The device's language and region, such as "id-ID". */
export const deviceLocale = (): string => getLocales()[0].languageTag;
