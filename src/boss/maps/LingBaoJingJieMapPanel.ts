import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { ResKind, ResUrl } from '#core/ResUrl';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { XuanshangModel } from '#net/messages/groups/XuanshangModel';
import { type BossRow, Category } from '../model/bossRows';
import { firstNumber } from '../model/monsters';
import { BossMapPanel } from './BossMapPanel';
import { LingBaoJingJieMapBtn } from './LingBaoJingJieMapBtn';

/** A boss of the map, and how many of it live. */
class Resident extends skinned(ItemRenderer<BossRow>, 'LingBaoJingJieMapPanelSkin.boss_list') {
    protected override dataChanged(): void {
        const { data } = this;
        const monster = cm.getMonsterConfig(firstNumber(data?.showid));
        const { liveCount = 0, totalCount = 0 } = gd.xuanShang.allNumData[data?.type ?? 0] ?? {};
        this.img_head.source = monster ? ResUrl.url(monster.head, ResKind.head) : '';
        this.txt_name.text = monster?.name ?? '';
        this.txt_level.text = Lang.get('等级：{0}', monster?.showLevel ?? '');
        this.txt_time.text = `${liveCount}/${totalCount}`;
    }
}

/** The realm maps, each with all its bosses. What they may leave, and the way there, are those of the last one. */
export class LingBaoJingJieMapPanel extends skinned(BossMapPanel, 'LingBaoJingJieMapPanelSkin') {
    protected override readonly type1 = Category.realm;
    protected override readonly mapButton = LingBaoJingJieMapBtn;

    override myCreated(): void {
        super.myCreated();
        this.boss_list.itemRenderer = Resident;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.xuanShang);
    }

    override update(id: number): void {
        if (id === Notif.bossMapCountsChanged || id === Notif.bossTotalsChanged) this.redraw(this.updateInfo);
    }

    override updateInfo(): void {
        super.updateInfo();
        this.boss_list.items = this.rows;
    }

    protected override get chosen(): BossRow | undefined {
        return this.rows[this.rows.length - 1];
    }

    protected override ask(): void {
        for (const { type } of this.rows) XuanshangModel.ins().send3(type);
        super.ask();
        XuanshangModel.ins().send6();
    }
}
