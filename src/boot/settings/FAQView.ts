/*
 * Lists numbered questions with their answers. The view turns a count from the configuration into
 * entries that hold only text keys and a picture name, and each row looks its texts up when it
 * receives its entry.
 */
import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { List } from '../../engine/kit/List.ts';
import { CommonView } from '../../ui/panel/CommonView.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { lumo } from '../../lumo.ts';

const QUESTIONS = 15100000;
const ANSWERS = 15200000;
/** Later questions have the same one. */
const PICTURES = 11;

/** Text keys of a question and its answer, and what they are about. */
interface FaqEntry {
  picture: string;
  question: number;
  answer: number;
}

/** What players often ask. */
export class FAQView extends CommonView {
  declare list: List;

  constructor() {
    super();
    this.initApp('sSecretary/SecretaryFAQSkin');
  }

  override onCreate(): void {
    super.onCreate();
    // Without the setting the count is 0 and the list stays empty.
    const count = Number(lumo.Config.System.Faq_Num?.Value ?? 0);
    this.list.virtual = false;
    // FAQItem is declared further down, which works because this line runs only after the whole
    // module has been evaluated.
    this.list.rowClass = FAQItem;
    // Keys count from 1: the first entry gets 15100001, 15200001 and FFaq_1_png, while the
    // twelfth, at index 11, is the first to get FCommon_Help_png.
    this.list.dataSource = Array.from({ length: count }, (_, i) => ({
      picture: i < PICTURES ? `FFaq_${i + 1}_png` : 'FCommon_Help_png',
      question: QUESTIONS + i + 1,
      answer: ANSWERS + i + 1,
    }));
  }
}

/** One question with its answer. */
export class FAQItem extends ListItemRenderer<FaqEntry> {
  declare topic: Image;
  declare Title: Label;
  declare Message: Label;

  protected override usualSkin() {
    return lumo.SecretaryFaqTitleItemSkin;
  }

  protected override dataChanged(): void {
    // A row without data keeps what it showed before.
    if (!this.data) return;
    this.topic.source = this.data.picture;
    this.Title.text = text(this.data.question);
    this.Message.text = text(this.data.answer);
  }
}
