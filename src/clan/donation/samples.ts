import { parkCar } from '../../../practice/cars/carport.ts';
import { membership } from '../../../practice/clan/membership.ts';
import { seatAs } from '../../../practice/clan/posts.ts';
import { give, MoneyEvent, type Player } from '../../../practice/kit/index.ts';
import type { Sample, Samples } from '../../../tests/tour/sample.ts';
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { lumo } from '../../lumo.ts';

const { VicePresident, Director, Member } = ClanPosition;

export type Open = Sample['open'];

/** The grown company, in the tycoon's clan and with something to give. */
export const as = (post: ClanPosition, open: Open, more?: (player: Player) => unknown): Sample => ({
  arrange(player) {
    seatAs(player, post);
    Object.assign(membership(player), { donation_num: 240, distribute_point: 80 });
    give(
      player,
      {
        item: [
          { id: 100, num: 1 },
          { id: 203, num: 3, time: 200_000 },
        ],
      },
      MoneyEvent.ClanDonation,
    );
    parkCar(player, 3, 90_000);
    more?.(player);
  },
  open,
});

export const president = (open: Open): Sample => ({ like: 'tycoon', open });

/** Opened on another of its pages. */
export const onTab =
  (open: Open, tab: number): Open =>
  async (game) => {
    await open(game);
    await game.tap((lumo.UpManager.CurrentPanel as InstanceType<typeof lumo.PopTabView>).y_TabBar.rowAt(tab)!);
  };

const donations =
  (tab: number): Open =>
  (game) =>
    game.open(lumo.ClanCommand.ClanGoldDonationView, tab);

export const samples: Samples = {
  ClanGoldDonationView: as(Member, donations(0)),
  'ClanGoldDonationView.full': as(Member, donations(0), (player) => (membership(player).donate_level = 6)),
  ClanDrawingDonationView: as(Director, donations(1)),
  ClanCarDonationView: as(VicePresident, donations(2)),
  ClanDonationBagView: as(Member, (game) => {
    const piece = lumo.BagData.prop_list.find(({ item_id }) => item_id === 203);
    // It may have been given away.
    return piece && game.open(lumo.ClanCommand.ClanDonationBagView, { type_id: 1, data: { ...piece } });
  }),
  'ClanDonationBagView.confirm': as(Member, (game) =>
    game.open(lumo.ClanCommand.ClanDonationBagView, {
      type_id: 99,
      data: { item_id: 9004, item_NeedNum: 99 },
      callback: () => true,
    }),
  ),
};
