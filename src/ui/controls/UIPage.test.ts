import { beforeEach, expect, test } from 'vitest';
import { standIn } from '../../../tests/support/standIn.ts';
import { Stage } from '../../engine/display/Stage.ts';
import { TouchInput } from '../../engine/display/TouchInput.ts';
import { Component } from '../../engine/kit/Component.ts';
import { Scroller } from '../../engine/kit/Scroller.ts';
import { ManualTime } from '../../engine/time/ManualTime.ts';
import { UIPage, UIPageDelegate } from './UIPage.ts';

let time: ManualTime;
let touch: TouchInput;
let pages: UIPage;
let changes: number[];

class Page extends UIPageDelegate {
  seen: unknown = null;

  constructor() {
    super();
    this.width = 400;
    this.height = 300;
  }

  override dataChanged(data: unknown, index: number, all: string): void {
    this.seen = data ?? `${all}${index}`;
  }
}

beforeEach(() => {
  standIn({ Language: { getInstance: () => ({ getObject: () => ({}) }) as never } });
  time = ManualTime.install();
  const stage = new Stage();
  stage.start();
  touch = new TouchInput(stage);
  pages = new UIPage();
  pages.width = 400;
  pages.height = 300;
  stage.addChild(pages);
  pages.pageRender = Page;
  changes = [];
  pages.addChangeListener((page) => changes.push(page));
});

/** Moves a finger in steps of a frame, and may rest before it is lifted. */
function drag(dx: number, dy = 0, frames = 4, x = 200): void {
  touch.begin(1, x, 150);
  for (let i = 1; i <= frames; i++) {
    time.frames();
    touch.move(1, x + (dx * i) / frames, 150 + (dy * i) / frames);
  }
  touch.end(1, x + dx, 150 + dy);
}

test('flicks turn one page at a time, and three views stand for all pages', () => {
  pages.setDataPrivider(['a', 'b', 'c', 'd', 'e'], 1);
  expect([pages.nowPage, pages.pageNum, changes]).toEqual([1, 5, []]);
  for (const now of [2, 3, 4]) {
    drag(-120);
    time.advance(50);
    expect(changes).not.toContain(now);
    time.advance(600);
    expect(pages.nowPage).toBe(now);
  }
  expect([changes, pages.isLastPage]).toEqual([[2, 3, 4], true]);
  expect((pages.currentPageView as Page).seen).toBe('e');
  // Past the last page: held back, and no news.
  drag(-120);
  time.advance(600);
  expect([pages.nowPage, changes.length]).toEqual([4, 3]);
  drag(120);
  time.advance(600);
  pages.switchPage(1);
  pages.switchPage(0);
  time.advance(1000);
  expect([pages.nowPage, (pages.currentPageView as Page).seen, changes.slice(3)]).toEqual([1, 'b', [3, 1]]);
  expect(new Set((pages.currentPageView!.parent as Component).children).size).toBe(3);
});

test('a slow drag decides by half a page', () => {
  pages.setDataPrivider('page ', 0, 3);
  drag(-180, 0, 60, 390);
  time.advance(600);
  expect([pages.nowPage, changes]).toEqual([0, []]);
  drag(-260, 0, 60, 390);
  time.advance(600);
  expect([pages.nowPage, (pages.currentPageView as Page).seen, changes]).toEqual([1, 'page 1', [1]]);
});

test('new data disturb neither a drag nor a turn', () => {
  pages.setDataPrivider('old ', 0, 3);
  touch.begin(1, 300, 150);
  for (const x of [250, 200]) {
    time.frames();
    touch.move(1, x, 150);
  }
  const row = pages.currentPageView!.parent!;
  const { x } = row;
  pages.setDataPrivider('new ', 0, 3);
  expect([x < 0, row.x]).toEqual([true, x]);
  touch.end(1, 200, 150);
  time.advance(50);
  pages.setDataPrivider('newest ', 0, 3);
  time.advance(600);
  expect([pages.nowPage, (pages.currentPageView as Page).seen, changes]).toEqual([1, 'newest 1', [1]]);
});

test('a release exactly on the page ends at once, and leaves paging free', () => {
  pages.setDataPrivider('page ', 1, 3);
  touch.begin(1, 200, 150);
  time.frames();
  touch.move(1, 230, 150);
  touch.end(1, 230, 150);
  drag(-120);
  time.advance(600);
  expect(pages.nowPage).toBe(2);
});

test('a flick of which a busy page hears as one move turns the page', () => {
  pages.setDataPrivider('page ', 0, 3);
  touch.begin(1, 300, 150, 0);
  touch.move(1, 180, 150, 100);
  touch.end(1, 180, 150, 110);
  time.advance(600);
  expect(pages.nowPage).toBe(1);
});

test('two moves within one millisecond are no flick', () => {
  pages.setDataPrivider('page ', 0, 3);
  touch.begin(1, 200, 150);
  time.frames(3);
  touch.move(1, 170, 150);
  touch.move(1, 165, 150);
  touch.end(1, 165, 150);
  time.advance(600);
  expect(pages.nowPage).toBe(0);
});

test('a list inside a page scrolls up and down, and only that', () => {
  class Listing extends Page {
    list = new Scroller();
    protected override childrenCreated(): void {
      this.list.width = 400;
      this.list.height = 300;
      const content = new Component();
      content.width = 400;
      content.height = 3000;
      this.list.viewport = content;
      this.addChild(this.list);
    }
  }
  pages.pageRender = Listing;
  pages.setDataPrivider('page ', 0, 3);
  const { list } = pages.currentPageView as Listing;
  drag(-60, -100, 10);
  time.advance(2000);
  expect([pages.nowPage, list.scrollY > 50]).toEqual([0, true]);
  const { scrollY } = list;
  drag(-120, -60);
  time.advance(2000);
  expect([pages.nowPage, list.scrollY]).toEqual([1, scrollY]);
});
