import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';

import { mapChooserParams, SongChooser } from './SongChooser';
import type { ChooserParams } from './SongChooser';

/** Guests can open this screen. Both forms that it leads to ask them to sign in. */
export default memberScreen<MemberScreenProps & ChooserParams, ChooserParams>(SongChooser, mapChooserParams);
