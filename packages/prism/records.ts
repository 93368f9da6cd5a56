import { integer, listOf, record, text } from '#platform'

class PrismConfigVersion extends record({ businessConfig: text }) {}

export class PrismConfigVersionWrap extends record({
  rc: integer,
  data: PrismConfigVersion,
  dns: listOf(text),
  dnscn: listOf(text),
}) {}

class PrismDataItem extends record({
  id: integer,
  funcType: integer,
  section: text,
  priority: text,
  keyValue: text,
}) {}

export class PrismDataWrap extends record({
  error: text,
  lan: text,
  channel: text,
  mcc: text,
  version: text,
  apkversion: text,
  osversion: text,
  pkg: text,
  aid: text,
  countryAbb: text,
  platform: text,
  count: integer,
  data: listOf(PrismDataItem),
}) {}
