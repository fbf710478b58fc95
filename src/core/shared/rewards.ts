import { lumo } from '../../lumo.ts';

/** Message type T has its texts under this + 100 × T: 1 the title, 2 a mail's brief, 11 the detail. */
export const SecretaryLangBaseNum = 10000000;

interface Picture {
  material: string;
  source: string;
}

/** Pictures of attachments that are no real items: material, "_" and source. */
export const SecretaryItemResMap = {
  1: { material: 'FCommon', source: 'Cash' },
  2: { material: 'FCommon', source: 'Silver' },
  3: { material: 'FCommon', source: 'Gold' },
  4: { material: 'FCommon', source: 'BindingGold' },
  5: { material: 'FCommon', source: 'PersonalCash' },
  6: { material: 'FCommonEx1', source: 'impeach' },
  7: { material: 'FCommonEx1', source: 'impeach' },
  8: { material: 'FPersonalCW', source: 'Gold' },
  50: { material: 'Car', source: '' },

  /** The number of a car's picture, from the attachment's arguments. */
  GetCarImageName(args: string): string {
    return String(Number(lumo.NetArgDecoder.DecodeMutiParam(args)[2]) % 50);
  },
} satisfies { [itemId: number]: Picture; GetCarImageName: (args: string) => string };

/** Money keys of rewards in the static tables; `lan` counts from the text of "no money". */
export const ActivityRechargeConfig = {
  cash: { item_id: 1, lan: 1 },
  silver: { item_id: 2, lan: 2 },
  gold: { item_id: 3, lan: 3 },
  bindingGold: { item_id: 4, lan: 4 },
  personalCash: { item_id: 5, lan: 5 },
  electionVote: { item_id: 6, lan: 6 },
  impeachVote: { item_id: 7, lan: 7 },
};
