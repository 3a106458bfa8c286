/*
 * Calls every GET endpoint of the app against the local service and checks that the answer is
 * readable and not empty. The HTTP client is replaced by a mock that passes the request straight
 * to the service, so no network is involved. A new GET endpoint in ApiEndpoints is tested
 * automatically, but may need an entry in MORE for its parameters, or in EMPTY if it has no seeded
 * data.
 */
import { ApiEndpoints } from '@/core/api/apiEndpoints';
import { clientHttp } from '@/core/api/clientHttp';
import type { ApiEnvelope } from '@/core/api/envelope';
import { readFields } from '@/core/util/read';
import type { Fields } from '@/core/util/read';

import { Service } from './service';

// Jest moves this call above the imports, so the endpoints already get the mocked client when they
// load.
jest.mock('@/core/api/clientHttp');

/**
 * All tests share this instance and its state. MORE also reads a group id from it, so the service
 * must be created before that table.
 */
const service = new Service({ port: 0 });
const get = jest.mocked(clientHttp.get);

/** Parameters that most requests need. Each endpoint uses only some of them. */
const COMMON = { id_user: '812', id_viewer: '813', start: 0, limit: 5 };

/** Additional parameters for the endpoints that need more than `COMMON`. */
const MORE: Partial<Record<keyof typeof ApiEndpoints, Fields>> = {
  getDetailReferralCode: { referral_code: 'velumo812' },
  getProfileDetailArt: { id_journey: '5003' },
  getJourneyV2: { type: 'song' },
  getFeedsByTopic: { id_topic: 2 },
  getFeedDetail: { id_timeline: '9001' },
  getFeedLikes: { id_timeline: '9002' },
  getFeedComments: { id_timeline: '9001' },
  getUserFeed: { timeline_from: '813' },
  getMentionSuggestions: { full_name: 'bu' },
  getProfileDataShare: { id: '813', related_to: 'id_user' },
  getExploreDataShare: { id: '2801', id_episode: '280101' },
  getNotification: { type: 'Project', category: 'All', sort_by: 'new' },
  getVisitedProfile: { id_notif: '40003' },
  getProfileFollowing: { followed_by: '812' },
  getProfileFollowStatus: { followed_by: '12' },
  getAds: { status: 'active', category: 'vm_session' },
  getAdsDetail: { id_ads: '2201' },
  getStartupVideo: { platform: '1000zidaroz' },
  getGroupDetail: { id_group: service.state.groups[0]?.id_group },
  getCollaborationDetailProject: { id_ads: '2201' },
  getAdvancedSearch: { type: 'people', action: 'suggestion' },
  getSettingDetail: { setting_name: 'premium_member', key_name: 'package' },
  getSearchSuggestion: { setting_name: 'collaboration', key_name: 'search_suggestion' },
  getMembershipDetail: { package_name: 'Pro' },
  getSubscriptionVoucher: { type: 'session_ads', voucher_code: 'connect50' },
  getSingleVoucherDetail: { type: 'premium_user', voucher_code: 'HEMAT15' },
  getVoucherDetail: { id_voucher_code: '611' },
  getLuckyTovoCategory: { category: 'daily' },
  getLuckyTovoMission: { id_mission_category: 31 },
  getRewardDetail: { id_reward: 21 },
  getLogActivity: { type: 'search_artist' },
};

/** The endpoints whose result is allowed to be empty. */
const EMPTY = ['getPaymentList', 'getJoinedProject', 'getLogActivity'];

/**
 * Keeps the name next to the endpoint, because the name is the title of the test and the key for
 * MORE and EMPTY.
 */
const reads = Object.entries(ApiEndpoints).flatMap(([name, endpoint]) =>
  endpoint.route.method === 'GET' ? [[name, endpoint] as const] : [],
);

test.each(reads)('%s returns seeded data that the app can read', async (name, endpoint) => {
  get.mockImplementation(async (path, options) => {
    // Some paths can contain a fixed query of their own. It is split off here because the service
    // expects path and query separately.
    const [url = '', fixed = ''] = path.split('?');
    // Parameters of the call win over fixed ones with the same name.
    const query = { ...Object.fromEntries(new URLSearchParams(fixed)), ...readFields(options?.params) };
    return {
      status: 200,
      data: JSON.parse(service.callApi({ method: 'GET', path: `/${url}`, query, body: {}, files: {} }, { headers: {} })) as never,
    };
  });
  // The endpoints have different parameter types, so a common type is needed to call them in one
  // loop.
  const call = endpoint as (parameters: Fields) => Promise<{ data: ApiEnvelope }>;
  // Values in MORE replace those in COMMON. An endpoint without an entry gets just COMMON, as
  // spreading undefined adds nothing.
  const { data } = await call({ ...COMMON, ...MORE[name as keyof typeof ApiEndpoints] });
  expect(data).toMatchObject({ code: 200 });
  // A result can be an object or an array. Adding the number of fields and the number of items
  // lets one check cover both, and a missing result fails as 0.
  if (!EMPTY.includes(name))
    expect(Object.keys(readFields(data.result)).length + (Array.isArray(data.result) ? data.result.length : 0)).toBeGreaterThan(
      0,
    );
});
