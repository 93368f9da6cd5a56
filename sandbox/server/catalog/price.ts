import type { Fan } from '../World.ts'

export type Price = 'free' | 'ad' | `${number} energy` | `${number} coin`

/** A price as the server writes it. */
export function priceOf(price: Price): { type: string; amount: number } {
  const [amount, type] = price.split(' ')
  return type ? { type, amount: Number(amount) } : { type: amount, amount: 0 }
}

/** Takes the price from the fan's balance; answers false when it is too much. What an advert pays for costs nothing. */
export function pay(fan: Fan, price: Price): boolean {
  const { type, amount } = priceOf(price)
  return type === 'energy' || type === 'coin' ? fan.pay(type, amount) : true
}
