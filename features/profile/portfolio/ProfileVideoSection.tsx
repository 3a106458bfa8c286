import { PureComponent } from 'react';

import type { Journey } from '@/core/api/records/journey';
import { firstName } from '@/core/util/firstName';
import type { Id } from '@/core/util/read';
import { List } from '@/ui/kit/lists/List';
import { VideoItem } from '@/ui/widgets/portfolio/VideoItem';

import { ProfileSection } from '../ProfileSection';
import { SectionButton } from '../SectionButton';

import type { SectionProps } from './ProfileSongSection';

const keyExtractor = ({ id_journey: id }: Journey): Id => id;

export class ProfileVideoSection extends PureComponent<SectionProps> {
  _add = () => this.props.navigateTo('ProfileAddVideoScreen');

  _renderVideo = (video: Journey, index: number) => (
    <VideoItem video={video} firstVideo={index === 0} isMine={this.props.isMine} navigateTo={this.props.navigateTo} />
  );

  render() {
    const { isMine, items, name } = this.props;
    return (
      <ProfileSection
        title="Semua Video"
        items={items}
        addText="Tambahkan Video +"
        onAdd={isMine ? this._add : undefined}
        icon="video"
        emptyTitle={isMine ? 'Bagikan Videoclip' : 'Belum ada videoclip'}
        emptyText={isMine ? 'Promosikan videoclip lagumu disini' : `${firstName(name)} belum mengupload video`}
        emptyActions={isMine && <SectionButton text="Upload Video" onPress={this._add} />}
      >
        <List horizontal rows={items} keyExtractor={keyExtractor} renderRow={this._renderVideo} />
      </ProfileSection>
    );
  }
}
