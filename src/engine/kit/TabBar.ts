import type { DisplayObject } from '../display/DisplayObject.ts';
import { Component } from './Component.ts';
import { List } from './List.ts';

/** Tabs in a row, one of them always chosen. Tied to a page stack, it turns the pages. */
export class TabBar extends List {
  private _pages: PageStack | null = null;

  constructor() {
    super();
    this.virtual = false;
    this.setLayout({ layout: 'row', gap: 8, verticalAlign: 'bottom' });
  }

  get pages(): PageStack | null {
    return this._pages;
  }

  set pages(pages: PageStack | null) {
    this._pages = pages;
    if (pages) pages.selectedIndex = this.selectedIndex;
  }

  protected override commitProperties(): void {
    super.commitProperties();
    if (this.selectedIndex < 0 && this.dataSource?.length) this.selectedIndex = 0;
  }

  protected override selectionChanged(): void {
    if (this._pages) this._pages.selectedIndex = this.selectedIndex;
  }
}

/** Several pages in one place, one shown at a time. The others stay on the stage, hidden. */
export class PageStack extends Component {
  private _selectedIndex = 0;

  get selectedIndex(): number {
    return this._selectedIndex;
  }

  set selectedIndex(index: number) {
    this._selectedIndex = index;
    this.showPage();
  }

  get selectedChild(): DisplayObject | null {
    return this.getChildAt(this._selectedIndex);
  }

  override childResized(): void {
    this.showPage();
    super.childResized();
  }

  private showPage(): void {
    this.children.forEach((child, i) => {
      child.visible = i === this._selectedIndex;
    });
  }
}
