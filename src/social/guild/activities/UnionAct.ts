/*
 * Lists the guild's activities as tabs and shows the page of the chosen one below them. Two
 * conditions of a table row matter: condition decides whether a tab exists at all, condition1
 * whether it can be opened. refr reads the wanted activity, builds the tabs and opens its page
 * through onItemTap, which taps use as well. One page lives at a time, and it is released before
 * the next is made and when the window closes.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { classNamed } from '#ui/classes';
import { UIBase } from '#ui/UIBase';
import { ACTIVITY } from '../activities';
import { isHinted } from './hints';
import { UnionActradioButtom } from './UnionActradioButtom';

/** Activity -> its page. */
const PAGES: Readonly<Record<number, string>> = {
    [ACTIVITY.redPackets]: 'UnionPopRedInfo',
    [ACTIVITY.offering]: 'UnionShenHuang',
    [ACTIVITY.treasureGround]: 'UnionBaoDi',
    [ACTIVITY.donations]: 'unionJuanXian',
    [ACTIVITY.escort]: 'UnionYaBiao',
    [ACTIVITY.totems]: 'UnionTuTeng',
    [ACTIVITY.shop]: 'UnionShop',
};

/** What the guild does together, each activity on a page of its own. */
export class UnionAct extends skinned(UIBase, 'UnionActUI') {
    /** The activity that is shown first. */
    index: number = ACTIVITY.redPackets;
    /**
     * A position in _listArr, whereas index holds an activity's id; the two differ as soon as a
     * row is filtered out.
     */
    curSelectIndex = 0;
    page: UIBase | null = null;
    private _listArr: Row<'guildConfigs'>[] = [];

    override myCreated(): void {
        super.myCreated();
        this._list.itemRenderer = UnionActradioButtom;
        const tabs = this._list as List<Row<'guildConfigs'>>;
        this.hold(tabs.onItemTap((_row, { index }) => this.onItemTap(index)));
        // Drawing a cell switches its dot off, so the dots are set again after each drawing.
        this.hold(tabs.onDrawn(() => this.updateRedHint()));
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.union, gd.bag, gd.angler);
        // Links count activities from 0 and ids start at 1: an argument of 2 means activity 3, the
        // treasure ground. Without one, the red packets come first.
        this.index = Number(this.opd.args[1] ?? 0) + 1;
        this.initMenu();
        this.onItemTap(this.curSelectIndex);
        if (this.page) return;
        // Reached when the wanted activity did not open, for instance because the guild's level is
        // too low: the first open one takes its place. If none is open, the result is -1 and
        // onItemTap does nothing.
        const open = this._listArr.findIndex(({ condition1 }) => Logic.checkCondition(condition1));
        this._list.selectedIndex = open; // links may lead to an activity that is still closed
        this.onItemTap(open);
    }

    override update(id: number): void {
        if (id === Notif.redDotsChanged) this.redraw(this.updateRedHint);
    }

    override closed(): void {
        this.releasePage();
        super.closed();
    }

    private initMenu(): void {
        this._listArr = Object.values(cm.guildConfigs).filter(({ condition }) => Logic.checkCondition(condition));
        // An id that is not among the tabs gives -1, which becomes the first tab.
        this.curSelectIndex = Math.max(
            0,
            this._listArr.findIndex(({ id }) => id === this.index),
        );
        this._list.items = this._listArr;
        this._list.selectedIndex = this.curSelectIndex;
        this._list.reveal(this.curSelectIndex);
    }

    private onItemTap(at: number): void {
        const row = this._listArr[at];
        if (!row) return;
        if (!Logic.checkCondition(row.condition1)) {
            // The tap has already moved the mark to the closed tab, so it goes back to the one in
            // use, and the player is told what is lacking.
            this._list.selectedIndex = this.curSelectIndex;
            return ncm.err(Logic.getDiscontentCondition(row.condition1));
        }
        this.curSelectIndex = at;
        // The old page goes before the new one is looked up, so a row without a page class leaves
        // page null.
        this.releasePage();
        const Page = classNamed(PAGES[row.id] ?? '', UIBase);
        if (!Page) return;
        this.page = this.group_main.addChild(new Page());
        this.page.show(new UIData(row.id));
    }

    private updateRedHint(): void {
        for (const cell of this._list.cells) {
            // Narrows the type too: ShowRed and showOpen exist only on this class.
            if (!(cell instanceof UnionActradioButtom)) continue;
            cell.ShowRed = cell.data !== null && isHinted(cell.data.id);
            cell.showOpen();
        }
    }

    /**
     * Does nothing without a page, so it may be called twice.
     */
    private releasePage(): void {
        this.page?.preDis();
        this.page = null;
    }
}
