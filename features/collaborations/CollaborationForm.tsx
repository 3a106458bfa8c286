import { readId } from '@/core/util/read';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';

import { NewProjectForm } from './NewProjectForm';
import { ProjectEditor } from './ProjectEditor';

const mapParams = (getParam: GetParam<'CollaborationForm'>) => ({ id: readId(getParam('id', '')) });

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params;

/**
 * The form for a project for which the member is looking for musicians. If `id` is set, it edits this project. If not, it
 * publishes a new one.
 */
const CollaborationForm = (props: Props) => (props.id ? <ProjectEditor {...props} /> : <NewProjectForm {...props} />);

export default memberOnlyScreen<Props, Params>(CollaborationForm, mapParams);
