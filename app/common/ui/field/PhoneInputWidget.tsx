import { TextField, type TextFieldProps } from './TextField.tsx'

/** Takes the digits of a mobile number, or of another number with a `max` of its own. */
export function PhoneInputWidget(props: Omit<TextFieldProps, 'allows' | 'lines'>) {
  return <TextField max={11} inputMode="numeric" autoComplete="tel-national" {...props} allows={/[0-9]/} />
}
