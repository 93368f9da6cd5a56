declare module 'hls.js/light' {
  export { BaseLoader, default } from 'hls.js'
}
