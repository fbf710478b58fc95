import type { Rect } from '../geometry.ts';

export type FieldKind = 'text' | 'number' | 'decimal' | 'password' | 'search';

/** How a text looks while it is typed: the same as the label that it stands over. */
export interface FieldLook {
  /** Where on the stage. */
  box: Rect;
  /** Height of the letters, in units of the stage. */
  size: number;
  colour: number;
  font: string;
  bold: boolean;
  align: 'left' | 'center' | 'right';
  lines: 'one' | 'many';
}

export interface FieldOptions {
  text: string;
  kind: FieldKind;
  /** In characters as a reader counts them; 0 for no limit. */
  maxLength: number;
  /** What stands there until something is written. */
  prompt?: string;
}

/** Who wants to know what happens to the text. */
export interface FieldListener {
  /** The text is another one now; never called for the unfinished letters of an input method. */
  changed(text: string): void;
  /** The player pressed the key that ends a line or sends. */
  entered(): void;
  /** Typing is over, by the player or by `close`. Told once. */
  closed(): void;
}

/** A text that is being typed. */
export interface Editing {
  /** Replaces the text by code. */
  write(text: string): void;
  /** Follows the label when it moves or changes its look. */
  place(look: FieldLook): void;
  close(): void;
}

/** What the platform types with. One text is edited at a time: the next one closes the one before. */
export interface TextField {
  edit(look: FieldLook, options: FieldOptions, listener: FieldListener): Editing;
}

const digitsOf = (text: string): string =>
  text.replace(/[０-９]/g, (d) => String.fromCharCode(d.charCodeAt(0) - 0xfee0)).replace(/[^0-9]/g, '');

/** Digits around one point, whichever keyboard wrote it. */
function decimalOf(text: string): string {
  const [whole, ...rest] = text.split(/[.,．。]/).map(digitsOf);
  return rest.length ? `${whole}.${rest.join('')}` : whole;
}

/** Keeps a text to what its kind and length allow. */
export function allowedText(text: string, { kind, maxLength }: Pick<FieldOptions, 'kind' | 'maxLength'>): string {
  const characters = [...(kind === 'number' ? digitsOf(text) : kind === 'decimal' ? decimalOf(text) : text)];
  return maxLength > 0 && characters.length > maxLength ? characters.slice(0, maxLength).join('') : characters.join('');
}

/** Without a browser: a test types into what is being edited. */
export class StillTextField implements TextField {
  private current: { editing: StillEditing; listener: FieldListener; options: FieldOptions } | null = null;

  edit(_look: FieldLook, options: FieldOptions, listener: FieldListener): Editing {
    this.current?.editing.close();
    const editing = new StillEditing(options.text, () => {
      if (this.current?.editing === editing) this.current = null;
      listener.closed();
    });
    this.current = { editing, listener, options };
    return editing;
  }

  /** Replaces the text, as a player would who selects it all first. False when nothing is being edited. */
  type(text: string): boolean {
    if (!this.current) return false;
    const { editing, listener, options } = this.current;
    const allowed = allowedText(text, options);
    if (allowed !== editing.text) {
      editing.write(allowed);
      listener.changed(allowed);
    }
    return true;
  }

  enter(): void {
    this.current?.listener.entered();
  }

  leave(): void {
    this.current?.editing.close();
  }
}

class StillEditing implements Editing {
  private open = true;

  constructor(
    public text: string,
    private readonly closed: () => void,
  ) {}

  write(text: string): void {
    this.text = text;
  }

  place(): void {}

  close(): void {
    if (!this.open) return;
    this.open = false;
    this.closed();
  }
}

let current: TextField = new StillTextField();

export function textField(): TextField {
  return current;
}

export function useTextField(next: TextField): void {
  current = next;
}
