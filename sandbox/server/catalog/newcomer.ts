interface Fan {
  token: string
  isAccount: boolean
}

/** The second account that the phone offers is new here and owns nothing yet, so that empty pages can be seen. */
export const isNewcomer = (fan: Fan) => fan.token.endsWith('second-fan')

/** Guests own nothing either, so that a login takes nothing from them. */
export const hasPast = (fan: Fan) => fan.isAccount && !isNewcomer(fan)
