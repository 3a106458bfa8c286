import { PureComponent } from 'react';
import { View } from 'react-native';

import type { Journey } from '@/core/api/records/journey';
import type { ProfileDetail } from '@/core/api/records/profileDetail';
import { firstName } from '@/core/util/firstName';
import type { Id } from '@/core/util/read';
import { IsolateErrors } from '@/ui/kit/states/IsolateErrors';
import { WorkDeletion } from '@/ui/widgets/portfolio/WorkDeletion';

import { ProfileSection } from '../ProfileSection';
import { SectionButton } from '../SectionButton';

import { ExperienceRow } from './ExperienceRow';
import type { SectionProps } from './ProfileSongSection';

interface Props extends SectionProps {
  /** The profile of the owner of the pictures. The gallery shows the owner's name. */
  profile: ProfileDetail;
}

interface State {
  /** The id of the experience that the member is about to delete. `undefined` while the deletion dialog is closed. */
  idJourney?: Id;
}

export class ProfileExperienceSection extends PureComponent<Props, State> {
  state: State = {};

  _add = () => this.props.navigateTo('CreateExperiencePerformance');

  _openPhoto = ({ additional_data: { media = [] } }: Journey, index: number) => {
    const { navigateTo, profile } = this.props;
    navigateTo('GalleryScreen', { images: media.map((url) => ({ url, title: '', owner: profile })), index });
  };

  _share = ({ id_journey: id }: Journey) =>
    this.props.navigateTo('ShareScreen', { id, type: 'profile', title: 'Bagikan Pengalaman' });

  _edit = (experience: Journey) => this.props.navigateTo('CreateExperiencePerformance', { experience });

  _confirmDelete = ({ id_journey: idJourney }: Journey) => this.setState({ idJourney });

  _forget = () => this.setState({ idJourney: undefined });

  render() {
    const { isMine, items, name } = this.props;
    return (
      <ProfileSection
        title="Experiences"
        items={items}
        addText="Tambahkan Experience +"
        onAdd={isMine ? this._add : undefined}
        icon="guitar-electric"
        emptyTitle={isMine ? 'Bagikan Pengalaman Bermusik' : 'Belum ada pengalaman'}
        emptyText={
          isMine
            ? 'Bagikan pengalamanmu agar orang lain dapat mengajakmu untuk berkolaborasi bersama'
            : `${firstName(name)} belum membagikan pengalaman`
        }
        emptyActions={isMine && <SectionButton text="Bagikan Pengalaman" onPress={this._add} />}
      >
        <View>
          <IsolateErrors>
            {items.map((experience, index) => (
              <ExperienceRow
                key={experience.id_journey}
                experience={experience}
                isFirst={index === 0}
                isMine={isMine}
                onPhoto={this._openPhoto}
                onShare={this._share}
                onEdit={this._edit}
                onDelete={this._confirmDelete}
              />
            ))}
          </IsolateErrors>
        </View>
        <WorkDeletion
          idJourney={this.state.idJourney}
          title="Hapus Experience"
          question="Apakah kamu yakin ingin menghapus experience yang telah kamu buat ini?"
          onClose={this._forget}
        />
      </ProfileSection>
    );
  }
}
