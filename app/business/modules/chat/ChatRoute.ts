import { RouteManager } from '#common/route/RouteManager.ts'

/** Which conversations to open, and the one that the fan saw first. */
export interface OpenChatPageModel {
  starNpcId: string
  topicId: string | null
}

/** The ways to the chat's pages. */
export class ChatRoute {
  static showContactPage(): void {
    RouteManager.instance.jump('/chat/contact')
  }

  static showChatPage(param: OpenChatPageModel): void {
    RouteManager.instance.jumpWithParams('/chat/chat_page', { param })
  }

  /** The picture grows out of the element whose id is `heroTag`. */
  static showImagePreview(heroTag: string, imageUrl: string): void {
    RouteManager.instance.jumpWithParams('/chat/chat_page/chat_image_preview', { imageUrl, heroTag })
  }
}
