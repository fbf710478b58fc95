/** Fills the next "%s" or "%d" with each value. A text may hold placeholders itself: they take the values after it. */
export function stringFormatArr(format: string, values: readonly unknown[]): string {
  return values.reduce<string>((text, value) => text.replace(/%[sd]/, () => String(value)), format);
}

export function stringFormat(format: string, ...values: unknown[]): string {
  return stringFormatArr(format.replaceAll('%%', '%'), values);
}

type MaybeText = string | null | undefined;

function measure(text: string, width: (unit: string) => number): number {
  // By UTF-16 unit, not by character: the server counts names the same way.
  return text.split('').reduce((length, unit) => length + width(unit), 0);
}

export function getStringLength(text: string): number {
  return measure(text, (unit) => (unit > '\u00ff' ? 2 : 1));
}

export function checkStringLength(text: string): number {
  return measure(text, (unit) => (unit > '\u00ff' ? 3 : 1));
}

export function getStringBytesLengthSpecial(text: MaybeText): number {
  return measure(text ?? '', (unit) => (isChinese(unit) ? 3 : 1));
}

export function getStringTrueLength(text: string): number {
  return text.length;
}

/** Shortens a text to about the room of n letters; an ideograph takes the room of two. */
export function stringBeautySub(text: string, n: number): string {
  const start = text.slice(0, n);
  const ideographs = start.match(/[\u4e00-\u9fa5]/g)?.length ?? 0;
  return start.slice(0, Math.max(1, n - ideographs));
}

export function isChinese(text: MaybeText): boolean {
  return /^[\u0391-\uffe5]+$/.test(trim(text) ?? '');
}

export function isEnglishUpper(text: MaybeText): boolean {
  return /^[A-Z]+$/.test(trim(text) ?? '');
}

export function trim<T extends MaybeText>(text: T): T {
  return text?.trim() as T;
}

export function ltrim<T extends MaybeText>(text: T): T {
  return text?.trimStart() as T;
}

export function rtrim<T extends MaybeText>(text: T): T {
  return text?.trimEnd() as T;
}
