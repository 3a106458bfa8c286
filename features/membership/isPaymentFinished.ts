/** Returns true if this URL marks the end of a purchase. The payment gateway and our own website both use this path. */
export const isPaymentFinished = (url: string): boolean => url.includes('payment/finish');
