import { integer, record, text } from '#platform'

/** An entry of the region file: each province is followed by its cities, each city by its districts. */
export class CityBean extends record({
  code: text,
  name: text,
  /** 1 province, 2 city, 3 district. */
  level: integer,
}) {}
