import { RouteToPage } from '#common/route/RouteToPage.ts'

/** Which conversations to open, and the one that the fan saw first. */
export interface OpenChatPageModel {
  starNpcId: string
  topicId: string | null
}

/** The ways to the chat's pages. */
export class ChatRoute {
  static showContactPage(): void {
    RouteToPage.toPage('/chat/contact')
  }

  static showChatPage(param: OpenChatPageModel): void {
    RouteToPage.toPage('/chat/chat_page', { params: { param } })
  }

  /** The picture grows out of the element whose id is `heroTag`. */
  static showImagePreview(heroTag: string, imageUrl: string): void {
    RouteToPage.toPage('/chat/chat_page/chat_image_preview', { params: { imageUrl, heroTag } })
  }
}
