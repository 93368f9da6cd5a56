/** The server's numbers for where an order stands. */
export const OrderStatus = {
  cancelled: 0,
  unpaid: 10,
  paid: 20,
  shipped: 30,
  refunded: 40,
  returned: 50,
} as const
