import { figure } from '../../core/words.ts';
import type { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { Component } from '../../engine/kit/Component.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { skin, type AnySkin } from '../../engine/skin/skin.ts';
import { clock } from '../../engine/time/Clock.ts';
import { lumo } from '../../lumo.ts';
import { colours, fill } from '../skins/look.ts';

/** So much of one of the player's moneys; or of anything else, with its picture and how much of it there is. */
export type Price =
  | { money: number; amount: number; reason?: MoneyEvent }
  | { icon: string; amount: number; have?: number };

/** Where the price itself depends on what the player has, a function finds it: it is asked again and again. */
export type Offer = Price | null | (() => Price);

/** Balances change in many ways and tell nobody, so they are looked at this often, in milliseconds. */
const WATCH = 500;

/** A price with its picture, red for as long as the player cannot pay it. Hidden while there is none. */
export class Cost extends Component {
  declare picture: Image;
  declare figure: Label;
  private find: () => Price | null = () => null;
  private _price: Price | null = null;
  private cancelWatch: (() => void) | null = null;

  constructor() {
    super();
    this.takeUsualSkin();
    this.visible = false;
  }

  protected override usualSkin(): AnySkin {
    return look;
  }

  get price(): Price | null {
    return this._price;
  }

  set price(price: Offer) {
    this.find = typeof price === 'function' ? price : () => price;
    this.visible = price !== null;
    this.watch();
  }

  get isMet(): boolean {
    const price = this._price;
    if (!price || price.amount <= 0) return true;
    if (!('money' in price)) return (price.have ?? Infinity) >= price.amount;
    // Gold stands in for binding gold, whatever it is spent on.
    if (price.money === MoneyTypeConfig.MTC_BINDING_GOLD) {
      return lumo.MoneyManager.CheckMoney(MoneyTypeConfig.MTC_GOLD, price.amount);
    }
    return lumo.MoneyManager.CheckMoney(price.money, price.amount, price.reason);
  }

  private watch(): void {
    this.cancelWatch?.();
    const price = (this._price = this.find());
    this.cancelWatch = this.stage && price ? clock.after(WATCH, () => this.watch()) : null;
    if (!price) return;
    const amounts = 'have' in price && price.have !== undefined ? [price.have, price.amount] : [price.amount];
    this.picture.source = 'money' in price ? moneyPicture(price.money) : price.icon;
    this.figure.text = amounts.map(figure).join(' / ');
    this.figure.textColor = this.isMet ? colours.text : colours.unmet;
  }

  protected override onEnterStage(): void {
    super.onEnterStage();
    this.watch();
  }

  protected override onLeaveStage(): void {
    super.onLeaveStage();
    this.cancelWatch?.();
  }
}

/** The business competition is paid in points, whatever money a price names. */
function moneyPicture(money: number): string {
  return lumo.SceneData.inBcMap ? 'FActivity_BcConsumePoint_png' : lumo.Utils.getCoinIconSrc(money);
}

/** On a button the price lies on a light pill, where red can be read whatever the button's colour. */
const look = skin<Cost>(({ Group, Image, Row, Icon, Heading }) => (
  <Group>
    <Image source="FCommon_Pill_png" alpha={0.92} {...fill} visible={false} states={{ onButton: { visible: true } }} />
    <Row gap={6} horizontalAlign="center" {...fill} states={{ onButton: { left: 8, right: 12, top: 3, bottom: 3 } }}>
      <Icon part="picture" size={36} states={{ onButton: { width: 28, height: 28 } }} />
      <Heading part="figure" fit="shrink" states={{ onButton: { size: 22 } }} />
    </Row>
  </Group>
));
