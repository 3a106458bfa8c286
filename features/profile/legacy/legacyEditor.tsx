import { Component } from 'react';
import type { ComponentProps, ReactElement, ReactNode } from 'react';

import type { Endpoint } from '@/core/api/endpoint';
import { getProfileDetail } from '@/core/api/endpoints/profile';
import { mapResult } from '@/core/api/envelope';
import type { UserRecord } from '@/core/api/records/userRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { reportChange } from '@/core/services/changes/ownChanges';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { refreshMember } from '@/core/services/refreshMember';
import { Form } from '@/ui/kit/forms/Form';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { FormPage } from '@/ui/kit/forms/FormPage';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { LoadedView } from '@/ui/kit/states/LoadedView';

interface Kind<Values extends object, Body> extends Pick<ComponentProps<typeof FormPage>, 'back' | 'isSectioned'> {
  title: string;
  endpoint: Endpoint<Body, unknown>;
  valuesOf: (member: UserRecord) => Values;
  /** Returns the body of the request. If a value is missing, shows an error message and returns `undefined`. */
  bodyOf: (values: Values, member: UserRecord) => Body | undefined;
  /** If true, "Save" is enabled even before the member has changed anything. */
  savesUntouched?: boolean;
  renderFields: (form: FormRenderProps<Values>, member: UserRecord) => ReactNode;
}

/** Creates one of the older screens for editing the member's profile. The newer screens use `ProfileEditor`. */
export function legacyEditor<Values extends object, Body>({
  title,
  back,
  isSectioned,
  endpoint,
  valuesOf,
  bodyOf,
  savesUntouched = false,
  renderFields,
}: Kind<Values, Body>) {
  class LegacyEditor extends Component<MemberOnlyScreenProps, { member: LoadedRecord<UserRecord> }> {
    _member = createRecordLoader<UserRecord>({
      onChange: (member) => this.setState({ member }),
      load: async () => {
        const response = await sendRequest(getProfileDetail, { id_user: this.props.userData.id_user, show: 'all' });
        return mapResult(response, (member) => (member.id_user ? member : undefined));
      },
    });

    state = { member: this._member.loaded };

    componentDidMount() {
      void this._member.load();
    }

    async _save(values: Values, member: UserRecord) {
      const body = bodyOf(values, member);
      if (!body || !(await sendForm(this.props, endpoint, body))) return;
      refreshMember();
      reportChange({ kind: 'profile' });
      this.props.navigateBack();
    }

    _renderForm = (member: UserRecord) => (
      <Form<Values> initialValue={valuesOf(member)} onSubmit={({ formData }) => this._save(formData, member)}>
        {(form) => (
          <FormPage
            title={title}
            back={back}
            isSectioned={isSectioned}
            isLoading={this.props.isLoading}
            action={{ text: 'Save', isEnabled: savesUntouched || form.isDirty, onPress: form.onSubmit }}
            leave={{ when: false, onLeave: this.props.navigateBack }}
          >
            {renderFields(form, member)}
          </FormPage>
        )}
      </Form>
    );

    _renderFrame = (content: ReactElement) => (
      <Container title={title} onBack={this.props.navigateBack}>
        {content}
      </Container>
    );

    render() {
      return (
        <LoadedView {...this.state.member} onRetry={this._member.load} renderFrame={this._renderFrame}>
          {this._renderForm}
        </LoadedView>
      );
    }
  }

  return memberOnlyScreen(LegacyEditor);
}

/** A value for `back`. With it, the header shows a close icon instead of a back arrow. */
export const CROSS = { iconLeft: 'close', iconLeftType: 'AntDesign' } as const;
