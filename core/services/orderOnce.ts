import type { Endpoint } from '@/core/api/endpoint';
import { getPaymentList } from '@/core/api/endpoints/membership';
import { isAccepted } from '@/core/api/envelope';
import type { PaymentHistoryItem, PlacedOrder } from '@/core/api/records/paymentOrder';
import type { Id } from '@/core/util/read';

/** Nothing when the service refuses to tell. */
async function ordersOf(id_user: Id | undefined): Promise<readonly PaymentHistoryItem[] | undefined> {
  const { data } = await getPaymentList({ id_user });
  return isAccepted(data) ? data.result : undefined;
}

/**
 * For a screen that places an order. Its answer may be lost though it has arrived: the next try then looks for it first,
 * and takes it in place of a second one.
 */
export function orderOnce(idUser: Id | undefined) {
  /** The orders before the one whose answer was lost; nothing while no answer is missing. */
  let before: ReadonlySet<string> | undefined;

  return <P>(endpoint: Endpoint<P, PlacedOrder>): Endpoint<P, PlacedOrder> =>
    async (order) => {
      if (before) {
        // Without this list there is no second try: it might cost twice.
        const arrived = (await ordersOf(idUser))?.find(({ order_id: id }) => !before?.has(id));
        if (arrived) {
          before = undefined;
          const { payment_midtrans } = arrived;
          return { status: 200, data: { code: 200, result: { redirect_payment: payment_midtrans, payment_midtrans } } };
        }
      } else {
        const orders = await ordersOf(idUser).catch(() => undefined);
        before = orders && new Set(orders.map(({ order_id: id }) => id));
      }
      const response = await endpoint(order);
      before = undefined;
      return response;
    };
}
