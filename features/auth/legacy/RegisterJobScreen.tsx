import { Component } from 'react';

import { postRegisterMusicIndustry } from '@/core/api/endpoints/auth';
import type { Job } from '@/core/api/records/userRecord';
import { alertIncomplete } from '@/core/services/alerts/alertIncomplete';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { JobFields } from '@/ui/widgets/pickers/JobFields';

import { LegacyPage } from './LegacyPage';

const TITLE = { label: 'Job Title', header: 'Select Job Title', search: 'Search profession here…' };
const COMPANY = {
  label: 'Band/Company name (Optional)',
  header: 'Select Band/Company',
  search: 'Search band or company here…',
};

/** Step 1 of the oldest registration (version 1): the member's job. */
class RegisterJobScreen extends Component<MemberScreenProps, Job> {
  state: Job = { job_title: '', company_name: '' };

  _next = async () => {
    const {
      userData: { id_user },
      navigateTo,
    } = this.props;
    const { job_title, company_name } = this.state;
    if (!job_title) {
      alertIncomplete();
      return;
    }
    const form = { job_title, ...(company_name && { company_name }), id_user };
    if (await sendForm(this.props, postRegisterMusicIndustry, form)) navigateTo('RegisterLocationScreen');
  };

  render() {
    return (
      <LegacyPage
        title="What are you doing in music industry?"
        isLoading={this.props.isLoading}
        action={{ text: 'Next', onPress: this._next }}
      >
        <JobFields isDark title={TITLE} company={COMPANY} value={this.state} onChange={(job) => this.setState(job)} />
      </LegacyPage>
    );
  }
}

export default memberScreen(RegisterJobScreen);
