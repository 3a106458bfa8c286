import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';

import { postRegisterV3SelectGenre } from '@/core/api/endpoints/auth';
import type { RootState } from '@/core/store/rootReducer';
import { stringBase64ToContent } from '@/core/util/base64';
import { IconTitleButton } from '@/ui/kit/buttons/IconTitleButton';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { PickerChip } from '@/ui/widgets/pickers/PickerChip';
import { GENRE_SOURCE } from '@/ui/widgets/pickers/pickSources';
import { SelectModalV3 } from '@/ui/widgets/pickers/SelectModalV3';

import { RegisterFieldLabel } from './RegisterFieldLabel';
import { RegisterSelectField } from './RegisterSelectField';
import { RegisterStepButtons } from './RegisterStepButtons';
import { RegisterStepLayout } from './RegisterStepLayout';
import { registrationData, setData, setStep } from './registration';
import { sendStep } from './sendStep';
import { STEP } from './steps';

interface Props {
  performHttp: boolean;
  isGroup: boolean;
  job_group_name: readonly string[] | null;
  other_job_group_name: string | undefined;
  interest_name: readonly string[];
}

const MAX_GENRES = 3;

class Interest extends PureComponent<Props> {
  /** If the interest is already chosen, removes it. If not, adds it, unless `MAX_GENRES` interests are already chosen. */
  onSelected = (interest: string) => {
    const { interest_name } = this.props;
    if (interest_name.includes(interest)) setData({ interest_name: interest_name.filter((name) => name !== interest) });
    else if (interest_name.length < MAX_GENRES) setData({ interest_name: [...interest_name, interest] });
  };

  _removeAt = (index = -1) => {
    const removed = this.props.interest_name[index];
    if (removed !== undefined) this.onSelected(removed);
  };

  onSubmit = async () => {
    const { id_user, interest_name, profile_picture } = registrationData();
    const accepted = await sendStep(postRegisterV3SelectGenre, {
      id_user: id_user ?? undefined,
      interest_name,
      profile_picture: profile_picture && stringBase64ToContent(profile_picture),
    });
    if (accepted) setStep(STEP.welcome);
  };

  _renderCategories() {
    const { job_group_name, other_job_group_name, performHttp } = this.props;
    const categories = [...(job_group_name ?? []), other_job_group_name].filter(Boolean);
    return (
      <Touchable
        opacity={0.8}
        disabled={performHttp}
        style={performHttp && styles.waiting}
        onPress={() => setStep(STEP.category)}
      >
        <RegisterSelectField label="Kategori" value={categories.join(', ')} placeholder="Pilih Kategori" />
      </Touchable>
    );
  }

  render() {
    const { isGroup, interest_name, performHttp } = this.props;
    return (
      <RegisterStepLayout showAvatar>
        <RegisterFieldLabel isHeading title={isGroup ? 'BASIC INFORMATIONS' : 'INTEREST'} />
        {isGroup ? this._renderCategories() : null}
        <RegisterFieldLabel title="Interest:" subtitle="contoh: Startup, Marketing, Music, Rock" />
        <View style={styles.chips}>
          {interest_name.map((name) => (
            <PickerChip key={name} isRemovable title={name} onPress={() => this.onSelected(name)} />
          ))}
        </View>
        <SelectModalV3
          showSelection
          refreshOnSelect
          createNew={false}
          header="Interest"
          placeholder="Cari Interest"
          {...GENRE_SOURCE}
          selected={interest_name}
          selection={interest_name}
          selectionWording="Interest Terpilih"
          disabled={performHttp || interest_name.length >= MAX_GENRES}
          onChange={this.onSelected}
          onRemoveSelection={this._removeAt}
          triggerComponent={<IconTitleButton iconName="plus" title="Tambahkan Interest" />}
        />
        <RegisterStepButtons
          canSkip
          text="Pilih Interest"
          isComplete={interest_name.length > 0}
          onPress={() => void this.onSubmit()}
        />
      </RegisterStepLayout>
    );
  }
}

const styles = StyleSheet.create({
  waiting: { opacity: 0.6 },
  chips: { flexDirection: 'row', flexWrap: 'wrap' },
});

export const RegisterV3Interest = connect(({ register: { behaviour, data } }: RootState) => ({
  performHttp: behaviour.performHttp,
  isGroup: data.profile_type === 'group',
  job_group_name: data.job_group_name,
  other_job_group_name: data.other_job_group_name,
  interest_name: data.interest_name,
}))(Interest);
