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

/** Songs that a member likes or has played. The service doesn't tell which, so there are none to list. */
export const ProfileSongHistorySection = ({
  title, emptyIcon, emptyTitle, emptyDescription, emptyCta, emptyCtaOnPress, isMine,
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
