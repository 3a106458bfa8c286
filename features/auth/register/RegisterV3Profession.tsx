import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';

import { postRegisterV3CreateCompanyJob } from '@/core/api/endpoints/auth';
import type { RootState } from '@/core/store/rootReducer';
import { stringBase64ToContent } from '@/core/util/base64';
import { CheckboxRow } from '@/ui/kit/fields/CheckboxRow';
import { CAPITALIZED_JOB_SOURCE, COMPANY_SOURCE } from '@/ui/widgets/pickers/pickSources';
import { SelectModalV3 } from '@/ui/widgets/pickers/SelectModalV3';

import { RegisterFieldLabel } from './RegisterFieldLabel';
import { RegisterSelectField } from './RegisterSelectField';
import { RegisterStepButtons } from './RegisterStepButtons';
import { RegisterStepLayout } from './RegisterStepLayout';
import { registrationData, setData, setStep } from './registration';
import { sendStep } from './sendStep';
import { STEP } from './steps';

const QUICK_SEARCH = [
  'Gitaris',
  'Vocalist',
  'Bassist',
  'Varirav',
  'Keyboardist',
  'Music Producer',
  'Song Writter',
  'Videographer',
];

interface Props {
  performHttp: boolean;
  job_title: string;
  company_name: string;
}

/** The step of the registration that asks for the member's profession and the name of their company or band. */
class Profession extends PureComponent<Props, { isSolo: boolean }> {
  state = { isSolo: false };

  _onChangeProfession = (job_title = '') => setData({ job_title });

  _changeCompany = (company_name: string) => setData({ company_name });

  _toggleSolo = () => {
    this.setState(({ isSolo }) => ({ isSolo: !isSolo }));
    setData({ company_name: null });
  };

  onSubmit = async () => {
    const { job_title, company_name } = this.props;
    const { id_user, profile_picture } = registrationData();
    const accepted = await sendStep(postRegisterV3CreateCompanyJob, {
      id_user: id_user ?? undefined,
      job_title,
      company_name: this.state.isSolo ? null : company_name,
      profile_picture: profile_picture && stringBase64ToContent(profile_picture),
    });
    if (accepted) setStep(STEP.interest);
  };

  _renderProfession() {
    const { job_title, performHttp } = this.props;
    return (
      <SelectModalV3
        showSelection
        refreshOnSelect
        header="Profesi/Role"
        placeholder="Coba cari Profesi"
        {...CAPITALIZED_JOB_SOURCE}
        quickSearchTitle="Saran Pencarian Profesi"
        quickSearchList={QUICK_SEARCH}
        selection={job_title}
        disabled={performHttp}
        onChange={this._onChangeProfession}
        onRemoveSelection={() => this._onChangeProfession()}
        triggerComponent={
          <RegisterSelectField label="Profesi" value={job_title} placeholder="Tuliskan posisimu di group itu. Contoh: Vocalist" />
        }
      />
    );
  }

  _renderCompany() {
    const { company_name, performHttp } = this.props;
    return (
      <SelectModalV3
        refreshOnSelect
        header="Bisnis / Band / Group"
        placeholder="Coba cari Bisnis / Band / Group"
        {...COMPANY_SOURCE}
        selected={company_name}
        disabled={performHttp}
        onChange={this._changeCompany}
        triggerComponent={
          <RegisterSelectField
            label="Nama Bisnis / Band / Group"
            value={company_name}
            placeholder="Tuliskan Nama Bisnis, Band atau Groupmu. Contoh: Velumo"
          />
        }
      />
    );
  }

  render() {
    const { job_title, company_name, performHttp } = this.props;
    const { isSolo } = this.state;
    return (
      <RegisterStepLayout showAvatar>
        <RegisterFieldLabel isHeading title="PROFESSION INFORMATIONS" />
        <View style={performHttp && styles.waiting}>
          {this._renderProfession()}
          {isSolo ? null : this._renderCompany()}
        </View>
        <CheckboxRow title="Saya pemain Solo (Solo Performance)" checked={isSolo} onPress={this._toggleSolo} />
        <RegisterStepButtons
          canSkip
          text="Pilih Profesi"
          isComplete={job_title !== '' && (isSolo || company_name !== '')}
          onPress={() => void this.onSubmit()}
        />
      </RegisterStepLayout>
    );
  }
}

const styles = StyleSheet.create({ waiting: { opacity: 0.6 } });

export const RegisterV3Profession = connect(({ register: { behaviour, data } }: RootState) => ({
  performHttp: behaviour.performHttp,
  job_title: data.job_title ?? '',
  company_name: data.company_name ?? '',
}))(Profession);
