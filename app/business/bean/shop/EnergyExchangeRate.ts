import { integer, number, record, text } from '#platform'

/** An offer of the energy shop: so many coins for so much energy. */
export class EnergyExchangeRate extends record({
  fromAmount: number,
  fromType: text,
  id: integer,
  icon: text,
  toAmount: number,
  toType: text,
}) {}
