/** A picture of the sandbox, by its base name. */
export const mediaUrl = (name: string) => `/~sandbox/media/${name}.webp`
