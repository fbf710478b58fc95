import type { Player } from '../../../practice/Player.ts';
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

const young = {
  like: 'unattended',
  arrange: (player: Player) => void (player.role.secretary_id = 3),
} as const;

/** The guide looks at the first map a moment after it has come. */
async function awake(game: Visitor): Promise<void> {
  while (!lumo.TaskGuide.map_block_list_resp) await game.wait(100);
  await game.wait(100);
}

/** Hears so many lines of the open dialogue to their end, once its people are there. */
async function hear(game: Visitor, lines: number): Promise<void> {
  const dialogue = game.view('GuidanceDialogue');
  while (!dialogue.TalkGroup.visible) await game.wait(50);
  for (let line = 1; line <= lines; line++) {
    if (!dialogue.NextIcon.visible) dialogue.onClick();
    await game.wait(50);
    if (line < lines) dialogue.onClick();
  }
}

const dialogue = (guide: number, lines: number) => async (game: Visitor) => {
  await awake(game);
  Object.assign(lumo.TaskData, { CurrTaskGuidanceId: guide, CurrTaskGuidanceStep: 1 });
  lumo.TaskGuide.hideArrow();
  lumo.AppMediator.app().popUpLevel.addChild(new lumo.GuidanceDialogue());
  await hear(game, lines);
};

export const samples: Samples = {
  GuidanceDialogue: { ...young, open: dialogue(99999, 1) },
  'GuidanceDialogue.reply': { ...young, open: dialogue(1001, 2) },
  'GuidanceDialogue.investor': { open: dialogue(25001, 3) },
  GuidanceTalk: {
    ...young,
    async open(game) {
      lumo.TaskData.CreateShopType = 1004;
      lumo.UpManager.popView(new lumo.GuidanceTalk(), '', lumo.UpManager.STYLE_FULL);
      await game.wait(500);
      game.view('GuidanceTalk').onClick();
    },
  },
};
