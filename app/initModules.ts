import { TaskInit } from '#business/model/task/TaskInit.ts'
import { CustomPageInit } from '#business/modules/custom_page/CustomPageInit.ts'
import { MallInit } from '#business/modules/mall/MallInit.ts'
import { SourceHanSansFont } from '#common/ui/text/SourceHanSansFont.ts'

/** What each feature prepares before its first page, one after the other. */
export async function initModules(): Promise<void> {
  for (const module of [TaskInit, CustomPageInit, MallInit, SourceHanSansFont]) await module.init()
}
