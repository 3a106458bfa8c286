import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Job } from '@/core/api/records/userRecord';
import { GREY_DISABLE, PALE_BLUE_TWO, WHITE } from '@/core/util/colors';
import { WP1, WP2, WP4 } from '@/core/util/sizes';
import { Icon } from '@/ui/kit/pictures/Icon';

import { JobFields } from './JobFields';

interface Props extends Pick<ComponentProps<typeof JobFields>, 'title' | 'company'> {
  jobs: readonly Job[];
  onChange: (jobs: readonly Job[]) => void;
}

/** What else a member does: a box for each job, which can be taken out. */
export const FurtherJobs = ({ jobs, onChange, ...texts }: Props) =>
  jobs.map((job, index) => (
    // After a removal the rows below are drawn anew: their pickers would still hold what was typed into others'.
    <View key={`${jobs.length}-${index}`} style={styles.box}>
      <Icon
        name="close"
        size="mini"
        color={WHITE}
        background="dark-circle"
        backgroundColor={GREY_DISABLE}
        accessibilityLabel={`Hapus pekerjaan ${index + 1}`}
        style={styles.remove}
        onPress={() => onChange(jobs.filter((_job, at) => at !== index))}
      />
      <JobFields {...texts} value={job} onChange={(next) => onChange(jobs.map((one, at) => (at === index ? next : one)))} />
    </View>
  ));

const styles = StyleSheet.create({
  box: {
    marginTop: WP4, paddingHorizontal: WP4, paddingTop: WP2, borderWidth: 1, borderStyle: 'dashed', borderColor: PALE_BLUE_TWO, borderRadius: 7,
  },
  remove: { alignSelf: 'flex-end', marginBottom: WP1 },
});
