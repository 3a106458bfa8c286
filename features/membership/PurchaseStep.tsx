import { Component } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { isAccepted, outcomeOf } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { PremiumPackage } from '@/core/api/records/settingValues';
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
  /** Selects the first available package if `selectedPackage` isn't set. */
  selectsFirstPackage?: boolean;
  /** Loads the durations and prices of a package. */
  fetchPlan: (selectedPackage?: PremiumPackage) => Promise<ApiResult<Plan | undefined>>;
  /** Returns the number of months to select after a plan has loaded. `months` is the current selection. */
  preselect: (durations: readonly PricedDuration[], months?: number) => number | undefined;
  /**
   * True if some vouchers are only valid for certain packages. The member's voucher is then checked again when they select
   * another package.
   */
  rechecksVoucher?: boolean;
  onProceed: (purchase: Purchase) => void;
}

interface AppliedVoucher {
  code: string;
  /** In percent. */
  discount: number;
  /** The package for which the service has accepted the voucher. `undefined` if vouchers are valid for all packages. */
  packageName?: string;
}

interface State {
  selectedPackage?: PremiumPackage;
  plan: LoadedRecord<Plan>;
  months?: number;
  /** The text in the voucher field. It is removed when the voucher is applied, so that the member can enter another one. */
  typedCode: string;
  voucher?: AppliedVoucher;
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
    if (this.props.selectedPackage || this.props.selectsFirstPackage) void this._plan.load();
  }

  /** Returns the package for which a voucher has to be checked. `undefined` if vouchers are valid for all packages. */
  _voucherPackage = () => (this.props.rechecksVoucher ? this.state.selectedPackage?.package_name : undefined);

  /**
   * Checks a voucher for the selected package, and applies it if the service accepts it. Resolves with the discount in percent.
   * If the voucher wasn't accepted, shows the reason and resolves with `undefined`.
   */
  async _checkVoucher(code: string): Promise<number | undefined> {
    const { setLoading, isUnmounted } = this.props;
    const packageName = this._voucherPackage();
    setLoading(true);
    const response = await checkVoucher(code, { type: 'premium_user', premium_type: packageName });
    setLoading(false);
    if (isUnmounted()) return undefined;
    if (isAccepted(response) && response.result) {
      const discount = response.result.amount_discount ?? 0;
      this.setState({ voucher: { code, discount, packageName } });
      return discount;
    }
    // Only remove the applied voucher if the service has refused exactly this voucher. Keep it if there was no response, or if
    // the member has entered another code.
    const isRefused = outcomeOf(response) !== 'none';
    this.setState(({ voucher, typedCode }) =>
      isRefused && voucher?.code === code ? { voucher: undefined, typedCode: typedCode || code } : null,
    );
    alertMessage(null, response.message);
    return undefined;
  }

  _onSelectedPackage = (chosen: PremiumPackage) =>
    this.setState({ selectedPackage: chosen }, () => {
      void this._plan.reset();
      const { voucher } = this.state;
      if (voucher && this.props.rechecksVoucher) void this._checkVoucher(voucher.code);
    });

  _change = () => {
    const { selectedPackage } = this.state;
    this.props.navigateTo('PackageScreen', { selectedPackage, onSelectedPackage: this._onSelectedPackage });
  };

  _typeCode = (typedCode: string) => this.setState({ typedCode });

  _applyCode = async () => {
    const code = this.state.typedCode.trim();
    if (!code) this._removeVoucher();
    else if ((await this._checkVoucher(code)) !== undefined) this._typeCode('');
  };

  _removeVoucher = () => this.setState({ voucher: undefined });

  _setMonths = (months: number) => this.setState({ months });

  _duration(): PricedDuration | undefined {
    const { plan, months } = this.state;
    return plan.record?.durations.find((one) => one.months === months);
  }

  _proceed = async () => {
    const { selectedPackage, voucher } = this.state;
    const duration = this._duration();
    if (voucher && voucher.packageName !== this._voucherPackage()) {
      // The last check of the voucher has failed, so check it again. If its discount has changed, the member has to see the new
      // price first.
      const discount = await this._checkVoucher(voucher.code);
      if (discount !== voucher.discount || !this.props.isInFront()) return;
    }
    if (!selectedPackage || !duration) return;
    this.props.onProceed({
      voucher_code: voucher?.code ?? null,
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
              discount={voucher?.discount ?? 0}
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
    const { title, top, selectsFirstPackage, isLoading, navigateBack } = this.props;
    const { plan, selectedPackage } = this.state;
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
        {(selectedPackage || selectsFirstPackage) && (
          <LoadedView {...plan} onRetry={this._plan.load}>
            {this._renderPlan}
          </LoadedView>
        )}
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
