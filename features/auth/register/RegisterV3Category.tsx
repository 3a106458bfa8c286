import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScrollView } from 'react-native';
import { connect } from 'react-redux';

import { postRegisterV3SelectJobGroup } from '@/core/api/endpoints/auth';
import { getJobGroup } from '@/core/api/endpoints/pickLists';
import type { JobGroup } from '@/core/api/records/suggestions';
import { sendRequest } from '@/core/api/sendRequest';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import type { RootState } from '@/core/store/rootReducer';
import { PALE_BLUE, PALE_WHITE } from '@/core/util/colors';
import { WP2, WP25, WP4, WP40, WP8 } from '@/core/util/sizes';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { Skeleton } from '@/ui/kit/states/Skeleton';

import { AuthField } from '../AuthField';

import { chooseCategory } from './chooseCategory';
import { RegisterCategoryTile } from './RegisterCategoryTile';
import { RegisterStepButtons } from './RegisterStepButtons';
import { RegisterStepLayout } from './RegisterStepLayout';
import { registrationData, setData, setStep } from './registration';
import { sendStep } from './sendStep';
import { hasProfession, STEP } from './steps';
import { StepTitle } from './StepTitle';

interface Props {
  isFocused: boolean;
  performHttp: boolean;
  profile_type: string | null;
  job_group_name: readonly string[] | null;
  /** The text of the category "Lainnya" (other), or `undefined` if this category isn't chosen. */
  other_job_group_name: string | undefined;
}

interface State {
  options: LoadedRecord<readonly JobGroup[]>;
}

const PERSON = {
  title: 'Pilih kategori yang sesuai denganmu',
  subtitle: 'Pilih 2 kategori untuk memulai',
  /** The id of the category "Lainnya" (other), for which the member types a text. */
  idOther: '15',
  minCategories: 2,
};
const GROUP = {
  title: 'Kategori Group/Band/Organisasi',
  subtitle: 'Pilih salah satu kategori untuk memulai',
  idOther: '16',
  minCategories: 1,
};
const OTHER = 'Tuliskan kategori lainnya';

class Category extends PureComponent<Props, State> {
  _options = createRecordLoader<readonly JobGroup[]>({
    onChange: (options) => this.setState({ options }),
    load: () => sendRequest(getJobGroup, { profile_type: this.props.profile_type === 'group' ? 'group' : 'personal' }),
  });

  state: State = { options: this._options.loaded };

  _scrollView: ScrollView | null = null;

  componentDidMount() {
    if (this.props.isFocused) void this._options.reset();
  }

  componentDidUpdate(previous: Props) {
    if (this.props.isFocused && !previous.isFocused) void this._options.reset();
    // The text field for the category "Lainnya" appears below the tiles, so scroll down to it.
    if (this._hasOther() && previous.other_job_group_name === undefined) {
      requestAnimationFrame(() => this._scrollView?.scrollToEnd());
    }
  }

  _hasOther = () => this.props.other_job_group_name !== undefined;

  _setting = () => (this.props.profile_type === 'group' ? GROUP : PERSON);

  onSelectCategory = ({ id_job_group, job_group_name }: JobGroup) => {
    const { job_group_name: chosen, other_job_group_name: text = '' } = this.props;
    const isOther = id_job_group === this._setting().idOther;
    const before = { names: chosen ?? [], hasOther: this._hasOther() };
    const { names, hasOther } = chooseCategory(before, isOther ? null : job_group_name);
    setData({ job_group_name: names, other_job_group_name: hasOther ? text : undefined });
  };

  _changeOther = (other_job_group_name: string) => setData({ other_job_group_name });

  constructJob(): readonly string[] {
    const other = this.props.other_job_group_name?.trim();
    return [...(this.props.job_group_name ?? []), ...(other ? [other] : [])];
  }

  onSubmit = async () => {
    const { id_user, profile_type } = registrationData();
    const accepted = await sendStep(postRegisterV3SelectJobGroup, {
      id_user: id_user ?? undefined,
      profile_type: profile_type ?? undefined,
      job_group_name: this.constructJob(),
    });
    if (accepted) setStep(hasProfession(profile_type) ? STEP.profession : STEP.interest);
  };

  _renderTiles = (options: readonly JobGroup[]) => {
    const chosen = this.props.job_group_name ?? [];
    return (
      <View style={styles.tiles}>
        {options.map((option) => (
          <RegisterCategoryTile
            key={option.id_job_group}
            name={option.job_group_name}
            icon={option.icon}
            isSelected={
              option.id_job_group === this._setting().idOther ? this._hasOther() : chosen.includes(option.job_group_name)
            }
            onPress={() => this.onSelectCategory(option)}
          />
        ))}
      </View>
    );
  };

  render() {
    const { performHttp, other_job_group_name = '' } = this.props;
    const { options } = this.state;
    const { title, subtitle, minCategories } = this._setting();
    return (
      <>
        <RegisterStepLayout
          onScrollViewRef={(scrollView) => {
            this._scrollView = scrollView;
          }}
        >
          <StepTitle title={title} subtitle={subtitle} />
          <LoadedView
            {...options}
            onRetry={this._options.load}
            placeholder={<Skeleton layout={SKELETON_TILES} containerStyle={styles.tiles} />}
          >
            {this._renderTiles}
          </LoadedView>
          {this._hasOther() && options.record ? (
            <AuthField
              autoFocus
              label={OTHER}
              value={other_job_group_name}
              onChangeText={this._changeOther}
              placeholder={OTHER}
              autoCapitalize="words"
              editable={!performHttp}
            />
          ) : null}
        </RegisterStepLayout>
        <View style={styles.footer}>
          <RegisterStepButtons
            canSkip
            text="Pilih Kategori"
            isComplete={this.constructJob().length >= minCategories}
            onPress={() => void this.onSubmit()}
          />
        </View>
      </>
    );
  }
}

const SKELETON_TILES = Array.from(
  { length: 6 },
  () => ({ width: WP40, height: WP25, marginBottom: WP4, borderRadius: 10 }) as const,
);

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  footer: {
    paddingHorizontal: WP8,
    paddingBottom: WP2,
    borderTopWidth: 1,
    borderTopColor: PALE_BLUE,
    backgroundColor: PALE_WHITE,
  },
});

export const RegisterV3Category = connect(({ register: { behaviour, data } }: RootState) => ({
  isFocused: behaviour.step === STEP.category,
  performHttp: behaviour.performHttp,
  profile_type: data.profile_type,
  job_group_name: data.job_group_name,
  other_job_group_name: data.other_job_group_name,
}))(Category);
