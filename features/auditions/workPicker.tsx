import { Component } from 'react';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { getProfileArts, getProfileSongVideo } from '@/core/api/endpoints/portfolio';
import { replaceRefusal } from '@/core/api/envelope';
import type { Journey } from '@/core/api/records/journey';
import { sendRequest } from '@/core/api/sendRequest';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { appStore } from '@/core/store/store';
import { DEFAULT_PAGING } from '@/core/util/appConstants';
import { GUN_METAL, PALE_BLUE, PALE_LIGHT_BLUE_TWO, RED_GOOGLE, WHITE } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { WP10, WP4, WP40 } from '@/core/util/sizes';
import { BottomBar } from '@/ui/kit/buttons/BottomBar';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { List } from '@/ui/kit/lists/List';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { EmptyV3 } from '@/ui/kit/states/EmptyV3';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { Text } from '@/ui/kit/texts/Text';

import { PortfolioWork, workId } from './PortfolioWork';

type WorkQuery = Parameters<typeof getProfileSongVideo>[0];

const KINDS = {
  song: {
    load: (page: WorkQuery) => sendRequest(getProfileSongVideo, page),
    /** The Indonesian word for these works, as it is written inside a sentence. */
    name: 'lagu',
    all: 'Semua Lagu',
    importing: 'Import Lagu',
    icon: 'music-note',
    upload: 'SongFileForm',
    isSingleChoice: false,
  },
  visual: {
    load: (page: WorkQuery) => sendRequest(getProfileArts, page),
    name: 'artwork',
    all: 'Semua Artwork',
    importing: 'Import Artwork',
    icon: 'image',
    upload: 'ProfileAddArtScreen',
    // The registration for an audition can only contain one picture.
    isSingleChoice: true,
  },
} as const;

const mapParams = (getParam: GetParam<'SelectWorks'>) => ({ onChange: getParam('onChange', undefined) });

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params & { kind: keyof typeof KINDS };

interface State {
  works: LoadedRecord<readonly Journey[]>;
  selected: readonly Id[];
}

/** Lets the member choose works from their own portfolio for an audition. */
class WorkPicker extends Component<Props, State> {
  _kind = KINDS[this.props.kind];

  _works = createRecordLoader<readonly Journey[]>({
    onChange: (works) => this.setState({ works }),
    // If the service refuses the request for the list, treat the list as empty, so that the member can upload a work.
    load: async () => replaceRefusal(await this._kind.load({ ...DEFAULT_PAGING, id_user: this.props.userData.id_user }), []),
  });

  state: State = {
    works: this._works.loaded,
    selected: (appStore.getState().job.jobRegistrationForm.works ?? []).map(workId),
  };

  componentDidMount() {
    void this._works.load();
  }

  _toggle(id: Id) {
    const { selected } = this.state;
    const others = this._kind.isSingleChoice ? [] : selected;
    this.setState({ selected: selected.includes(id) ? selected.filter((one) => one !== id) : [...others, id] });
  }

  _chooseAll = () => this.setState(({ works }) => ({ selected: (works.record ?? []).map(workId) }));

  _import = () => {
    const { onChange, navigateBack } = this.props;
    const { works, selected } = this.state;
    onChange?.((works.record ?? []).filter((work) => selected.includes(workId(work))));
    navigateBack();
  };

  _upload = () => this.props.navigateTo(this._kind.upload, {}, 'replace');

  _renderWork = (work: Journey) => {
    const id = workId(work);
    return (
      <View style={styles.work}>
        <PortfolioWork work={work} isSelected={this.state.selected.includes(id)} onPress={() => this._toggle(id)} />
      </View>
    );
  };

  _renderEmpty() {
    const { name, icon } = this._kind;
    return (
      <EmptyV3
        full
        title={`Belum ada ${name} di profilemu`}
        message={`Silahkan upload file ${name}`}
        icon={
          <Icon
            type="MaterialIcons"
            name={icon}
            size={WP10}
            color={WHITE}
            background="pale-light-circle"
            backgroundColor={PALE_LIGHT_BLUE_TWO}
          />
        }
        actions={<MainButton text={`Upload ${name}`} onPress={this._upload} style={styles.upload} />}
      />
    );
  }

  _renderWorks = (works: readonly Journey[]) => {
    if (!works.length) return this._renderEmpty();
    const { all, importing, isSingleChoice } = this._kind;
    const { selected } = this.state;
    return (
      <>
        <List
          disablePullToRefresh
          style={styles.list}
          rows={works}
          keyExtractor={workId}
          renderRow={this._renderWork}
          extraData={selected}
          header={
            <View style={styles.heading}>
              <Text role="heading" size="mini" weight={500} color={GUN_METAL}>
                {all}
              </Text>
              {!isSingleChoice && (
                <Touchable onPress={this._chooseAll}>
                  <Text size="mini" weight={400} color={RED_GOOGLE}>
                    Pilih Semua
                  </Text>
                </Touchable>
              )}
            </View>
          }
        />
        <BottomBar>
          <MainButton text={importing} disabled={!selected.length} onPress={this._import} />
        </BottomBar>
      </>
    );
  };

  render() {
    return (
      <Container title={`Import ${this._kind.name}`} onBack={this.props.navigateBack}>
        <LoadedView {...this.state.works} onRetry={this._works.load}>
          {this._renderWorks}
        </LoadedView>
      </Container>
    );
  }
}

const Picker = memberOnlyScreen<Props, Params>(WorkPicker, mapParams);

/** Returns a screen on which the member chooses songs (`kind` is "song") or pictures (`kind` is "visual"). */
export const workPicker = (kind: Props['kind']) =>
  function PickerOfKind(props: Omit<ComponentProps<typeof Picker>, 'kind'>) {
    return <Picker {...props} kind={kind} />;
  };

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: WHITE },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 48, paddingHorizontal: WP4 },
  work: { marginHorizontal: WP4, borderBottomWidth: 1, borderBottomColor: PALE_BLUE },
  upload: { minWidth: WP40 },
});
