import { EmptyV3 } from '@/ui/kit/states/EmptyV3';

export const NO_ALBUMS = <EmptyV3 message={'It’s empty here,\n coming soon audio content.'} />;
