import { TABLE_COLUMNS } from './columns.ts';

/** The column names of every table that the client reads. */
export class ConfigField {
  static #instance: ConfigField | undefined;

  readonly m_pFieldNames: ReadonlyMap<string, readonly string[]> = new Map(Object.entries(TABLE_COLUMNS));

  static getInstance(): ConfigField {
    return (ConfigField.#instance ??= new ConfigField());
  }

  getFieldName(table: string): readonly string[] | undefined {
    return this.m_pFieldNames.get(table);
  }
}
