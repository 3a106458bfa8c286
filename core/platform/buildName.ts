import Constants from 'expo-constants';

import { readFields, readText } from '@/core/util/read';

const { description = '', version = '', extra } = Constants.expoConfig ?? {};

/** The name and version of the installed app, for example "Velumo Version 1.0.0 (1)". */
export const buildName = `${description} Version ${version} (${readText(readFields(extra).build)})`;
