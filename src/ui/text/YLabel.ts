import { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';

/** A label that takes its text from the text table. */
export class YLabel extends Label {
  /** The text's number; 0 leaves the text as it is. */
  set alan(id: number) {
    if (id > 0) this.text = lumo.Language.getLanguageNum(id);
  }
}
