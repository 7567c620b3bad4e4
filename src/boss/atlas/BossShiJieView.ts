import { Html } from '#core/Html';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import type { CheckBox } from '#kit/CheckBox';
import type { Group } from '#kit/Group';
import { skinned } from '#kit/skins/skinned';
import { BossGoPage } from '../lists/BossGoPage';
import { showReturn } from '../lists/respawn';
import { type BossRow, Category } from '../model/bossRows';

/** World bosses: single ones, whose return is counted to the second. */
export class BossShiJieView extends skinned(BossGoPage, 'BossShiJieViewSkin') {
    protected override readonly type1 = Category.world;
    protected override readonly grades = { names: 37103, conditions: 37104 };
    private stopCounting = (): void => {};

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.go, this.btn_challenge);
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.bossRespawnTimesChanged) this.redraw(this.updateInfo);
        else super.update(id, data);
    }

    protected override get gradeTabs(): Group {
        return this.radio_gro;
    }

    protected override get pinBox(): CheckBox {
        return this.ztop_check;
    }

    protected describe({ txt }: BossRow, { id, name }: Row<'monster'>): void {
        this.label_name.text = name;
        this.txt_tips.runs = Html.toEle(txt);
        this.stopCounting();
        this.stopCounting = showReturn(this, this.txt_time, id, '剩余复活：');
    }
}
