import { StyleSheet, View } from 'react-native';

import { getMentionSuggestions } from '@/core/api/endpoints/profile';
import type { ArtistPageDraft } from '@/core/services/routes/artistPage';
import { GREY_DISABLE, SILVER } from '@/core/util/colors';
import { isFields, readId, readText } from '@/core/util/read';
import { WP2, WP4 } from '@/core/util/sizes';
import { InputModal } from '@/ui/widgets/pickers/InputModal';

import { AddChip } from './AddChip';
import { FieldLabel } from './FieldLabel';
import { PickedList } from './PickedList';

type Members = NonNullable<ArtistPageDraft['members']>;

interface Props {
  members?: Members;
  onChange: (members: Members) => void;
}

export const ArtistMembersInput = ({ members = [], onChange }: Props) => (
  <View style={styles.field}>
    <FieldLabel text="Members" />
    <PickedList items={members} nameOf={({ name }) => name} color={GREY_DISABLE} onChange={onChange} style={styles.box}>
      <InputModal
        triggerComponent={<AddChip text="ADD Member" />}
        header="Select Member"
        placeholder="Search member here..."
        suggestion={getMentionSuggestions}
        suggestionKey="full_name"
        suggestionPathResult="name"
        suggestionPathValue="id"
        createNew={false}
        clearsKeyword
        asObject
        onChange={(pick) => {
          if (!isFields(pick)) return;
          onChange([...members, { id: readId(pick.id), name: readText(pick.name), avatar: readText(pick.avatar) }]);
        }}
      />
    </PickedList>
  </View>
);

const styles = StyleSheet.create({
  field: { marginBottom: WP4 },
  box: { paddingTop: WP2, paddingLeft: WP2, borderWidth: 1, borderColor: SILVER, borderRadius: 10 },
});
