import type { Endpoint } from '@/core/api/endpoint';
import { getPaymentList } from '@/core/api/endpoints/membership';
import { isAccepted } from '@/core/api/envelope';
import type { PaymentHistoryItem, PlacedOrder } from '@/core/api/records/paymentOrder';
import type { Id } from '@/core/util/read';

async function ordersOf(id_user: Id | undefined): Promise<readonly PaymentHistoryItem[]> {
  const { data } = await getPaymentList({ id_user });
  return isAccepted(data) ? data.result : [];
}

/**
 * For a screen that places an order. Its answer may be lost though it has arrived: the next try then looks for it first,
 * and takes it in place of a second one.
 */
export function orderOnce(idUser: Id | undefined) {
  let before: ReadonlySet<string> | undefined;
  let isUnsure = false;

  return <P>(endpoint: Endpoint<P, PlacedOrder>): Endpoint<P, PlacedOrder> =>
    async (order) => {
      if (!before || isUnsure) {
        const orders = await ordersOf(idUser);
        const arrived = before && orders.find(({ order_id: id }) => !before?.has(id));
        if (arrived) {
          const { payment_midtrans } = arrived;
          return { status: 200, data: { code: 200, result: { redirect_payment: payment_midtrans, payment_midtrans } } };
        }
        before = new Set(orders.map(({ order_id: id }) => id));
      }
      isUnsure = true;
      const response = await endpoint(order);
      isUnsure = false;
      return response;
    };
}
