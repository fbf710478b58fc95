import { IEffectType } from '../../../anim/celebration/IEffectType.ts';
import { markup, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { type Employed, levelRow, starRow } from './secretaries.ts';
import { SecretaryOperateView } from './SecretaryOperateView.ts';

const TEXT = { levelUp: 726403, level: 726420, atStarsCap: 726433, littleImpression: 726434, thanks: 726507 };

/** A level takes her impression and an item, as far as her stars allow. */
export class SecretaryUpgradeLevelView extends SecretaryOperateView {
  protected readonly tag = 'level';

  constructor() {
    super('upgradeLevel', TEXT.levelUp);
  }

  override onCreate(): void {
    super.onCreate();
    const { EffectManager, IslandsCommand, IslandsModel } = lumo;
    this.tap(this.btnOperate, () => IslandsModel.GReqIslandSecretaryLevelUp(IslandsModel.currentSecretaryType));
    this.hear(IslandsCommand.IslandSecretaryLevel_Update, () => {
      EffectManager.startupEffect(IEffectType.IslandSecretaryUpgrade, 'level');
      this.say([TEXT.thanks], 1);
    });
  }

  protected showEmployed({ type, level, star, exp }: Employed): void {
    const [next, stars] = [levelRow(type, level + 1), starRow(type, star)];
    const column = (at: number): string =>
      String(markup`${text(TEXT.level)}Lv ${at}\n${this.additionLines(type, levelRow(type, at), stars)}`);
    if (!next) return this.showNoStep('islands.topLevel', column(level));
    this.lblNow.text = column(level);
    this.lblNext.text = column(level + 1);
    this.showCost(next);
    const isCapped = level >= (stars?.UpgradeLevel ?? 0);
    this.showStep(exp < next.NeedImpression ? TEXT.littleImpression : isCapped ? TEXT.atStarsCap : 0);
  }
}
