import { GameConfig } from '../core/tables/GameConfig.ts';
import { courseLength } from './voyage.ts';

/** The ports a ship passes, leg by leg: [from, to, distance]. */
export type Course = string[][];

/** The shortest sea routes. The table lists each pair of ports once, the smaller id first. */
export class ConfigTradeCourseShortest {
  static #courses: Map<string, Course> | undefined;

  static initData(): Map<string, Course> {
    return (ConfigTradeCourseShortest.#courses ??= new Map(
      GameConfig.select('TradeCourseShortest').map((row) => [
        `${row.StartHarbour}_${row.EndHarbour}`,
        ConfigTradeCourseShortest.parseCourse(String(row.Course)),
      ]),
    ));
  }

  static getCourselist(one: number, other: number): Course | undefined {
    return ConfigTradeCourseShortest.initData().get(`${Math.min(one, other)}_${Math.max(one, other)}`);
  }

  /** 0 where no route joins the two. */
  static getDistance(one: number, other: number): number {
    return courseLength(ConfigTradeCourseShortest.getCourselist(one, other));
  }

  /** "3_5_120|5_7_90" is the way from port 3 over port 5 to port 7, 210 long. */
  static parseCourse(course: string): Course {
    return course.split('|').map((leg) => leg.split('_'));
  }
}
