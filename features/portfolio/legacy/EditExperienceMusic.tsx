import { Component } from 'react';

import { postEditMusicExperiences } from '@/core/api/endpoints/portfolio';
import type { Id } from '@/core/util/read';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';

import { saveWork } from '../saveWork';

import { ExperienceEditor, mapEditorParams } from './ExperienceEditor';
import type { EditorParams, EditorProps } from './ExperienceEditor';
import { isMusicComplete, musicBody, MusicFields, musicValuesOf } from './MusicFields';
import type { MusicValues } from './MusicFields';

class EditExperienceMusic extends Component<EditorProps> {
  _initial = this.props.experience && musicValuesOf(this.props.experience);

  _onMusicJourney = async (id_journey: Id, values: MusicValues) => {
    const { id_user } = this.props.userData;
    const getBody = async () => ({ ...(await musicBody(values, id_user)), id_journey });
    await saveWork(this.props, postEditMusicExperiences, getBody);
  };

  render() {
    return (
      <ExperienceEditor<MusicValues>
        screen={this.props}
        name="Music Experience"
        initial={this._initial}
        isComplete={isMusicComplete}
        onSave={this._onMusicJourney}
      >
        {(form) => <MusicFields {...form} />}
      </ExperienceEditor>
    );
  }
}

export default memberOnlyScreen<EditorProps, EditorParams>(EditExperienceMusic, mapEditorParams);
