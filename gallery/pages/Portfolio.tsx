import { Component, createRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { toast } from '@/core/platform/toast';
import { TOMATO, WHITE } from '@/core/util/colors';
import { HP2, WP4, WP50, WP90 } from '@/core/util/sizes';
import { _enhancedNavigation, Button, Container, ProfileCardWork, Text } from '@/ui';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';
import { ImageEmptyState } from '@/ui/unused/ImageEmptyState';

import type { KitPage } from '../kitPage';
import { Samples } from '../Samples';

interface Song {
  link: string;
  name: string;
  description: string;
}

const SONGS: readonly Song[] = ['Lampu Kota', 'Hujan di Stasiun', 'Kopi Terakhir', 'Angin Laut', 'Nyala'].map((name, index) => ({
  link: `lagu-${index}`,
  name,
  description: `${name} ditulis dalam satu malam.`,
}));

class Cards extends Component<EnhancedScreenProps> {
  _edited = createRef<ProfileCardWork<Song>>();

  _renderSong = ({ data, activeId, renderAction }: Parameters<ProfileCardWork<Song>['props']['renderContent']>[0]) => (
    <View style={styles.song}>
      <View style={styles.row}>
        <Text size="mini" style={styles.name}>
          {data.name}
        </Text>
        {renderAction()}
      </View>
      {activeId === data.link && <Text size="xmini">{data.description}</Text>}
    </View>
  );

  render() {
    const { navigateTo } = this.props;
    const shared = { header: 'Songs', category: 'Song', idPerItem: 'link', renderContent: this._renderSong } as const;
    return (
      <View>
        <Samples title="ProfileCardWork">
          <ProfileCardWork<Song> {...shared} dataSource={SONGS.slice(0, 3)} limit limitNum={3} />
        </Samples>
        <Samples title="ProfileCardWork, limited to 3 works, opens the full list">
          <ProfileCardWork<Song>
            {...shared}
            noDescription
            dataSource={SONGS}
            limit
            limitNum={3}
            user="812"
            navigateTo={navigateTo}
          />
        </Samples>
        <Samples title="ProfileCardWork, editable">
          <Button text="_doAction" onPress={() => this._edited.current?._doAction()} />
          <ProfileCardWork<Song>
            {...shared}
            ref={this._edited}
            dataSource={SONGS.slice(0, 2)}
            actionEdit={(work) => toast('name' in work ? work.name : 'actionEdit')}
            actionDelete={(id) => toast(`actionDelete ${id}`)}
          />
        </Samples>
        <Samples title="ProfileCardWork, empty">
          <ProfileCardWork<Song> {...shared} dataSource={[]} />
        </Samples>
      </View>
    );
  }
}

const WorkCards = _enhancedNavigation(Cards);

const Panels = () => (
  <View>
    <ImageEmptyState
      image={require('@/assets/images/noPosts.png')}
      aspectRatio={320 / 267}
      message="It’s so quite here,"
      title="Let’s make some noise with a new post.."
      textContainerStyle={styles.panelTexts}
      textStyle={styles.panelText}
      actions={
        <View style={styles.panelAction}>
          <Button centered marginless width={WP90} radius={WP4} backgroundColor={TOMATO} textColor={WHITE} text="Create Post" />
        </View>
      }
    />
    <ImageEmptyState error message="" />
  </View>
);

export const portfolioPages: readonly KitPage[] = [
  { title: 'ProfileCardWork', render: ({ navigation }) => <WorkCards navigation={navigation} /> },
  {
    title: 'ImageEmptyState',
    bare: true,
    render: ({ navigation }) => (
      <Container title="ImageEmptyState" onBack={navigation.goBack}>
        <Panels />
      </Container>
    ),
  },
];

const styles = StyleSheet.create({
  song: { paddingHorizontal: WP4, paddingVertical: WP4 / 2 },
  row: { flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1 },
  panelTexts: { width: WP50, alignSelf: 'flex-end', paddingRight: WP4 },
  panelText: { textAlign: 'right' },
  panelAction: { position: 'absolute', bottom: HP2 },
});
