import { Config } from '../../../core/tables/Config.ts';
import { notify, rich, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { StaffModel } from '../../../staff/model/StaffModel.ts';
import { type Candidate, masters, type Post } from './candidates.ts';

const IMPROVE = 311024;
const OK = 720251;
const SKILLS_TOO_LOW = 508869;
const SKILL_MISSING = 508874;
const STILL_IN_SHOP = 508889;

/** What a post asks for besides skills, in the order in which it is tested: what the player reads, and where he is led. */
const MEASURES: readonly [
  measure: 'stars' | 'level' | 'exp' | 'ability' | 'loyalty',
  message: number,
  remedy: (staff: StaffModel) => void,
][] = [
  ['stars', 508868, (staff) => notify(lumo.StaffCommand.STAFF_STARUPGRADE, staff)],
  ['level', 508870, (staff) => notify(lumo.StaffCommand.STAFF_TRAIN_UP, { list: [staff] })],
  ['exp', 508871, (staff) => notify(lumo.StaffCommand.STAFF_TRAIN_BASE, { list: [staff] })],
  ['ability', 508872, (staff) => notify(lumo.StaffCommand.STAFF_TRAIN_STUDY, { list: [staff] })],
  ['loyalty', 508873, (staff) => notify(lumo.StaffCommand.STAFF_TRAIN_EXCHANGE, { list: [staff] })],
];

/** A dialog with one button, which leads somewhere, and a cross. */
export function offer(message: number, button: number, go: () => void, title = ''): void {
  lumo.UpManager.offer(rich(message), text(button), go, title);
}

/**
 * Whether the candidate can take the post. If not, the player is told the first reason, and offered the screen that
 * helps; that gets the roster's record, since the candidate's own list of skills is cut short.
 */
export function IsCompetentForStaff(candidate: Candidate, staff: StaffModel, post: Post): boolean {
  const lacking = MEASURES.find(([measure]) => candidate[measure] < post[measure]);
  if (!post.skills.every((id) => masters(candidate, id))) {
    offerSkills(candidate, staff, post);
  } else if (lacking) {
    const [, message, remedy] = lacking;
    offer(message, IMPROVE, () => remedy(staff));
  } else if (candidate.position === lumo.StaffPost.CLERK || candidate.position === lumo.StaffPost.KEEPER) {
    offer(STILL_IN_SHOP, OK, () => notify(lumo.StaffCommand.STAFF_INFO, staff));
  } else {
    return true;
  }
  return false;
}

function offerSkills(candidate: Candidate, info: StaffModel, post: Post): void {
  const { STAFF_SKILL_LEARN, STAFF_SKILL_UP } = lumo.StaffCommand;
  const canLearn = Number(Config.StaffSystem.Learn_Skill_Open?.Value) !== 0;
  if (!canLearn && candidate.cond_status_skill_num < post.skills.length) {
    return lumo.MessageTip.AddMessageInfo2Tag(SKILL_MISSING);
  }
  const wish = { info, order_skill: candidate.skill[0]?.skill_id ?? 0 };
  offer(SKILLS_TOO_LOW, IMPROVE, () => notify(canLearn ? STAFF_SKILL_LEARN : STAFF_SKILL_UP, wish));
}
