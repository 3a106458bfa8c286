/** Returns true if this URL marks the end of a purchase. The payment gateway and our own website both use this path. */
export const isPaymentFinished = (url: string): boolean => url.includes('payment/finish');

/**
 * Returns false if the money hasn't arrived yet. After a member has chosen a bank transfer, the payment gateway also opens the
 * finish page, with "transaction_status=pending" in its URL.
 */
export const isPaid = (finishUrl: string): boolean => !/[?&]transaction_status=(?!capture|settlement)/.test(finishUrl);
