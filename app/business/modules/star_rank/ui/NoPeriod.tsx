/*
 * Fills an empty list with a promise of the next period.
 */
import { BasePageEmptyWidget } from '#common/ui/holder/BasePageEmptyWidget.tsx'

export const NoPeriod = () => <BasePageEmptyWidget emptyText="活动即将开始，敬请期待哟！" />
