import { Component } from 'react';

import { getVisitedProfile } from '@/core/api/endpoints/profile';
import { isAccepted } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { readId } from '@/core/util/read';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { PeoplePage } from '@/ui/widgets/people/PeoplePage';

const mapParams = (getParam: GetParam<'ProfileVisitScreen'>) => ({ id_notif: readId(getParam('id_notif', '')) });

type Params = ReturnType<typeof mapParams>;

/** Lists the members who have visited the viewer's profile. Opened by a notification. */
class ProfileVisitScreen extends Component<MemberOnlyScreenProps & Params> {
  _load = async () => {
    const { id_notif, userData } = this.props;
    const response = await sendRequest(getVisitedProfile, { id_user: userData.id_user, ...(id_notif && { id_notif }) });
    return isAccepted(response) ? response.result : undefined;
  };

  render() {
    return (
      <PeoplePage
        {...this.props}
        title="Mengunjungi Profilemu"
        load={this._load}
        emptyMessage="Belum ada yang mengunjungi profilmu"
      />
    );
  }
}

export default memberOnlyScreen<MemberOnlyScreenProps & Params, Params>(ProfileVisitScreen, mapParams);
