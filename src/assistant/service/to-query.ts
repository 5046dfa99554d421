import { HttpParameterCodec, HttpParams } from '@angular/common/http';

/** Angular's own leaves some marks as they are. */
const CODEC: HttpParameterCodec = {
  encodeKey: encodeURIComponent,
  encodeValue: encodeURIComponent,
  decodeKey: decodeURIComponent,
  decodeValue: decodeURIComponent,
};

/** The fields of a record become parameters of their own, a list repeats its key, and of a date only the day counts. */
export function toQuery(value: unknown, key: string): HttpParams {
  const isRecord = typeof value === 'object' && !Array.isArray(value) && !(value instanceof Date);
  return add(new HttpParams({ encoder: CODEC }), value, isRecord ? '' : key);
}

function add(query: HttpParams, value: unknown, key: string): HttpParams {
  if (value == null) return query;
  if (Array.isArray(value)) return value.reduce<HttpParams>((all, each) => add(all, each, key), query);
  if (value instanceof Date) return query.append(key, value.toISOString().slice(0, 10));
  if (typeof value !== 'object') return query.append(key, String(value));
  return Object.entries(value).reduce(
    (all, [name, field]) => add(all, field, key ? `${key}.${name}` : name),
    query,
  );
}
