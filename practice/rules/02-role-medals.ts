import { MedalType } from '../../src/company/role/MedalType.ts';
import { daily, every, MINUTE, MoneyEvent, type Player, when } from '../kit/index.ts';
import { tryForMedal } from '../role/standing.ts';

/** The table counts trainings in tenths. */
const ONE_TRAINING = 10;

const today = daily('medals', () => ({ achieved: {} as Record<number, number | undefined> }));

function achieve(player: Player, medal: MedalType, amount: number): void {
  const { achieved } = today(player);
  tryForMedal(player, medal, (achieved[medal] = (achieved[medal] ?? 0) + amount));
}

// Like the rivals, it interrupts no test that did not ask for it.
every('time-online', MINUTE, (player) => {
  if (player.world.isLively) achieve(player, MedalType.MTHardWorking, MINUTE);
});

when('money', (player, { money, change, reason }) => {
  if (change > 0) return;
  if (reason === MoneyEvent.CompanyDividend) achieve(player, MedalType.MTCredit, 1);
  if (reason === MoneyEvent.StaffTrain) achieve(player, MedalType.MTLeader, ONE_TRAINING);
  if (reason === MoneyEvent.StaffUpgrade) achieve(player, MedalType.MTTutor, ONE_TRAINING);
  if (reason !== MoneyEvent.CharityDonation) return;
  achieve(player, MedalType.MTCharity, 1);
  if (money === 'cash' || money === 'personalCash') achieve(player, MedalType.MTLove, -change);
});
