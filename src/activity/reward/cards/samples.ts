import { addCard, cardList, fund, investments, nearlyEmptyFund } from '../../../../practice/activity/cards.ts';
import { chooseSeason } from '../../../../practice/kit/index.ts';
import { type Books, triedElsewhere, type Samples } from '../../../../tests/tour/sample.ts';
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { CARDTYPE } from '../../../core/shared/paidGoods.ts';
import { lumo } from '../../../lumo.ts';

export const samples: Samples = {
  MonthCardPanel: {
    like: 'tycoon',
    open: (game) => game.open(lumo.ActivityCommand.Privilege_Card, 0),
  },
  WeekCardPanel: (game) => game.open(lumo.ActivityCommand.Privilege_Card, 1),
  YearCardPanel: {
    arrange: (player) => addCard(player, CARDTYPE.YEARCARD),
    open: (game) => game.open(lumo.ActivityCommand.Privilege_Card, 2),
    allow: triedElsewhere('cb_getBtn'),
  },
  YearOrMonthCard: {
    open: (game) => game.open(lumo.ActivityCommand.YearOrMonthCard, 'Year'),
    allow: triedElsewhere('cb_getBtn'),
  },
  DayCard: {
    arrange: (player) => addCard(player, CARDTYPE.DAYCARD),
    open: (game) => game.open(lumo.ActivityCommand.DayCard, undefined),
  },
  'DayCard.none': {
    open: (game) => game.open(lumo.ActivityCommand.DayCard, undefined),
    allow: triedElsewhere('cb_getBtn'),
  },
  ActivityFund: {
    like: 'tycoon',
    open: (game) => game.open(lumo.ActivityCommand.ActivityFund, undefined),
    allow: { once: { Btn_Sure: 'Who hears no answer has collected by himself what was still there.' } },
  },
  'ActivityFund.empty': {
    arrange: (player) => nearlyEmptyFund(player, 0),
    open: (game) => game.open(lumo.ActivityCommand.ActivityFund, undefined),
  },
  GrowthFund: {
    like: 'tycoon',
    arrange: (_, world) => chooseSeason(world, 'sales'),
    open: (game) => game.open(lumo.ActivityCommand.Act_Activities, ActivityTyps.GrowthFund),
  },
};

const cardsIn = (cards: readonly { card_type: number }[]): number[] => cards.map(({ card_type }) => card_type).sort();

export const books: Books = {
  'privilege cards': {
    client: () => cardsIn(Object.values(lumo.PrivilegeCardData.PrivilegeCardInfo).filter((card) => card !== null)),
    server: (player) => cardsIn(cardList(player).list),
  },
  'paid by the venture fund': {
    client: () => `${lumo.VentureFundData.VentureFundNowReceiveCash} of ${lumo.VentureFundData.VentureFundCashMax}`,
    server: (player) => `${fund(player).paid} of ${fund(player).most}`,
  },
  'growth funds': {
    client() {
      const funds = Object.values(lumo.GrowthFundData.FundList ?? {}).filter((one) => one !== undefined);
      return funds.length
        ? funds.map(({ type, bought, index }) => [type, bought, index.filter(({ hasGet }) => hasGet).length])
        : undefined;
    },
    server: (player) =>
      [1, 2, 3].map((type) => {
        const { bought, claimed } = investments(player);
        return [type, bought.includes(type), claimed.filter(([of]) => of === type).length];
      }),
  },
};
