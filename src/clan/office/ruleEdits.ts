/** The text with which a new rule begins. */
export const NEW_RULE = 301102;

export enum RuleChange {
  Saved,
  Delete,
  Modify,
  Add,
}

/** What the rules' panel hears from its rows, and from the server. */
export interface RuleEdit {
  type: RuleChange;
  index?: number;
  rule?: string;
}

/** A row of the rules' list. One without a rule stands for the button that adds another. */
export interface RuleRow {
  rule: string | null;
  /** The only rule cannot be deleted. */
  isOnly?: boolean;
}
