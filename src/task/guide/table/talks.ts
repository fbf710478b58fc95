/*
 * Supplies the dialogue lines of the guides as table rows. `says` fixes who speaks and who
 * listens, the five short names built on it take the person named in the text, and `talk` numbers
 * the lines of one guide. `talkRows` builds new objects on each call, which matters because a line
 * is marked in its row once it has been said.
 */
import { GuideType } from '../guideTypes.ts';
import { GuideId, GuidePerson, SpeakerSide, type TalkRow } from './rows.ts';

type Line = Pick<TalkRow, 'Image' | 'Key' | 'Param' | 'RewardId'>;
type Named = TalkRow['Param'];

const { Player, Secretary, Investor } = GuidePerson;

/** The player stands on the left, everybody else on the right. */
const says =
  (speaker: GuidePerson, listener?: GuidePerson) =>
  (Param: Named = 0): Line => ({
    Image: listener ? { speaker, listener } : { speaker },
    Key: speaker === Player ? SpeakerSide.Left : SpeakerSide.Right,
    Param,
  });

const advice = says(Secretary);
/**
 * The second person is the listener in the picture, not the one named in the text:
 * `reply(Investor)` is still spoken to the secretary.
 */
const reply = says(Player, Secretary);
const aside = says(Secretary, Player);
const offer = says(Investor, Player);
const thanks = says(Player, Investor);

/**
 * Place and text are numbered apart, since a later part of a dialogue starts at step 101 while its
 * texts run on. The opening's last line has `Step` 101 and `RealStep` 7. The text number has to
 * stay below 100, or it would run into the texts of the next guide.
 */
const talk = (Id: number, lines: Line[], step = 1, text = step): TalkRow[] =>
  lines.map((line, i) => ({ ...line, Id, Step: step + i, RealStep: text + i, Type: GuideType.Talk }));

/**
 * Guides with one piece of advice and one answer, at steps 1 and 2.
 */
const EXCHANGES = [
  ...[2001, 3001, 3002, 4001, 5001, 6001, 7001, 8001, 9001, 12001, 13001, 14001, 15001, 17001, 18001, 19001],
  ...[21001, 22001, 23001, 24001, 33001, 37001, 41001, 44001, 46001, 49001, 54001, 59001, 61001, 62001, 70001],
];
const REMARKS = [
  ...[3003, 5004, 5006, 6003, 6005, 6011, 8003, 12004, 42001, 45001, 45002, 45003, 45004, 45005],
  ...[GuideId.BlackMarketLead, GuideId.BourseLead, GuideId.LevelTip],
];
/** What the first research pays for the second. */
const RESEARCH_REWARD = 2;

/** Every line of every dialogue, none of them said yet. */
export const talkRows = (): TalkRow[] => [
  ...talk(GuideId.Opening, [advice(Player), reply(Secretary), offer(Player), thanks(Investor), offer()]),
  ...talk(GuideId.Opening, [reply()], 101, 7),
  ...EXCHANGES.flatMap((id) => talk(id, [advice(), reply()])),
  ...REMARKS.flatMap((id) => talk(id, [advice()])),
  ...talk(1001, [advice(Investor), reply()]),
  ...talk(10001, [advice(), reply()]),
  ...talk(10001, [advice(), reply()], 101, 7),
  ...talk(11001, [advice(), reply(Investor), offer(), thanks(Investor), aside(), reply()]),
  ...talk(11001, [advice(), reply()], 101, 14),
  ...talk(16001, [advice(), reply()]),
  ...talk(16001, [advice(), { ...reply(), RewardId: RESEARCH_REWARD }], 101, 7),
  ...talk(25001, [advice(), reply(), offer(Player), thanks(Investor)]),
  ...talk(53001, [advice(), reply(Investor)]),
  ...talk(55001, [advice(), reply(), reply()]),
  ...talk(57001, [advice(), reply(), reply()]),
  ...talk(58001, [advice(Player), reply()]),
  ...talk(58001, [advice(), reply()], 101, 6),
  ...talk(60001, [advice(Investor), reply(Investor)]),
  ...talk(63001, [advice(Investor)]),
  ...talk(GuideId.BlackMarketTour, [advice(), advice()]),
  ...talk(GuideId.BlackMarketTour, [advice(), advice()], 101, 4),
  ...talk(GuideId.BlackMarketTour, [advice(), advice()], 201, 7),
  ...talk(GuideId.BlackMarketTour, [advice(), advice()], 301, 10),
  ...talk(GuideId.BourseTour, [advice(), advice(), advice()], 1, 2),
  ...talk(GuideId.BourseTour, [advice()], 51, 6),
  ...talk(GuideId.BourseTour, [advice()], 101, 8),
];
