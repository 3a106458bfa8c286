import type { PictureSource } from '@/core/platform/picture';
import { WP60, WP80 } from '@/core/util/sizes';
import { Button } from '@/ui/kit/buttons/Button';
import { Container } from '@/ui/kit/screen/Container';
import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import type { EnhancedScreenProps, GetParam } from '@/ui/kit/screen/screenProps';
import { Empty } from '@/ui/kit/states/Empty';
import { Text } from '@/ui/kit/texts/Text';
import { ExperienceSteps } from '@/ui/widgets/wizardSteps';

const mapParams = (getParam: GetParam<'CreateExperienceFinish'>) => ({
  experienceType: getParam('experienceType', 'music'),
});

type Props = EnhancedScreenProps & ReturnType<typeof mapParams>;

const PICTURE: PictureSource = require('@/assets/images/promoteArtistPreview.png');
const NAMES = { music: 'Music Experience', performance: 'Performance Journey' } as const;

/** The last step of adding an experience. It tells the member that the experience was added. */
function CreateExperienceFinish({ experienceType, navigateBack, popToTop }: Props) {
  const name = NAMES[experienceType];
  return (
    <Container
      scrollable
      title={`Create ${name}`}
      onBack={navigateBack}
      outsideScrollContentTop={() => <ExperienceSteps index={3} />}
    >
      <Empty
        full
        image={PICTURE}
        imageWidth={WP80}
        aspectRatio={25 / 12}
        title="Hurray!"
        message={
          <Text centered>
            You
            <Text weight={500}>{` ${name.toLowerCase()} `}</Text>
            has been added to your profile!
          </Text>
        }
        actions={
          <Button
            velumo
            rounded
            centered
            width={WP60}
            shadow="none"
            text="Check Your Profile!"
            textSize="mini"
            onPress={popToTop}
          />
        }
      />
    </Container>
  );
}

export default _enhancedNavigation(CreateExperienceFinish, mapParams);
