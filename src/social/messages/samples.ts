/*
 * Sets up sample states of two message windows. One sample feeds six calls through the push
 * handler and then opens the main window; the others open a window with nothing fed in.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  OnlineMessageMainView: {
    async open(game) {
      const rival = ['15◆10000001', `4◆${game.rival}`];
      // Each text opens with the number that `noticeArguments` parses to tell typed words from
      // others: '20◆2' gives 20.
      const calls: [kind: number, ...parameters: string[]][] = [
        [13, '0◆Lumo', ...rival, '20◆2'],
        [6],
        [4, '31◆1', ...rival, '0◆Lumo'],
        [11],
        [9, '23◆3'],
        [1, '16◆9001', '0◆Lumo', '20◆4', ...rival],
      ];
      for (const [push_id, ...parameters] of calls)
        lumo.OnlineMessageModule.GResPushingListenData({ push_id, parameters });
      await game.open(lumo.OnlineMessageCommand.MAIN);
    },
    allow: {
      once: { GoBtn: 'A call that was followed leaves the list.' },
      aged: { message_list: 'They call again each time.' },
    },
  },
  'OnlineMessageMainView.empty': (game) => game.open(lumo.OnlineMessageCommand.MAIN),
  MessagePushView: (game) => game.open(lumo.OnlineMessageCommand.PUSH),
};
