import type { Row } from '../../core/tables/Config.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';

/** Where a button stands in its row. */
export enum IBlockCheckMark {
  START = 0,
  CENTER = 1,
  END = 2,
}

const WIDTH = 120;

/** One size of a shop. Its view states are "up", "down" for the chosen one, and "disabled". */
export class BlockCheckMark extends CComponent {
  declare imgBack: Image;
  declare lblText: Label;
  declare lblEnv: Label;

  sizeId = 1;
  sizeWidth = 1;
  sizeHeight = 1;
  needCompanyLv = 0;
  callback: ((button: BlockCheckMark) => void) | null = null;
  thisArg: unknown = null;

  protected override usualSkin(): AnySkin {
    return lumo.BlockCheckMarkSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this, () => this.callback?.call(this.thisArg, this), { spring: true });
    this.atEnd(() => (this.callback = this.thisArg = null));
  }

  set size({ SizeId, SizeWidth, SizeHeight }: Row<'BuildingSize'>) {
    [this.sizeId, this.sizeWidth, this.sizeHeight] = [SizeId, SizeWidth, SizeHeight];
    this.setEnvText(`${SizeWidth}×${SizeHeight}`);
  }

  set text(text: string) {
    this.lblText.text = text;
  }

  /** The buttons of a row form one bar, rounded at its ends. */
  set state(place: IBlockCheckMark) {
    const ends: Record<number, string> = {
      [IBlockCheckMark.START]: 'FSceneOper_SizeStart_png',
      [IBlockCheckMark.CENTER]: 'FSceneOper_SizeCenter_png',
    };
    this.imgBack.source = ends[place] ?? 'FSceneOper_SizeEnd_png';
  }

  /** The small line below the caption. */
  setEnvText(text: string, colour?: number): void {
    this.lblEnv.text = text;
    if (colour !== undefined) this.lblEnv.textColor = colour;
  }

  getWidth(): number {
    return WIDTH;
  }

  get isOpen(): boolean {
    return lumo.RoleData.CompanyLevel >= this.needCompanyLv;
  }
}

/** The same button, under the name by which the grid knows it. */
export class BlockRadioItem extends BlockCheckMark {}
