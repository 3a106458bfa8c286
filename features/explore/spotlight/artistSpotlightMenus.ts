/*
 * Builds the spotlight menu once, with only the feedback row.
 */
import { FEEDBACK_ROW, featureMenu } from '@/ui/kit/menus/featureMenu';

export const ArtistSpotlightMenus = featureMenu([FEEDBACK_ROW]);
