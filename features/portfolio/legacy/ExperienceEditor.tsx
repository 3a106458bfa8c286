import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { alertDelete } from '@/core/services/alerts/alertWithTwoButton';
import { deleteWork } from '@/core/services/changes/viewerWorks';
import { RED_GOOGLE } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { WP4 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Form } from '@/ui/kit/forms/Form';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { FormPage } from '@/ui/kit/forms/FormPage';
import { Container } from '@/ui/kit/screen/Container';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { Text } from '@/ui/kit/texts/Text';

import { saveWork } from '../saveWork';

export const mapEditorParams = (getParam: GetParam<'EditExperienceMusic'>) => ({
  experience: getParam('experience', undefined),
});

export type EditorParams = ReturnType<typeof mapEditorParams>;
export type EditorProps = MemberOnlyScreenProps & EditorParams;

interface Props<T extends object> {
  screen: EditorProps;
  /** The kind of experience as shown in the title and on the delete button, e.g. "Music Experience". */
  name: string;
  /** The current values of the experience. `undefined` if a link has opened the form, because a link can't contain them. */
  initial: T | undefined;
  isComplete: (values: T) => boolean;
  onSave: (idJourney: Id, values: T) => Promise<void>;
  children: (form: FormRenderProps<T>) => ReactNode;
}

/** The page for editing or deleting an experience. */
export function ExperienceEditor<T extends object>({ screen, name, initial, isComplete, onSave, children }: Props<T>) {
  const { experience, navigateBack, isLoading } = screen;
  const idJourney = experience?.id_journey ?? '';
  const title = `Edit ${name}`;
  const _delete = () => void saveWork(screen, deleteWork, idJourney);
  const renderFrame = (content: ReactElement) => (
    <Container title={title} onBack={navigateBack}>
      {content}
    </Container>
  );
  return (
    <LoadedView record={initial} failure={{ outcome: 'accepted' }} onRetry={navigateBack} renderFrame={renderFrame}>
      {(values) => (
        <Form<T> initialValue={values} onSubmit={({ formData }) => onSave(idJourney, formData)}>
          {(form) => (
            <FormPage
              title={title}
              action={{ text: 'Save', isEnabled: isComplete(form.formData), isBusy: isLoading, onPress: form.onSubmit }}
              leave={{ when: false, onLeave: navigateBack }}
            >
              <View style={styles.content}>
                {children(form)}
                <Touchable onPress={() => alertDelete(_delete)} style={styles.delete}>
                  <Text centered weight={500} color={RED_GOOGLE}>
                    {`Delete ${name}`}
                  </Text>
                </Touchable>
              </View>
            </FormPage>
          )}
        </Form>
      )}
    </LoadedView>
  );
}

const styles = StyleSheet.create({
  content: { gap: WP4 },
  delete: { paddingVertical: WP4 },
});
