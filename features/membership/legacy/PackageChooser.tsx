import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import type { PremiumPackage } from '@/core/api/records/settingValues';
import { fetchPackages } from '@/core/services/fetchSetting';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { DARK_INDIGO, PUMPKIN, RED_GOOGLE, WHITE, WHITE50 } from '@/core/util/colors';
import { WP3, WP35, WP4, WP5, WP6, WP7, WP75, WP8 } from '@/core/util/sizes';
import { isAndroid } from '@/core/util/system';
import { Button } from '@/ui/kit/buttons/Button';
import { Container } from '@/ui/kit/screen/Container';
import { LoadFailed } from '@/ui/kit/states/LoadFailed';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { Text } from '@/ui/kit/texts/Text';

import { DarkPage } from './DarkPage';
import { PackageCard } from './PackageCard';
import { CARD_WIDTH, PackageCarousel } from './PackageCarousel';
import { isMaestro } from './packageNames';

interface Props {
  selectedPackage: PremiumPackage | undefined;
  onSelect: (chosen: PremiumPackage) => void;
  onBack: () => void;
}

interface State {
  packages: LoadedRecord<readonly PremiumPackage[]>;
  middlePackage?: PremiumPackage;
}

/** Imitates a package card with a title and six benefits. */
const PLACEHOLDER = (
  <Skeleton
    containerStyle={{ alignSelf: 'center', width: CARD_WIDTH, gap: WP4, padding: WP4, borderRadius: 12, backgroundColor: WHITE }}
    layout={[{ width: WP35, height: WP8, alignSelf: 'center' }, ...Array(6).fill({ maxWidth: '100%', width: WP75, height: WP6 })]}
  />
);

/** Lets the member swipe through the packages and choose one. On iOS, members can see the packages, but can't choose one. */
export class PackageChooser extends Component<Props, State> {
  _packages = createRecordLoader<readonly PremiumPackage[]>({
    onChange: (packages) => this.setState({ packages }),
    load: fetchPackages,
    onRecord: ([first]) => this.setState({ middlePackage: this.props.selectedPackage ?? first }),
  });

  state: State = { packages: this._packages.loaded };

  componentDidMount() {
    void this._packages.load();
  }

  _onIndexChange = (index: number) => this.setState({ middlePackage: this.state.packages.record?.[index] });

  _renderPackages = (packages: readonly PremiumPackage[]) => {
    const { selectedPackage: selected } = this.props;
    return (
      <PackageCarousel
        packages={packages}
        renderCard={(one) => <PackageCard {...one} />}
        firstIndex={selected ? packages.findIndex(({ package_name: name }) => name === selected.package_name) : 0}
        onIndexChange={this._onIndexChange}
      />
    );
  };

  _renderButton = () => {
    const { middlePackage } = this.state;
    if (!middlePackage || !isAndroid) return null;
    const isTop = isMaestro(middlePackage.package_name);
    return (
      <Button
        bottomButton
        centered
        marginless
        shadow="none"
        text={`Choose ${middlePackage.package_name || 'This'} Plan`}
        textSize="small"
        textWeight={500}
        textColor={isTop ? DARK_INDIGO : WHITE}
        backgroundColor={isTop ? PUMPKIN : RED_GOOGLE}
        onPress={() => this.props.onSelect(middlePackage)}
      />
    );
  };

  render() {
    const { packages } = this.state;
    if (packages.failure && !packages.record) {
      return (
        <Container title="Premium Membership" onBack={this.props.onBack}>
          <LoadFailed message={packages.failure.message} onRetry={this._packages.load} />
        </Container>
      );
    }
    return (
      <DarkPage onBack={this.props.onBack} footer={this._renderButton}>
        {packages.record ? this._renderPackages(packages.record) : PLACEHOLDER}
        {!isAndroid && (
          <View style={styles.notice}>
            <Text centered size="mini" color={WHITE}>
              Unfortunately, you cannot upgrade your membership directly on our apps
            </Text>
          </View>
        )}
      </DarkPage>
    );
  }
}

const styles = StyleSheet.create({
  notice: { marginHorizontal: WP7, marginTop: WP3, padding: WP5, borderWidth: 1, borderColor: WHITE50, borderRadius: 9 },
});
