/** A value for a query string. What is escaped already stays as it is, so nothing is escaped twice. */
export function queryValue(value: unknown): string {
  const text = String(value ?? '').replace(/\p{Cs}/gu, '\ufffd');
  return text.replace(/%[\da-f]{2}|[^%]+|%/gi, (part) =>
    /^%[\da-f]{2}$/i.test(part) ? part : encodeURIComponent(part),
  );
}

/** Parameters to append to a query: "&key=value" for each, in order. */
export function queryTail(values: Iterable<readonly [string, unknown]>): string {
  return Array.from(values, ([key, value]) => `&${queryValue(key)}=${queryValue(value)}`).join('');
}
