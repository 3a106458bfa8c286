import { combineReducers } from 'redux';

import { appReducer } from './app';
import { artistSpotlightReducer } from './artistSpotlight';
import { jobReducer } from './auditionRegistration';
import { authReducer } from './auth';
import { bannerReducer } from './banner';
import { collabReducer } from './collab';
import { exploreReducer } from './explore';
import { followsReducer } from './follows';
import { helperReducer } from './helper';
import { luckyTovoReducer } from './luckyTovo';
import { MEMBER_CHANGED } from './memberSwitched';
import { messageReducer } from './message';
import { messagebarReducer } from './messagebar';
import { notificationReducer } from './notification';
import { paymentReducer } from './payment';
import { playerReducer } from './player';
import { postsReducer } from './posts';
import { publicationReducer } from './publication';
import { registerReducer } from './register';
import { reviewReducer } from './review';
import { searchReducer } from './search';
import { sessionReducer } from './session';
import { settingReducer } from './setting';
import { songReducer } from './song';
import { submissionReducer } from './submission';
import { submissionScreenReducer } from './submissionScreen';
import { timelineReducer } from './timeline';
import { voucherReducer } from './voucher';
import { worksReducer } from './works';

const slices = combineReducers({
  app: appReducer,
  timeline: timelineReducer,
  auth: authReducer,
  notification: notificationReducer,
  message: messageReducer,
  job: jobReducer,
  setting: settingReducer,
  player: playerReducer,
  voucher: voucherReducer,
  banner: bannerReducer,
  review: reviewReducer,
  payment: paymentReducer,
  register: registerReducer,
  helper: helperReducer,
  song: songReducer,
  screen: combineReducers({
    lv0: combineReducers({ explore: exploreReducer }),
    lv1: combineReducers({
      artistspotlight: artistSpotlightReducer,
      collab: collabReducer,
      submission: submissionScreenReducer,
      luckytovo: luckyTovoReducer,
    }),
  }),
  submission: submissionReducer,
  session: sessionReducer,
  search: searchReducer,
  messagebar: messagebarReducer,
  posts: postsReducer,
  follows: followsReducer,
  works: worksReducer,
  publication: publicationReducer,
});

export type RootState = ReturnType<typeof slices>;
export type AppAction = Parameters<typeof slices>[1];

/**
 * Returns the state for the next member. Keeps only the parts that are listed here, because they belong to the device or are
 * the same for all members. All other parts are reset. `screen` is kept, so if you add a part to `screen` that depends on the
 * member, reset this part here.
 */
function resetForNextMember(state: RootState, fresh: RootState): RootState {
  const { app, timeline, setting, player, song, screen, messagebar, helper } = state;
  const { artistspotlight, luckytovo } = fresh.screen.lv1;
  return {
    ...fresh,
    app,
    timeline,
    setting,
    player,
    song,
    messagebar,
    screen: { ...screen, lv1: { ...screen.lv1, artistspotlight, luckytovo } },
    helper: { ...fresh.helper, keyboard: helper.keyboard, currentScreen: helper.currentScreen },
  };
}

export function rootReducer(state: RootState | undefined, action: AppAction): RootState {
  if (!state || action.type !== MEMBER_CHANGED) return slices(state, action);
  return resetForNextMember(state, slices(undefined, action));
}
