import { IEffectType } from '../../../anim/celebration/IEffectType.ts';
import { markup, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { green } from '../wording.ts';
import { type Employed, levelRow, starRow } from './secretaries.ts';
import { SecretaryOperateView } from './SecretaryOperateView.ts';

const TEXT = {
  starUp: 726402,
  now: 726422,
  next: 726423,
  levelTooLow: 726435,
  needs: 726436,
  unmet: 508867,
  thanks: 726508,
};

/** A star takes a level and an item, and lets her rise further. */
export class SecretaryUpgradeStarView extends SecretaryOperateView {
  protected readonly tag = 'star';

  constructor() {
    super('upgradeStar', TEXT.starUp);
  }

  override onCreate(): void {
    super.onCreate();
    const { EffectManager, IslandsCommand, IslandsModel } = lumo;
    this.tap(this.btnOperate, () => IslandsModel.GReqIslandSecretaryStarUp(IslandsModel.currentSecretaryType));
    this.hear(IslandsCommand.IslandSecretaryStar_Update, () => {
      EffectManager.startupEffect(IEffectType.IslandSecretaryUpgrade, 'star');
      this.say([TEXT.thanks], 2);
    });
  }

  protected showEmployed({ type, level, star }: Employed): void {
    const [now, next] = [starRow(type, star), starRow(type, star + 1)];
    if (!now || !next) {
      return this.showNoStep('islands.topStar', String(this.additionLines(type, levelRow(type, level), now)));
    }
    const column = (caption: number, row: typeof now): string => {
      const addition = this.additionLines(type, levelRow(type, level), row);
      return String(markup`${text(caption)} ${green(`Lv ${row.UpgradeLevel}`)}\n${addition}`);
    };
    this.starsNow.setStaffStar(now.SecretaryStar, false, true);
    this.starsNext.setStaffStar(next.SecretaryStar, false, true);
    this.lblNow.text = column(TEXT.now, now);
    this.lblNext.text = column(TEXT.next, next);
    this.showCost(next);
    const isReady = level >= next.NeedLevel;
    const unmet = isReady ? '' : markup` <color=${lumo.UIColorTypeStr.Red}>${text(TEXT.unmet)}</color>`;
    this.lblRequirement.text = String(markup`${text(TEXT.needs, next.NeedLevel)}${unmet}`);
    this.showStep(isReady ? 0 : TEXT.levelTooLow);
  }
}
