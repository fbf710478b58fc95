// Officials and elections: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../core/unbuilt.ts';
import { lumo } from '../lumo.ts';

// ──

export const ConfigOfficial = {
  PresidentId: { Trade: 1000, Regional: 2000 },
  // The table holds the election types in one field with a bar between them: '1|3' gives ['1',
  // '3'], and a plain number 2 gives ['2'], because String() runs before the split. The parts stay
  // strings, so whoever compares them with numbers has to convert them first. An id without a row
  // does not throw here: the optional chaining yields undefined, which turns into the list
  // ['undefined']. The result therefore has at least one element, and its length does not tell
  // whether the post exists.
  GetElectionType: (id: number): string[] => String(lumo.Config.Official[id]?.ElectionType).split('|'),
  GetPrivilegeValue: unbuilt.gives(0),
};

// ──

export const DataUserOfficialInfo = {
  GetMyPosition: unbuilt.gives(0),
  GetElectionInfo: unbuilt.gives<{ official_id: number } | null>(null),
  GetOfficial: unbuilt.gives<{ official_id: number; impeach_time: number } | null>(null),
  checkCanForbid: unbuilt.gives(false),
  isCanForbidOther: unbuilt.gives(false),
  CheckCanBuildMansion: unbuilt.gives<number | null>(null),
};

// ──

export const OfficialCommand = unbuilt.command({
  OFFICIAL_DELATE_AND_VOTE: 'official_delate_and_delate_vote',
  OFFICIAL_ELECTION: 'official_election',
  OFFICIAL_MAIN: 'official_main',
  OFFICIAL_HALL: 'official_hall',
  OFFICIAL_OFFICIALVOTE: 'official_vote',
});

// ──

export const OfficialModule = {
  buildings: {} as Record<
    number,
    { head: number; rid: number; head_url: number | boolean; nick: string; map_type?: number } | undefined
  >,
  ReqOfficialInfo: unbuilt.ignore,
  OfficialInfoRes: unbuilt.ignore,
  GResOfficialUpdate: unbuilt.ignore,
};

// ──

export const OfficialModule2 = {
  openDelatePanel: unbuilt.sayMissing,
  openMansionPanel: unbuilt.sayMissing,
  GReqIndustryDepartment: unbuilt.ignore,
  GResOfficialBuildingList: unbuilt.ignore,
  pushCloseTime: unbuilt.ignore,
  clear: unbuilt.ignore,
};

// ──

export const OfficialType = {
  Trade: 1,
  Regional: 2,
};
