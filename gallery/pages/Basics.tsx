/*
 * Builds the gallery pages for the basic kit components: texts, buttons, pictures, headers, cards,
 * empty states and a failed load. They all go through `framedPage`, so each brings its own
 * scrolling container and header and is shown without a second frame. Constant lists at the top
 * drive the repeated samples, one sample per entry, while the rest is written out by hand with
 * fixed props. Samples that must react to a press get their value from `WithState`; the other
 * handlers do nothing or are left out.
 */
import { View } from 'react-native';

import {
  BLUE_LIGHT,
  CLEAR_BLUE,
  GREY,
  PALE_BLUE,
  REDDISH,
  REDDISH_LIGHT,
  SHIP_GREY,
  WARM_PURPLE,
  WHITE,
} from '@/core/util/colors';
import { FONT_SIZE, WP20, WP3, WP4, WP40, WP80 } from '@/core/util/sizes';
import type { FontSize } from '@/core/util/sizes';
import {
  Avatar,
  Button,
  Card,
  Checkbox,
  CreateAddButton,
  Empty,
  EmptyV3,
  Header,
  HeaderNormal,
  Icon,
  Image,
  LinearGradient,
  ListItem,
  ReadMore,
  Text,
} from '@/ui';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';
import { Badge } from '@/ui/kit/layout/Badge';
import { Divider } from '@/ui/kit/layout/Divider';
import { HorizontalLine } from '@/ui/kit/layout/HorizontalLine';
import { LINEAR_TYPE, SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import type { Shadow } from '@/ui/kit/layout/sharedStyles';
import { Spacer } from '@/ui/kit/layout/Spacer';
import { AutoHeightImage } from '@/ui/kit/pictures/AutoHeightImage';
import { LoadFailed } from '@/ui/kit/states/LoadFailed';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { FONTS } from '@/ui/kit/texts/fonts';
import type { FontFamily } from '@/ui/kit/texts/fonts';

import { framedPage } from '../framedPage';
import type { KitPage } from '../kitPage';
import { Samples } from '../Samples';
import { WithState } from '../WithState';

/**
 * Used in two forms. `Image` and `Avatar` receive the result of `require` as it is, while the
 * `AutoHeightImage` sample reads its `uri` property and builds a new source from it. That sample
 * therefore depends on a bundler that turns an image import into an object with a `uri`; a numeric
 * asset id has no such property. The compiler can't check this, because `require` is untyped here.
 */
const PICTURE = require('@/assets/images/illNotConnected.png');
/**
 * Each family becomes a block of its own with one line per weight, so 5 families with 7 weights
 * give 35 lines. The name serves as React key, as block title and as index into `FONTS`, so it
 * must be unique here and have an entry there. The type rejects an unknown family, but it does not
 * report one that is left out of this list.
 */
const FAMILIES: readonly FontFamily[] = ['Circular', 'NeoSans', 'OpenSans', 'SansPro', 'KotoriRose'];
/**
 * `as const` keeps the literal types 100 to 700. Without it the elements would be of type
 * `number`, and the compiler could no longer tell whether a weight is a valid index into
 * `FONTS[type]`. Each line prints the weight and then the entry found for it, so for 400 in the
 * Circular block it shows 400 followed by `FONTS.Circular[400]`, drawn in that same family and
 * weight.
 */
const WEIGHTS = [100, 200, 300, 400, 500, 600, 700] as const;
/**
 * The order here is the order on the page. Each name is drawn in its own size and followed by the
 * number from `FONT_SIZE`, rounded to one decimal: 13.467 becomes 134.67, rounds to 135 and is
 * shown as 13.5, while a whole 12 stays 12. A size added to `FontSize` doesn't appear on the page
 * until it is added here too, and the compiler won't point that out. A name listed twice would
 * give two children the same key.
 */
const SIZES: readonly FontSize[] = [
  'petite',
  'xtiny',
  'tiny',
  'xmini',
  'mini',
  'slight',
  'small',
  'medium',
  'large',
  'huge',
  'massive',
  'extraMassive',
  'jumbo',
];
/**
 * Each name is the key and label of a small box and selects its style from `SHADOW_STYLE`. That
 * style comes last in the box's style array, so it wins wherever it sets the same property as the
 * padding, radius or white background before it. The background matters: on Android a view without
 * one casts no elevation shadow. A new shadow needs only an entry in this list to get its box.
 */
const SHADOWS: readonly Shadow[] = ['none', 'shadowThin', 'shadow', 'shadowBold', 'shadowSoft'];
/**
 * The text for the `ReadMore` sample, which is limited to three lines at size mini. It must stay
 * longer than that on wide screens too, or there is nothing to cut off and the sample no longer
 * shows its purpose. The first part ends with a space, because joining the two strings adds none
 * between "dan" and "berbagi".
 */
const LONG =
  'Komunitas musik tempat musisi, produser dan pendengar dari seluruh Indonesia saling bertemu, berkarya bersama dan ' +
  'berbagi panggung. Dari Sabang sampai Merauke, dari kamar tidur sampai festival, setiap lagu punya cerita sendiri.';

/**
 * The pages appear in this order, and each title is also what the contents list pushes and what
 * `?page=` in the URL must match exactly. The second argument is a function, so the elements are
 * created when a page is rendered and not at import. It is called directly rather than mounted as
 * a component, which is why state lives in `WithState`: the Jazz toggle starts at false, and a
 * press calls `setOn(!isOn)` and redraws it with true. The checkbox works with strings instead,
 * starting at "0", and passes its next value to `setChecked` itself.
 */
export const basicPages: readonly KitPage[] = [
  framedPage('Texts', () => (
    <>
      <Samples title="Sizes">
        {SIZES.map((size) => (
          <Text key={size} size={size}>
            {size} {Math.round(FONT_SIZE[size] * 10) / 10}
          </Text>
        ))}
      </Samples>
      {FAMILIES.map((type) => (
        <Samples key={type} title={type}>
          {WEIGHTS.map((weight) => (
            <Text key={weight} type={type} weight={weight}>
              {weight} {FONTS[type][weight]}
            </Text>
          ))}
        </Samples>
      ))}
      <Samples title="Highlighted words, centred and coloured, cut off">
        <Text searchWords={['jakarta', 'musik']}>Komunitas Musik Jakarta Selatan</Text>
        <Text centered color={REDDISH} weight={500}>
          Di tengah
        </Text>
        <ReadMore
          numberOfLines={3}
          renderViewMore={(onPress) => (
            <Text size="mini" color={REDDISH} onPress={onPress}>
              Selengkapnya
            </Text>
          )}
        >
          <Text size="mini">{LONG}</Text>
        </ReadMore>
      </Samples>
    </>
  )),
  framedPage('Buttons', () => (
    <>
      <Samples title="Button">
        <Button velumo text="Bergabung sekarang" centered />
        <Button velumo rounded text="Bergabung sekarang" centered textSize="mini" shadow="shadow" />
        <Button velumo rounded disable text="Belum bisa" centered />
        <Button colors={[BLUE_LIGHT, WARM_PURPLE]} text="Warna sendiri" textColor={WHITE} centered />
        <Button text="Dengan ikon" iconName="music" iconType="Entypo" textSize="mini" />
        <Button
          text="Ikon kanan"
          iconName="chevron-right"
          iconType="Entypo"
          iconPosition="right"
          textSize="mini"
          compact="center"
        />
        <Button iconName="heart" iconType="Entypo" accessibilityLabel="Suka" width={WP20} centered />
        <Button bottomButton velumo text="Lanjutkan" centered />
      </Samples>
      <Samples title="Toggles" inline>
        <WithState first={false}>
          {(isOn, setOn) => (
            <Button
              toggle
              toggleActive={isOn}
              toggleActiveColor={WHITE}
              toggleInactiveTextColor={GREY}
              velumo
              rounded
              text="Jazz"
              textSize="mini"
              compact="center"
              shadow="none"
              onPress={() => setOn(!isOn)}
            />
          )}
        </WithState>
        <Button
          toggle
          toggleActive
          toggleActiveColor={WHITE}
          velumo
          rounded
          text="Pop"
          textSize="mini"
          compact="center"
          shadow="none"
        />
        <Button
          toggle
          borderless
          toggleInactiveTextColor={GREY}
          rounded
          text="Rock"
          textSize="mini"
          compact="center"
          shadow="none"
        />
      </Samples>
      <Samples title="ButtonV2">
        <ButtonV2 text="Ikuti" />
        <ButtonV2 text="Ikuti" color={REDDISH} textColor={WHITE} />
        <ButtonV2 text="Ikuti" color={REDDISH} textColor={WHITE} disabled />
        <ButtonV2 text="Mengikuti" color={REDDISH_LIGHT} textColor={REDDISH} icon="check" iconColor={REDDISH} />
        <ButtonV2 text="Sebuah tulisan yang terlalu panjang untuk satu baris tombol" icon="music" />
        <ButtonV2 icon="share-variant" accessibilityLabel="Bagikan" style={{ alignSelf: 'flex-start' }} />
      </Samples>
      <Samples title="CreateAddButton">
        <CreateAddButton />
        <CreateAddButton showButtonsOnly />
      </Samples>
    </>
  )),
  framedPage('Pictures', () => (
    <>
      <Samples title="Image: part of the app, without a URL, failed to load, spinning" inline>
        <Image source={PICTURE} size="huge" fit="contain" />
        <Image source={{ uri: '' }} size="huge" />
        <Image source={{ uri: '/nothing-here.png' }} size="huge" />
        <Image source={require('@/assets/icons/ic_loading.png')} spinning size="mini" />
      </Samples>
      <Samples title="AutoHeightImage">
        <AutoHeightImage source={{ uri: PICTURE.uri }} width={WP40} borderRadius={12} />
      </Samples>
      <Samples title="Avatar" inline>
        <Avatar image={PICTURE} passValidation size="large" />
        <Avatar image="" size="large" />
        <Avatar image="" noPlaceholder size="large" />
        <Avatar image="" size="large" verifiedStatus="verified" />
        <Avatar image="" size="large" isGroup />
        <Avatar image="" size="large" newItem />
        <Avatar image="" size="large" isLoading />
        <Avatar image={PICTURE} passValidation size="extraMassive" isProfile verifiedStatus="verified" />
      </Samples>
      <Samples title="Icon" inline>
        <Icon name="heart" />
        <Icon name="ios-arrow-back" type="Ionicons" size="huge" onPress={() => undefined} />
        <Icon name="music" type="Entypo" size="huge" color={REDDISH} />
        <Icon name="account-multiple" type="MaterialCommunityIcons" background="dark-circle" color={WHITE} />
        <Icon
          name="account-multiple"
          type="MaterialCommunityIcons"
          background="dark-circle"
          backgroundColor={CLEAR_BLUE}
          color={WHITE}
        />
        <Icon name="mail" background="pale-light-circle" color={WHITE} size="massive" />
        <Icon name="spinner" type="EvilIcons" size="huge" />
        <Icon name="headphones" type="Feather" size="huge" />
        <Icon name="heart" type="FontAwesome5" size="huge" />
        <Icon name="guitar" type="FontAwesome5" size="huge" />
        <Icon name="spotify" type="FontAwesome5" size="huge" />
      </Samples>
      <Samples title="LinearGradient">
        <LinearGradient style={{ height: WP20 }} />
        <LinearGradient rounded colors={[BLUE_LIGHT, WARM_PURPLE]} {...LINEAR_TYPE.diagonal} style={{ height: WP20 }} />
      </Samples>
      <Samples title="Skeleton">
        <Skeleton
          layout={[
            { width: WP40, height: WP4, marginBottom: WP3 },
            { width: WP80, height: WP4 },
          ]}
        />
      </Samples>
    </>
  )),
  framedPage('Headers', () => (
    <>
      <HeaderNormal text="Kolaborasi" shadow />
      <Spacer size={WP4} />
      <HeaderNormal text="Di tengah" centered />
      <HeaderNormal
        text="Judul yang sangat panjang dan tidak muat di dalam satu baris"
        centered
        iconLeft="close"
        iconLeftType="MaterialCommunityIcons"
        rightComponent={
          <Text size="mini" weight={500} color={REDDISH} style={{ paddingHorizontal: WP4 }}>
            Simpan
          </Text>
        }
      />
      <Spacer size={WP4} />
      <Header velumo>
        <Icon name="chevron-left" type="Entypo" color={WHITE} size="large" />
        <Text weight={500} color={WHITE}>
          Velumo
        </Text>
        <Icon name="dots-three-vertical" type="Entypo" color={WHITE} />
      </Header>
    </>
  )),
  framedPage('Cards, badges and lines', () => (
    <>
      <Samples title="ListItem">
        <ListItem inline>
          <Icon name="image" type="Entypo" centered marginRight />
          <Text size="mini">Pilih dari galeri</Text>
        </ListItem>
        <Divider />
        <ListItem>
          <Text size="mini">Judul</Text>
          <Text size="tiny" color={SHIP_GREY}>
            Keterangan
          </Text>
        </ListItem>
      </Samples>
      <Card first borderBottom>
        <Text>Card</Text>
      </Card>
      <Card onPress={() => undefined}>
        <Text>Card yang bisa ditekan</Text>
      </Card>
      <Samples title="Badge, Checkbox, lines">
        <View style={{ flexDirection: 'row', gap: WP3 }}>
          <Badge textColor={SHIP_GREY}>Premium User</Badge>
          <Badge color={REDDISH} textColor={WHITE} textSize="tiny">
            Telah Berakhir
          </Badge>
          <Badge />
        </View>
        <WithState first="0">
          {(checked: string, setChecked) => <Checkbox checked={checked} onPress={setChecked} text="Saya setuju" />}
        </WithState>
        <Checkbox checked="1" disabled text="Tidak bisa diubah" />
        <HorizontalLine width="100%" />
      </Samples>
      <Samples title="Shadows" inline>
        {SHADOWS.map((shadow) => (
          <View key={shadow} style={[{ padding: WP3, borderRadius: 8, backgroundColor: WHITE }, SHADOW_STYLE[shadow]]}>
            <Text size="tiny">{shadow}</Text>
          </View>
        ))}
      </Samples>
    </>
  )),
  framedPage('Empty states', () => (
    <>
      <Empty title="Hurray!" message="Pengalamanmu sudah tersimpan" full={false} />
      <Divider color={PALE_BLUE} />
      <EmptyV3
        full={false}
        title="Belum ada notifikasi"
        message="Kabar tentang karya dan temanmu akan muncul di sini"
        actions={<Button velumo rounded text="Cari teman" textSize="mini" centered />}
      />
      <Divider color={PALE_BLUE} />
      <EmptyV3
        full={false}
        hideTitle
        icon={<Icon name="music" type="Entypo" size="massive" background="pale-light-circle" color={WHITE} />}
        message="Dengan ikon"
      />
      <Divider color={PALE_BLUE} />
      <Empty error full={false} />
    </>
  )),
  framedPage('Failed load', () => <LoadFailed onRetry={() => undefined} onBack={() => undefined} />),
];
