import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';

import { mapChooserParams, SongChooser } from './SongChooser';
import type { ChooserParams } from './SongChooser';

/** Guests can open this screen, too. They only have to sign in when they open one of its two forms. */
export default memberScreen<MemberScreenProps & ChooserParams, ChooserParams>(SongChooser, mapChooserParams);
