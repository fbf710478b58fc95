/** Writes fields of a record ahead of the server's answer, and gives the way to take that back. */
export function amend<Kept extends object>(record: Kept | undefined, fields: Partial<Kept>): () => void {
  if (!record) return () => {};
  const before = Object.fromEntries(Object.keys(fields).map((name) => [name, record[name as keyof Kept]]));
  Object.assign(record, fields);
  return () => void Object.assign(record, before);
}
