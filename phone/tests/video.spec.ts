import { test } from '../fixtures';

test('the hidden buttons of a video can be pressed, both at the start and after they have faded out', async ({ openApp }) => {
  const phone = openApp({ member: '812' });
  const { screen } = phone;
  await phone.waitFor('Artist Spotlight');
  await phone.open('PremiumVideoFull', { id_ads: '2901' });
  // `screen.find` would ignore a button with an opacity of 0.
  const button = (label: string) => [...screen.families.values()].find(({ node }) => node.props.accessibilityLabel === label);
  const opacity = () => screen.opacityOf(button('Kembali')!.parent!);
  const pressHidden = async (label: string) => {
    const touchable = screen.touchable(button(label)!);
    if (!touchable) throw new Error(`The hidden button "${label}" receives no touches`);
    await phone.touch(touchable);
  };
  await phone.waitFor(() => button('Jeda') && opacity() < 0.1);
  await phone.waitForIdle();
  await pressHidden('Jeda');
  await phone.waitFor(() => opacity() === 1);
  await phone.waitFor(() => opacity() < 0.1);
  await pressHidden('Kembali');
  await phone.waitForRoute('ExploreScreen');
});
