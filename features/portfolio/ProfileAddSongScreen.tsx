import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';

import { mapChooserParams, SongChooser } from './SongChooser';
import type { ChooserParams } from './SongChooser';

/** Its two forms ask a guest to sign in. */
export default memberScreen<MemberScreenProps & ChooserParams, ChooserParams>(SongChooser, mapChooserParams);
