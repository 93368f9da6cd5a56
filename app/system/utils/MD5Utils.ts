/*
 * Gives the MD5 digest of a text as hexadecimal digits.
 */
import { md5 } from 'js-md5'

export class MD5Utils {
  static generateMd5(text: string): string {
    return md5(text)
  }
}
