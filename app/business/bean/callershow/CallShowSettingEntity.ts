import { integer, type JsonObject, jsonObject, key, record, text } from '#platform'
import { CallShowEntity } from './CallShowEntity.ts'
import { CallShowRingtoneEntity } from './CallShowRingtoneEntity.ts'

/** A caller show that is set on this phone; without a phone number it shows for every caller. */
export class CallShowSettingEntity extends record({
  id: integer,
  showId: text,
  targetPhoneNum: text,
  ringId: integer,
  showEntity: key('showEntity', CallShowEntity),
  ringtoneEntity: key('ringEntity', CallShowRingtoneEntity),
  /** 1 switched on, 0 off. */
  status: integer,
}) {
  static override fromJson<T>(this: new () => T, json: unknown): T
  static override fromJson(json: unknown): CallShowSettingEntity {
    const from = jsonObject.fromJson(json ?? {})
    const setting = super.fromJson(from) as CallShowSettingEntity
    if (Object.keys(from).length === 0) return setting
    setting.showEntity ??= new CallShowEntity()
    setting.ringtoneEntity ??= new CallShowRingtoneEntity()
    setting.status ??= 1
    return setting
  }

  override toJson(): JsonObject {
    return { ...super.toJson(), status: this.status ?? 1 }
  }
}
