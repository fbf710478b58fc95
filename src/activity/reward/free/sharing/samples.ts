import { hostGifts } from '../../../../../practice/activity/freeSharing.ts';
import { chooseSeason } from '../../../../../practice/kit/index.ts';
import type { Samples } from '../../../../../tests/tour/sample.ts';
import { lumo } from '../../../../lumo.ts';
import { WanBaShareType } from './WanBaShareType.ts';

export const samples: Samples = {
  ActivitySharePanel: {
    arrange: (_, world) => chooseSeason(world, 'fairs'),
    open: (game) => game.open(lumo.ActivityCommand.ActivitySharePanel),
  },
  ActivityWeiduan: {
    arrange: (player) => void (hostGifts(player).shortcut = 1),
    open: (game) => game.open(lumo.ActivityCommand.ActivityWeiduan),
  },
  WanBaShare: {
    open: (game) =>
      game.open(lumo.ActivityCommand.WanBaShare, { Type: WanBaShareType.Company, Condition: 10, Finish: false }),
  },
  'WanBaShare.claim': {
    arrange: (player) => void (hostGifts(player).moments['2:2002'] = 1),
    async open(game) {
      lumo.AppConfig.PLATFORM = 'weixin';
      await game.open(lumo.ActivityCommand.WanBaShare, {
        Type: WanBaShareType.Building,
        Condition: 2002,
        Finish: true,
      });
    },
    stays: 'The reward must be claimed.',
    allow: { aged: { m_pCloseBtn: 'It comes once a claim has failed.' } },
  },
};
