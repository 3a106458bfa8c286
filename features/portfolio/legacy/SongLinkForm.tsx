import { Component } from 'react';

import { putSongLink } from '@/core/api/endpoints/portfolio';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { addSongLink } from '@/core/services/changes/createEndpoints';
import { toWebUrl } from '@/core/util/isWebUrl';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import { Form } from '@/ui/kit/forms/Form';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { FormPage } from '@/ui/kit/forms/FormPage';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';

import { saveWork } from '../saveWork';

/** If `initialValues` is set, the form edits this song. If not, the form adds a new one. */
const mapParams = (getParam: GetParam<'SongLinkForm'>) => ({
  song: getParam('initialValues', undefined),
});

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params;

interface SongLink {
  songUrl: string;
  title: string;
  description: string;
}

const EMPTY: SongLink = { songUrl: '', title: '', description: '' };
const FIELDS = ['songUrl', 'title', 'description'] as const;

/** Adds a song by the URL of its page on another website, or edits a song that was added this way. */
class SongLinkForm extends Component<Props> {
  _initial: SongLink = { ...EMPTY, ...this.props.song };

  _onAddSong = async ({ formData }: { formData: SongLink }) => {
    const {
      song,
      userData: { id_user },
    } = this.props;
    const { title, description, songUrl } = formData;
    if (!title || !songUrl) {
      alertMessage('Oops!', 'Please fill the form correctly');
      return;
    }
    const body = { id_user, title, url_song: toWebUrl(songUrl) ?? songUrl, ...(description && { description }) };
    // When editing, send the description even if it is empty. Without this field, the service would keep the old
    // description.
    if (song) await saveWork(this.props, putSongLink, { ...body, description, id_journey: song.id_journey });
    else await saveWork(this.props, addSongLink, body);
  };

  _action({ formData, isDirty, onSubmit }: FormRenderProps<SongLink>) {
    const isEnabled = !this.props.song || FIELDS.some((field) => formData[field] !== this._initial[field]);
    return { text: 'Save', isEnabled, isBusy: this.props.isLoading, onPress: () => isDirty && onSubmit() };
  }

  render() {
    const { song, navigateBack } = this.props;
    return (
      <Form<SongLink> initialValue={this._initial} onSubmit={this._onAddSong}>
        {(form) => (
          <FormPage
            title={song ? 'Edit Song' : 'Add Song'}
            back={{ iconLeft: 'close', iconLeftType: 'MaterialCommunityIcons' }}
            action={this._action(form)}
            leave={{ when: false, onLeave: navigateBack }}
          >
            <InputTextLight
              bordered
              multiline
              noLineBreaks
              required
              size="mini"
              lineHeight={2}
              label="Link Song"
              placeholder="Copy link here (spotify, soundcloud, etc)"
              keyboardType="url"
              value={form.formData.songUrl}
              onChangeText={form.onChange('songUrl')}
            />
            <InputTextLight
              bordered
              required
              size="mini"
              label="Song Title"
              value={form.formData.title}
              onChangeText={form.onChange('title')}
            />
            <InputTextLight
              bordered
              multiline
              size="mini"
              label="Description"
              value={form.formData.description}
              onChangeText={form.onChange('description')}
            />
          </FormPage>
        )}
      </Form>
    );
  }
}

export default memberOnlyScreen<Props, Params>(SongLinkForm, mapParams);
