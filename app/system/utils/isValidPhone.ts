/** Whether it can be the number of a Chinese mobile phone. */
export const isValidPhone = (text: string): boolean => /^1[2-9]\d{9}$/.test(text)
