import { ChatList } from '#business/bean/chat/ChatList.ts'
import { ChatTopicPackage } from '#business/bean/chat/ChatTopicPackage.ts'
import { FileCache } from '#common/http/FileCache.ts'
import { http } from '#common/http/HttpRequest.ts'
import { raw } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'

const failed = (reason: unknown) => {
  LogUtil.error({ tag: 'ChatRequest', msg: `getTopic(), error:${reason}` })
  return null
}

export class ChatRequest {
  static chatList = () => http.get('/api/v1/a/chat/list', ChatList)

  /** `messageIds` are those the fan has reached, joined by ",". */
  static saveRecord = (starId: string, topicId: string, messageIds: string) =>
    http.post('/api/v1/a/chat/record', raw, { npc_id: starId, topic_id: topicId, message_id: messageIds })

  /** The script of a conversation, or null when it can't be had. */
  static async getTopicPackage(url: string | null): Promise<ChatTopicPackage | null> {
    if (!url) return failed('url is empty')
    try {
      const file = await FileCache.getSingleFile(url)
      try {
        const script = ChatTopicPackage.fromJson(JSON.parse(await file.text()))
        if (!script.messageList?.length) throw new Error('no messages')
        return script
      } catch (error) {
        // Else a page that a hotel's network sent in its place would stay for a week.
        await FileCache.remove(url)
        throw error
      }
    } catch (error) {
      return failed(error)
    }
  }
}
