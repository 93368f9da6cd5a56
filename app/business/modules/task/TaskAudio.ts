import { playSound } from '#system/utils/playSound.ts'

/** What the fan hears when energy or coins arrive. */
export class TaskAudio {
  static playAudio(): void {
    playSound('shop_audio_reached')
  }
}
