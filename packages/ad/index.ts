export { type AdCallback, TTAdSdk } from './TTAdSdk.ts'
