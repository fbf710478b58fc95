// Poker's hands, as client and server both know them.

export interface Card {
  /** 1 diamonds, 2 clubs, 3 hearts, 4 spades. */
  tag: number;
  /** 2 to 14, the ace. */
  num: number;
}

/** The best first. */
export enum HandType {
  RoyalFlush = 1,
  StraightFlush,
  FourOfAKind,
  FullHouse,
  Flush,
  Straight,
  ThreeOfAKind,
  TwoPairs,
  OnePair,
  HighCard,
}

const ACE = 14;
/** The ace may also begin a straight. */
const WHEEL = '14,5,4,3,2';

/** The ranks of a hand, those that it has most of first. */
function weighed(cards: readonly Card[]): { num: number; count: number }[] {
  const nums = [...new Set(cards.map(({ num }) => num))];
  return nums
    .map((num) => ({ num, count: cards.filter((card) => card.num === num).length }))
    .sort((a, b) => b.count - a.count || b.num - a.num);
}

export function judge(cards: readonly Card[]): HandType {
  const ranks = weighed(cards);
  const counts = ranks.map(({ count }) => count).join('');
  const nums = ranks.map(({ num }) => num);
  const isFlush = new Set(cards.map(({ tag }) => tag)).size === 1;
  const isStraight = counts === '11111' && (nums[0] - nums[4] === 4 || nums.join() === WHEEL);
  if (isFlush && isStraight)
    return nums[0] === ACE && nums[1] === ACE - 1 ? HandType.RoyalFlush : HandType.StraightFlush;
  if (counts === '41') return HandType.FourOfAKind;
  if (counts === '32') return HandType.FullHouse;
  if (isFlush) return HandType.Flush;
  if (isStraight) return HandType.Straight;
  if (counts === '311') return HandType.ThreeOfAKind;
  if (counts === '221') return HandType.TwoPairs;
  return counts === '2111' ? HandType.OnePair : HandType.HighCard;
}

/** Among hands of one type the higher ranks win. */
export function beats(one: readonly Card[], other: readonly Card[]): boolean {
  const [type, otherType] = [judge(one), judge(other)];
  if (type !== otherType) return type < otherType;
  const [own, theirs] = [one, other].map((cards) => {
    const nums = weighed(cards).map(({ num }) => num);
    return nums.join() === WHEEL ? [5, 4, 3, 2, 1] : nums;
  });
  const place = own.findIndex((num, n) => num !== theirs[n]);
  return place >= 0 && own[place] > theirs[place];
}
