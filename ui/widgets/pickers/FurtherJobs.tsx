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

/** The jobs that the member has in addition to the main one, each in a box with a button that removes it. */
export const FurtherJobs = ({ jobs, onChange, ...texts }: Props) =>
  jobs.map((job, index) => (
    // The key contains the number of jobs, so that all boxes are created again after the member has removed a job. With the
    // index alone, a picker would keep the text that was typed for the removed job.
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
    marginTop: WP4,
    paddingHorizontal: WP4,
    paddingTop: WP2,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: PALE_BLUE_TWO,
    borderRadius: 7,
  },
  remove: { alignSelf: 'flex-end', marginBottom: WP1 },
});
