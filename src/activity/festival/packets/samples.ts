import { chooseSeason, type Player } from '../../../../practice/kit/index.ts';
import type { World } from '../../../../practice/world.ts';
import { type Samples, Stuck } from '../../../../tests/tour/sample.ts';
import { lumo } from '../../../lumo.ts';
import { RedPacketState } from './RedPacketData.ts';

const inWinter = (_: Player, world: World): void => chooseSeason(world, 'winter');

export const samples: Samples = {
  RedPacketMainView: { arrange: inWinter, open: (game) => game.open(lumo.ActivityCommand.RedPacketView_Open) },
  RedPacketResultPanel: {
    arrange: inWinter,
    open(game) {
      const { RedPacketData } = lumo;
      const isOver = (packet: (typeof RedPacketData.redPacketList)[number]) =>
        RedPacketData.stateOf(packet) === RedPacketState.HasOver;
      const packet = RedPacketData.redPacketList.find(isOver);
      if (!packet) throw new Stuck('no packet is over yet');
      return game.open(lumo.ActivityCommand.RedPacketResultView_Open, { packet });
    },
    allow: { aged: { RedPacketResultPanel: 'The first packet of another day is another one.' } },
  },
};
