import { Component } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { isAccepted } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { PremiumPackage } from '@/core/api/records/settingValues';
import type { Voucher } from '@/core/api/records/voucher';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import type { Purchase } from '@/core/services/routes/membership';
import { checkVoucher } from '@/core/services/vouchers/checkVoucher';
import { GUN_METAL, PURPLE, RED_GOOGLE, SHIP_GREY } from '@/core/util/colors';
import { WP3, WP4, WP5 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Container } from '@/ui/kit/screen/Container';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { Text } from '@/ui/kit/texts/Text';
import { StepButton } from '@/ui/widgets/StepButton';

import { DurationPicker } from './DurationPicker';
import type { PricedDuration } from './DurationPicker';
import { PackageBenefits } from './PackageBenefits';
import { PurchaseAmount } from './PurchaseAmount';
import { PurchaseVoucherField } from './PurchaseVoucherField';

export interface Plan {
  selectedPackage: PremiumPackage;
  durations: readonly PricedDuration[];
}

interface Props extends EnhancedScreenProps {
  title: string;
  top?: ReactNode;
  question: (packageName: string) => string;
  startDate?: Date;
  selectedPackage?: PremiumPackage;
  /** Loads the durations and prices of a package. */
  fetchPlan: (selectedPackage?: PremiumPackage) => Promise<ApiResult<Plan | undefined>>;
  /** Returns the number of months to select after a plan has loaded. `months` is the current selection. */
  preselect: (durations: readonly PricedDuration[], months?: number) => number | undefined;
  /** True if some vouchers are only valid for certain packages. */
  hasPackageVouchers?: boolean;
  onProceed: (purchase: Purchase) => void;
}

interface State {
  selectedPackage?: PremiumPackage;
  plan: LoadedRecord<Plan>;
  months?: number;
  /** The text in the voucher field. It is removed when the voucher is applied, so that the member can enter another one. */
  typedCode: string;
  voucher?: Voucher;
}

/**
 * Lets the member choose a package and its duration, and enter a voucher. The next step is the checkout page of the website.
 * `CreateArtistPage4` uses this step for a new artist page, and `PromoteUser3` uses it for a membership.
 */
export class PurchaseStep extends Component<Props, State> {
  _plan = createRecordLoader<Plan>({
    onChange: (plan) => this.setState({ plan }),
    load: () => this.props.fetchPlan(this.state.selectedPackage),
    onRecord: ({ selectedPackage, durations }) =>
      this.setState(({ months }) => ({ selectedPackage, months: this.props.preselect(durations, months) })),
  });

  state: State = { selectedPackage: this.props.selectedPackage, plan: this._plan.loaded, typedCode: '' };

  componentDidMount() {
    void this._plan.load();
  }

  _onSelectedPackage = (selectedPackage: PremiumPackage) => this.setState({ selectedPackage }, this._plan.reset);

  _change = () => {
    const { selectedPackage } = this.state;
    this.props.navigateTo('PackageScreen', { selectedPackage, onSelectedPackage: this._onSelectedPackage });
  };

  _typeCode = (typedCode: string) => this.setState({ typedCode });

  _applyCode = async () => {
    const { hasPackageVouchers, setLoading } = this.props;
    const { selectedPackage, typedCode } = this.state;
    const code = typedCode.trim();
    if (!code) {
      this._removeVoucher();
      return;
    }
    setLoading(true);
    const premium_type = hasPackageVouchers ? selectedPackage?.package_name : undefined;
    const response = await checkVoucher(code, { type: 'premium_user', premium_type });
    setLoading(false);
    if (isAccepted(response) && response.result) this.setState({ voucher: response.result, typedCode: '' });
    else alertMessage(null, response.message);
  };

  _removeVoucher = () => this.setState({ voucher: undefined });

  _setMonths = (months: number) => this.setState({ months });

  _duration(): PricedDuration | undefined {
    const { plan, months } = this.state;
    return plan.record?.durations.find((one) => one.months === months);
  }

  _proceed = () => {
    const { selectedPackage, voucher } = this.state;
    const duration = this._duration();
    if (!selectedPackage || !duration) return;
    this.props.onProceed({
      voucher_code: voucher?.voucher_code ?? null,
      quantity: duration.months,
      type: selectedPackage.package_name.toLowerCase(),
    });
  };

  _renderPackage() {
    return (
      <View style={styles.package}>
        <View style={styles.text}>
          <Text size="mini" color={SHIP_GREY}>
            Premium Membership Plan
          </Text>
          <Text size="huge" weight={500} color={PURPLE}>
            {this.state.selectedPackage?.package_name ?? ''}
          </Text>
        </View>
        <Touchable onPress={this._change}>
          <Text size="mini" weight={500} color={RED_GOOGLE}>
            CHANGE
          </Text>
        </Touchable>
      </View>
    );
  }

  _renderPlan = ({ selectedPackage, durations }: Plan) => {
    const { question, startDate } = this.props;
    const { months, typedCode, voucher } = this.state;
    const duration = this._duration();
    return (
      <>
        <Text size="mini" weight={400} color={GUN_METAL} style={styles.inset}>
          {question(selectedPackage.package_name)}
        </Text>
        <DurationPicker durations={durations} months={months} onChange={this._setMonths} />
        <View style={styles.inset}>
          <PurchaseVoucherField
            code={typedCode}
            isDisabled={this.props.isLoading}
            onChange={this._typeCode}
            onApply={this._applyCode}
          />
          {duration && (
            <PurchaseAmount
              {...duration}
              currency={selectedPackage.currency_price}
              discount={voucher?.amount_discount ?? 0}
              startDate={startDate}
              onRemoveDiscount={this._removeVoucher}
            />
          )}
        </View>
        <PackageBenefits {...selectedPackage} />
      </>
    );
  };

  render() {
    const { title, top, isLoading, navigateBack } = this.props;
    return (
      <Container
        scrollable
        isAvoidingView
        title={title}
        onBack={navigateBack}
        isLoading={isLoading}
        scrollContentContainerStyle={styles.page}
        outsideScrollContent={() => (
          <StepButton
            text="PROCEED TO PAYMENT"
            // The spinner doesn't stop the keyboard or a screen reader, so also disable the button.
            isEnabled={Boolean(this._duration()?.price) && !isLoading}
            onPress={this._proceed}
          />
        )}
      >
        {top}
        {this._renderPackage()}
        <LoadedView {...this.state.plan} onRetry={this._plan.load}>
          {this._renderPlan}
        </LoadedView>
      </Container>
    );
  }
}

const styles = StyleSheet.create({
  page: { gap: WP4, paddingBottom: WP5 },
  package: { flexDirection: 'row', alignItems: 'center', gap: WP3, paddingTop: WP5, paddingHorizontal: WP5 },
  text: { flex: 1 },
  inset: { paddingHorizontal: WP5 },
});
