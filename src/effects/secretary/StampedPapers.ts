import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { Group } from '../../engine/display/Group.ts';
import { lumo } from '../../lumo.ts';
import { Celebration } from '../Celebration.ts';

/** The frames at which things happen. */
const AT = { greets: 16, grown: 22, stampShows: 28, stampRaised: 35, stamped: 40 };
const SOUND = { greeting: 'EmploySec1', stamp: 'EmploySec2' };

type Swing = (stamp: NTweenAction) => NTweenAction;

/** A new secretary's papers swell up and are stamped. Then they wait for a tap. */
export abstract class StampedPapers<Data> extends Celebration<Data> {
  constructor(skin: string) {
    super({ skin, taps: 'onceSettled' });
    for (const sound of Object.values(SOUND)) lumo.Sound.fetch(sound);
  }

  /** `raise` and `lower` say how the stamp moves sideways before it lands. */
  protected stampPapers(papers: Group, stamp: Group, raise: Swing, lower: Swing = (still) => still): void {
    NTweenAction.create(papers).set().scaleTo(1).alphaTo(0).next(AT.grown).scaleTo(100).alphaTo(1).play();
    this.after((AT.greets * 1000) / 60, () => lumo.Sound.loadSound(SOUND.greeting, true));
    const shown = NTweenAction.create(stamp)
      .set()
      .scaleTo(300)
      .alphaTo(0)
      .wait(AT.grown)
      .next(AT.stampShows)
      .alphaTo(1);
    const raised = raise(shown.next(AT.stampRaised).scaleTo(270));
    lower(raised.next(AT.stamped).scaleTo(100)).play(() => {
      lumo.Sound.loadSound(SOUND.stamp, true);
      this.settle();
    });
  }
}
