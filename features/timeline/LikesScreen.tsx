import { Component } from 'react';

import { getFeedLikes } from '@/core/api/endpoints/timeline';
import { isAccepted } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { readId } from '@/core/util/read';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { PeoplePage } from '@/ui/widgets/people/PeoplePage';

const mapParams = (getParam: GetParam<'LikesScreen'>) => ({ idTimeline: readId(getParam('idTimeline', '')) });

type Params = ReturnType<typeof mapParams>;

/** The number of likes that are loaded. Older likes aren't shown. */
const MAX_LIKES = 100;

/** Lists the members who like a post. */
class LikesScreen extends Component<MemberScreenProps & Params> {
  _load = async () => {
    const { idTimeline, userData } = this.props;
    const response = await sendRequest(getFeedLikes, {
      id_timeline: idTimeline,
      id_viewer: userData.id_user,
      limit: MAX_LIKES,
    });
    return isAccepted(response) ? response.result.user_like : undefined;
  };

  render() {
    return <PeoplePage {...this.props} title="Menyukai Post ini" load={this._load} emptyMessage="No likes available" />;
  }
}

export default memberScreen<MemberScreenProps & Params, Params>(LikesScreen, mapParams);
