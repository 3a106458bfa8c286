import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GUN_METAL, ICE_BLUE, PALE_GREY, SHIP_GREY, SHIP_GREY_CALM } from '@/core/util/colors';
import { WP05, WP1, WP100, WP105, WP2, WP3, WP4 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Divider } from '@/ui/kit/layout/Divider';
import { Avatar } from '@/ui/kit/pictures/Avatar';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';

import type { projectOf } from './collaborationMappers';
import { ExpandableText } from './ExpandableText';
import { projectPicture } from './projectPicture';

export type Project = ReturnType<typeof projectOf>;

interface Props {
  project: Project;
  onOpenAuthor: () => void;
  /** The buttons below the author. */
  actions: ReactNode;
}

const Label = ({ text }: { text: string }) => (
  <Text size="mini" weight={500} color={GUN_METAL}>
    {text}
  </Text>
);

/** The details of a project, which are shown above its comments. */
export const ProjectPage = ({ project, onOpenAuthor, actions }: Props) => {
  const { bannerPictureUri: banner, title, createdAt, locationName, professions, specification, description } = project;
  return (
    <View>
      <Image source={projectPicture(banner)} size={WP100} aspectRatio={180 / 101} />
      <View style={styles.card}>
        <Text role="heading" size="large" weight={500} color={GUN_METAL}>
          {title}
        </Text>
        <View style={styles.details}>
          <Icon centered type="MaterialCommunityIcons" name="calendar-blank-outline" size="small" color={SHIP_GREY_CALM} />
          <Text size="xmini" color={SHIP_GREY} style={styles.texts}>
            {[createdAt, locationName].filter(Boolean).join('  ·  ')}
          </Text>
        </View>
      </View>
      <Divider />
      <View style={styles.card}>
        <Label text="Diposting oleh:" />
        <Touchable onPress={onOpenAuthor} style={styles.author}>
          <Avatar image={project.authorPicture} size="small" />
          <View style={styles.texts}>
            <Text numberOfLines={1} size="mini" weight={500} color={GUN_METAL}>
              {project.createdBy}
            </Text>
            {project.authorJobTitle ? (
              <Text numberOfLines={1} size="xmini" color={SHIP_GREY}>
                {project.authorJobTitle}
              </Text>
            ) : null}
          </View>
        </Touchable>
        <View style={styles.actions}>{actions}</View>
        <Divider />
        {professions.length > 0 && (
          <>
            <Label text="Posisi yang dicari:" />
            <View style={styles.chips}>
              {professions.map(({ name }, index) => (
                <Text key={index} size="xmini" color={SHIP_GREY} style={styles.chip}>
                  {name}
                </Text>
              ))}
            </View>
          </>
        )}
        {specification ? (
          <>
            <Label text="Keterangan tambahan:" />
            <View style={styles.notes}>
              <ExpandableText text={specification} lines={3} />
            </View>
          </>
        ) : null}
      </View>
      <Divider />
      <View style={styles.card}>
        <Label text="Tentang kolaborasi ini" />
        <ExpandableText text={description} lines={5} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  card: { padding: WP4, gap: WP3 },
  details: { flexDirection: 'row', alignItems: 'center', gap: WP2 },
  author: { flexDirection: 'row', alignItems: 'center', gap: WP3 },
  texts: { flex: 1, gap: WP05 },
  actions: { flexDirection: 'row', gap: WP2 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: WP2 },
  chip: { paddingHorizontal: WP2, paddingVertical: WP1, borderRadius: WP105, backgroundColor: ICE_BLUE },
  notes: { padding: WP3, borderRadius: 6, backgroundColor: PALE_GREY },
});
