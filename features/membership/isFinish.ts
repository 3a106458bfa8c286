/** Any page of the gateway's or the web site's with this in its address ends a purchase. */
export const isFinish = (url: string): boolean => url.includes('payment/finish');
