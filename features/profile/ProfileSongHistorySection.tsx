import { ProfileSection } from './ProfileSection';
import { SectionButton } from './SectionButton';

interface Props {
  title: string;
  emptyIcon: string;
  emptyTitle: string;
  emptyDescription: string;
  emptyCta: string;
  emptyCtaOnPress: () => void;
  isMine: boolean;
}

const NONE: readonly never[] = [];

/** The songs that a member likes or has played. The service doesn't return these songs, so the section is always empty. */
export const ProfileSongHistorySection = ({
  title,
  emptyIcon,
  emptyTitle,
  emptyDescription,
  emptyCta,
  emptyCtaOnPress,
  isMine,
}: Props) => (
  <ProfileSection
    title={title}
    items={NONE}
    icon={emptyIcon}
    emptyTitle={emptyTitle}
    emptyText={emptyDescription}
    emptyActions={isMine && <SectionButton text={emptyCta} onPress={emptyCtaOnPress} />}
  />
);
