/*
 * Fills in a secretary's picture, name, character, hobby and skill, then has StampedPapers bring
 * the papers up and stamp them. The caller's callback is kept by SetData and runs after the scene
 * has closed.
 */
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { lumo } from '../../lumo.ts';
import type { Secretary } from '../../secretary/hub/secretaries.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { StampedPapers } from './StampedPapers.ts';

type Newcomer = Pick<Secretary, 'index' | 'sex' | 'skill_id'> & { callback?: () => void };

const TEXT = { name: 111931, character: 111932, hisHobby: 111933, herHobby: 111934 };
const SWING = 56;

/**
 * The caption stays outside the font tag and keeps the colour of its line; only the words after it
 * turn grey.
 */
const entry = (caption: number, words: string): string => `${text(caption)}<font color='#635b5c'>${words}</font>`;

/** A new secretary's papers come up, and are stamped. */
export class EffectEmploySec extends StampedPapers<Newcomer> {
  declare contentGroup: Group;
  declare img_Show: Image;
  declare Lbl_name: Rich;
  declare Lbl_charactor: Rich;
  declare Lbl_feature: Rich;
  declare Lbl_skill: Rich;
  declare img_mark: Group;

  private callback?: () => void;

  constructor() {
    super('role/EffectEmploySecSkin');
  }

  override SetData({ index, sex, skill_id, callback }: Newcomer): void {
    const { figure, name, character, hobby, skill } = lumo.SSecretary.introduce(index, skill_id);
    this.img_Show.source = figure;
    this.Lbl_name.text = entry(TEXT.name, name);
    this.Lbl_charactor.text = entry(TEXT.character, character);
    // Only a sex of 1 gets his caption; every other value gets hers.
    this.Lbl_feature.text = entry(sex === 1 ? TEXT.hisHobby : TEXT.herHobby, hobby);
    this.Lbl_skill.text = skill;
    this.callback = callback;
  }

  override StartEffect(): void {
    super.StartEffect();
    // Read before the stamp moves, so that it lands where the skin put it: from 560 it swings to
    // 616 while raised, and back to 560.
    const { x } = this.img_mark;
    this.stampPapers(
      this.contentGroup,
      this.img_mark,
      (stamp) => stamp.orderToX(x + SWING),
      (stamp) => stamp.orderToX(x),
    );
  }

  protected override afterClose(): void {
    this.callback?.();
  }
}
