/*
 * Shows the leader bosses of one grade and fills a second list with the ways to the chosen one.
 * The list logic is inherited: choosing or relisting leads to `describe`, which writes the respawn
 * time, sets the pin image and calls `setmap`. New map counts redraw just the ways.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import type { Group } from '#kit/Group';
import { skinned } from '#kit/skins/skinned';
import { BossListPage } from '../lists/BossListPage';
import { destinationsOf } from '../lists/destinations';
import { type BossRow, Category } from '../model/bossRows';
import { BossChuangshiRender } from './BossChuangshiRender';

const [PINNED, NOT_PINNED] = ['y_boss_img4', 'y_boss_img5'];

/** Leader bosses by grade, with the maps where the chosen one lives. */
export class BossZhizunPop extends skinned(BossListPage, 'BossZhizunPopSkin') {
    protected override readonly type1 = Category.leader;
    protected override readonly grades = { names: 37101, conditions: 37102 };
    protected override readonly cell = BossChuangshiRender;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.closeUI, this.btn_close);
        this.addAutoEventListener(this.pin, this.img_ztop);
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.bossMapCountsChanged) this.redraw(this.setmap);
        else super.update(id, data);
    }

    override onResize(width: number, height: number): void {
        super.onResize(width, height);
        Object.assign(this, { x: (width - this.width) >> 1, y: (height - this.height) >> 1 });
    }

    /** Opened with a row alone, it knows the grade. */
    protected override askedFor(): [grade: number, row: number] {
        // Here the row is the second argument, where the base class expects the grade. An unknown
        // row gives grade 0, so `refr` falls back to `rememberedGrade`, which is 1.
        const row = Number(this.opd.args[1] ?? 0);
        return [cm.bossTiaoZhan[row]?.type2 ?? 0, row];
    }

    protected override get gradeTabs(): Group {
        return this.radio_gro;
    }

    /** It opens on the first grade. */
    protected override get rememberedGrade(): number {
        return 1;
    }

    /**
     * The base class assigns this when a tab is chosen. A getter without a setter would make that
     * assignment throw; the empty one also leaves the grade shared by other pages untouched.
     */
    protected override set rememberedGrade(_grade: number) {}

    protected describe({ type }: BossRow, { reliveDelay }: Row<'monster'>): void {
        this.txt_time.text = Lang.get('复活时间：{0}分钟', gd.xuanShang.getRelTime(reliveDelay));
        this.img_ztop.source = gd.xuanShang.shoulingtopdic[type] ? PINNED : NOT_PINNED;
        this.setmap();
    }

    private setmap(): void {
        // Map counts may arrive while no boss is chosen.
        if (!this.cfg) return;
        const { open, closed } = destinationsOf(this.cfg);
        this.boss_list.items = [...open, ...closed];
    }
}
