/*
 * Holds what differs between the kinds of title: picture, name, the words on how it is earned, and
 * what a tap on the row's button does. The row looks a kind up by `TitleType` and passes in its
 * entry, so a new type needs an entry in `titleKinds` or its row stays undrawn. Items and staff
 * letters go through the bag, friend titles through a request or the invitations, and
 * constellation titles just show a notice.
 */
import { Config } from '../../core/tables/Config.ts';
import { GameConfig } from '../../core/tables/GameConfig.ts';
import { markup, notify, rich, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { request } from '../../net/request.ts';
import { useFromBag } from '../useFromBag.ts';
import type { TitleEntry } from './titleEntries.ts';
import { TitleType } from './TitleType.ts';

interface TitleKind {
  icon(index: number): string;
  name(index: number): string;
  /** Mark-up that says how it is earned. */
  condition(entry: TitleEntry): string;
  /** Leads to where it is earned, or takes it. */
  earn(entry: TitleEntry): void;
}

/**
 * Ids of texts. The names, the numerals and `byFriends` are bases to which a title's index is
 * added, so item title 2 is named by 118552.
 */
const TEXT = {
  byQuiz: 118504,
  byItem: 118507,
  noItem: 118511,
  byStaff: 118521,
  noLetter: 118522,
  byConstellation: 118525,
  comesByItself: 118528,
  itemNames: 118550,
  staffNames: 118590,
  friendNames: 118600,
  constellationNames: 118610,
  byFriends: 118650,
  numerals: 290520,
  quizNames: 723202,
};
const TITLE_ITEMS = 9910;
const QUIZ_TAB = 2;
const COUNTED_FRIEND_TITLES = 3;

const green = (words: string) => markup`<color=#209D0F>${words}</color>`;

/**
 * The staff that a title takes, kept in one cell and parted by `*`: `12*34` gives [12, 34]. A
 * title without a row needs nobody.
 */
function neededStaff(index: number): number[] {
  const row = GameConfig.selectOne('RoleStaffTitle', { TitleID: index });
  return row ? `${row.NeedStaff}`.split('*').map(Number) : [];
}

/**
 * `details` starts with friends invited and friends needed: `3_3` passes, `2_3` does not. Without
 * a record it is empty, `needed` is undefined and the comparison is false.
 */
export function canActivate({ TitleType: type, details }: TitleEntry): boolean {
  const [invited, needed] = details.split('_').map(Number);
  return type === TitleType.Friend && invited >= needed;
}

export const titleKinds: Record<number, TitleKind | undefined> = {
  [TitleType.Quiz]: {
    // The medal pictures count from 0, the titles from 1.
    icon: (index) => `FKnow_Medal_${index - 1}_png`,
    // Quiz names lie ten ids apart: index 1 reads 723212.
    name: (index) => text(TEXT.quizNames + 10 * index),
    condition: ({ Index }) => rich(TEXT.byQuiz, green(text(TEXT.numerals + Index))),
    earn: () => void lumo.KnowledgeData.GReqAnswerInfo({ index: QUIZ_TAB }),
  },

  [TitleType.Item]: {
    icon: (index) => `FRoleTitle${index}_png`,
    name: (index) => text(TEXT.itemNames + index),
    condition: ({ Index }) => rich(TEXT.byItem, green(text(TEXT.itemNames + Index))),
    earn({ Index }) {
      // The item's id follows from the index: title 2 is earned with item 9912.
      if (!useFromBag([TITLE_ITEMS + Index]))
        lumo.MessageTip.AddMessageInfo(rich(TEXT.noItem, text(TEXT.itemNames + Index)));
    },
  },

  [TitleType.Staff]: {
    icon: (index) => `FFootBallRoleTitle${index}_png`,
    name: (index) => text(TEXT.staffNames + index),
    condition({ Index }) {
      const names = neededStaff(Index).map((head) =>
        green(lumo.StaffData.getStaffName(Config.StaffActivity[head]?.FirstName, head)),
      );
      return rich(TEXT.byStaff, markup(names.join(text('titles.and'))));
    },
    earn({ Index }) {
      // Staff already employed need no letter. Each missing head is matched to the item whose
      // `Value` is that head, and heads without such an item drop out. With nobody missing the tap
      // does nothing.
      const missing = neededStaff(Index).filter((head) => !lumo.StaffData.haveStaffByHead(head));
      const letters = missing.flatMap((head) => GameConfig.selectOne('Item', { Value: head })?.Key ?? []);
      if (missing.length && !useFromBag(letters)) lumo.MessageTip.AddMessageInfo2Tag(TEXT.noLetter);
    },
  },

  [TitleType.Friend]: {
    icon: (index) => `FFriendRoleTitle${index}_png`,
    name: (index) => text(TEXT.friendNames + index),
    condition({ Index, details }) {
      // Only of the first three does a record tell how many friends they take, and of which level.
      if (Index > COUNTED_FRIEND_TITLES) return text(TEXT.byFriends + Index);
      // No record means no figures to show, so the first friend text serves here with the "none
      // reached" wording.
      if (!details) return rich(TEXT.byFriends + 1, green(text('titles.noneReached')));
      // `3_3_10` shows 3/3 and level 10; a record without a third part leaves the level blank.
      const [invited, needed, level = ''] = details.split('_');
      return rich(TEXT.byFriends + Index, green(`${invited}/${needed}`), green(level));
    },
    // Short of friends, the tap leads to the invitations. With enough of them it asks for the
    // title to be put in use, then reads the list again on success and falls back to the
    // invitations on refusal.
    earn(entry) {
      const invite = (): void => notify(lumo.ActivityCommand.Invite_Friends, entry.Index);
      if (!canActivate(entry)) return invite();
      const reads = (): void => lumo.RoleModule.getRoleTitleList();
      const answered = ({ success }: { success: unknown }): void => (success ? reads() : invite());
      const title = { type: entry.TitleType, sub_type: entry.Index };
      request(lumo.ConfigProto.GReqActiveTitle, title, { answered, reads });
    },
  },

  [TitleType.Constellation]: {
    icon: (index) => `FConstellationRoleTitle${index}_png`,
    name: (index) => text(TEXT.constellationNames + index),
    condition({ Index }) {
      // One part per title, parted by `|`, with the number before the `*`: from `5*1|8*2` title 2
      // shows 8. An index past the last part shows a question mark.
      const parts = `${Config.SystemStr.Role_Title_Constellation_Num?.Value ?? ''}`.split('|');
      return rich(TEXT.byConstellation, green(parts[Index - 1]?.split('*')[0] ?? '?'));
    },
    earn: () => lumo.MessageTip.AddMessageInfo2Tag(TEXT.comesByItself),
  },
};
