import { FEEDBACK_ROW, featureMenu } from '@/ui/kit/featureMenu';

export const ArtistSpotlightMenus = featureMenu([FEEDBACK_ROW]);
