import { getAds } from '@/core/api/endpoints/listings';
import { getSettingDetail } from '@/core/api/endpoints/settings';
import { mapResult } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { AdRecord } from '@/core/api/records/adRecord';
import { readAlbumCategories } from '@/core/api/records/settingValues';
import type { AlbumCategory } from '@/core/api/records/settingValues';
import { sendRequest } from '@/core/api/sendRequest';
import type { Paging } from '@/core/util/appConstants';
import type { Id } from '@/core/util/read';

interface Query extends Partial<Paging> {
  /** The ids of the selected categories. If empty, albums of all categories are returned. */
  categoryIds?: readonly Id[];
}

/** Loads podcast albums, newest first. */
export const fetchAlbums = ({ categoryIds = [], ...page }: Query = {}): Promise<ApiResult<readonly AdRecord[]>> =>
  sendRequest(getAds, {
    status: 'active',
    category: 'vc_album',
    ...page,
    ...(categoryIds.length > 0 && { id_vc_album_category: categoryIds }),
  });

export const fetchAlbumCategories = async (): Promise<ApiResult<readonly AlbumCategory[]>> =>
  mapResult(await sendRequest(getSettingDetail, { setting_name: 'vc_album', key_name: 'category' }), ({ value }) =>
    readAlbumCategories(value),
  );
