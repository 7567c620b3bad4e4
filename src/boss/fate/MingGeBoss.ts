import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import type { Row } from '#core/tables/Row';
import type { Group } from '#kit/Group';
import { skinned } from '#kit/skins/skinned';
import { XuanshangModel } from '#net/messages/groups/XuanshangModel';
import { BossGoPage } from '../lists/BossGoPage';
import { type BossRow, Category } from '../model/bossRows';
import { firstNumber } from '../model/monsters';
import { MingGeBossCell } from './MingGeBossCell';

/** Bosses that leave fate stones. */
export class MingGeBoss extends skinned(BossGoPage, 'MingGeBossSkin') {
    protected override readonly type1 = Category.fateStones;
    protected override readonly grades = { names: 43375, conditions: 43376 };
    protected override readonly cell = MingGeBossCell;
    /** Rows that the server was asked about since it was shown: its answers list them anew. */
    private asked = new Set<number>();

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.go, this.btn_go);
    }

    override refr(): void {
        this.asked = new Set();
        super.refr();
    }

    override dispose(): void {
        this.rememberedGrade = 1;
        super.dispose();
    }

    protected override get gradeTabs(): Group {
        return this.radio_gro;
    }

    protected override get rememberedGrade(): number {
        return gd.boss.MingGeSel;
    }

    protected override set rememberedGrade(grade: number) {
        gd.boss.MingGeSel = grade;
    }

    protected override askCounts(): void {
        for (const { type } of this._list.items.source as BossRow[]) {
            if (this.asked.has(type)) continue;
            this.asked.add(type);
            XuanshangModel.ins().send3(type);
        }
    }

    protected describe({ deliver }: BossRow, { name }: Row<'monster'>): void {
        this.txt_name.text = name;
        this.txt_condition.text = Lang.get('进入条件：') + (cm.deliver[firstNumber(deliver)]?.showText ?? '');
    }
}
