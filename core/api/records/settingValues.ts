import { listOf, readFields, readFlag, readId, readNumber, readText, recordOf } from '@/core/util/read';
import type { Id } from '@/core/util/read';

/** One package of the premium membership: "premium_member" / "package". */
export interface PremiumPackage {
  package_name: string;
  /** Of one month. */
  price: number;
  /** Stands before every price. */
  currency_price: string;
  /** `icon` is a picture's address. */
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

/** What a package costs for some months: "premium_member" / "price", asked with its `package`. */
interface PremiumPackagePrice {
  /** Begins with the number of months. */
  duration: string;
  discount_price: number;
  /** What one saves, as it is shown; may be empty. */
  discount: string;
}

const readPrices = listOf(
  recordOf<PremiumPackagePrice>({ duration: readText, discount_price: readNumber, discount: readText }),
);

export const readPremiumPackagePrices = (value: unknown) => readPrices(readFields(value).package);

/** A way to pay. */
export interface PaymentChannel {
  /** Sent with the order. */
  payment_channel: string;
  logo: string;
  /** Its name; may be empty. */
  bank: string;
}

/** "payment" / "payment_channel" */
export interface PaymentChannels {
  gopay: readonly PaymentChannel[];
  bank_transfer: readonly PaymentChannel[];
}

const readChannels = listOf(recordOf<PaymentChannel>({ payment_channel: readText, logo: readText, bank: readText }));

export const readPaymentChannels = recordOf<PaymentChannels>({ gopay: readChannels, bank_transfer: readChannels });

/** How long a project may stay published: "ads" / "post_duration". */
export interface PostDurationOption {
  duration: string;
  is_premium: boolean;
}

export const readPostDurations = listOf(recordOf<PostDurationOption>({ duration: readText, is_premium: readFlag }));

/** A shelf of podcast albums: "vc_album" / "category". */
export interface AlbumCategory {
  id_vc_album_category: Id;
  category_name: string;
  /** May be empty. */
  bg_image: string;
}

export const readAlbumCategories = listOf(
  recordOf<AlbumCategory>({ id_vc_album_category: readId, category_name: readText, bg_image: readText }),
);

/** Over the home of a feature; either may be empty: "ads" / "velumo_connect". */
export interface FeatureTitles {
  title: string;
  subtitle: string;
}

export const readFeatureTitles = recordOf<FeatureTitles>({ title: readText, subtitle: readText });
