import { listOf, readFields, readFlag, readId, readNumber, readText, recordOf } from '@/core/util/read';
import type { Id } from '@/core/util/read';

/** A premium package, from the setting "premium_member" with the key "package". */
export interface PremiumPackage {
  package_name: string;
  /** The price for one month. */
  price: number;
  /** The currency that is shown before every price, for example "IDR". */
  currency_price: string;
  /** `icon` is the URL of a picture. */
  benefit: readonly { name: string; icon: string }[];
}

export const readPremiumPackages = listOf(
  recordOf<PremiumPackage>({
    package_name: readText,
    price: readNumber,
    currency_price: readText,
    benefit: listOf(recordOf<{ name: string; icon: string }>({ name: readText, icon: readText })),
  }),
);

/**
 * The price of a premium package for a number of months, from the setting "premium_member" with the key "price". The request
 * for this setting must also contain the name of the package, because each package has its own prices.
 */
interface PremiumPackagePrice {
  /** A text that begins with the number of months, for example "3 Bulan" (3 months). */
  duration: string;
  discount_price: number;
  /** The discount as text, such as "Hemat 10%" (save 10%). Can be empty. */
  discount: string;
}

const readPrices = listOf(recordOf<PremiumPackagePrice>({ duration: readText, discount_price: readNumber, discount: readText }));

export const readPremiumPackagePrices = (value: unknown) => readPrices(readFields(value).package);

export interface PaymentChannel {
  /** The value that is sent with the order. */
  payment_channel: string;
  logo: string;
  /** The name of the payment method. If it is empty, the screen shows `payment_channel`. */
  bank: string;
}

/** All payment methods, from the setting "payment" with the key "payment_channel". */
export interface PaymentChannels {
  gopay: readonly PaymentChannel[];
  bank_transfer: readonly PaymentChannel[];
}

const readChannels = listOf(recordOf<PaymentChannel>({ payment_channel: readText, logo: readText, bank: readText }));

export const readPaymentChannels = recordOf<PaymentChannels>({ gopay: readChannels, bank_transfer: readChannels });

/** How long a project can stay published, from the setting "ads" with the key "post_duration". */
export interface PostDurationOption {
  duration: string;
  is_premium: boolean;
}

export const readPostDurations = listOf(recordOf<PostDurationOption>({ duration: readText, is_premium: readFlag }));

/** A category of podcast albums, from the setting "vc_album" with the key "category". */
export interface AlbumCategory {
  id_vc_album_category: Id;
  category_name: string;
  /** Can be empty. */
  bg_image: string;
}

export const readAlbumCategories = listOf(
  recordOf<AlbumCategory>({ id_vc_album_category: readId, category_name: readText, bg_image: readText }),
);
