import type { AdRecord } from '@/core/api/records/adRecord';
import { getYoutubeId } from '@/core/util/getYoutubeId';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

/** Opens a learning video. YouTube videos have their own screen. */
export function openVideo({ id_ads, additional_data: data }: AdRecord, navigateTo: NavigateTo): void {
  const youtubeId = getYoutubeId(data.url_video);
  if (youtubeId) navigateTo('YoutubePreviewScreen', { youtubeId });
  else navigateTo('PremiumVideoTeaser', { id_ads });
}
