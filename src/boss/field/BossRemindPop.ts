import { cm } from '#core/cm';
import { BossConst } from '#core/contracts/BossContract';
import type { BossEntry } from '#core/contracts/types';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { ResKind, ResUrl } from '#core/ResUrl';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { PlayModel } from '#net/messages/groups/PlayModel';
import { PopUpBase } from '#ui/PopUpBase';

/** A field boss, and whether the player hears when it is back. */
class Reminder extends skinned(ItemRenderer<BossEntry>, 'BossRemindSkin.list_boss') {
    override createChildren(): void {
        super.createChildren();
        this.check_remind.onChange(isOn => {
            if (this.data) PlayModel.ins().send14(this.data.mapcfg.id, Number(isOn));
        });
    }

    protected override dataChanged(): void {
        const { id = 0, monsterId = 0 } = this.data?.mapcfg ?? {};
        const monster = cm.getMonsterConfig(monsterId);
        this.img_head.source = monster ? ResUrl.url(monster.head, ResKind.head) : '';
        this.txt_name.text = monster?.name ?? '';
        this.txt_map.text = cm.map[id]?.name ?? '';
        this.check_remind.selected = gd.boss.arpgBossSetDic[id] === 1;
    }
}

/** All field bosses, to choose those whose return is told. */
export class BossRemindPop extends skinned(PopUpBase, 'BossRemindSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_boss.itemRenderer = Reminder;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.boss);
        this.showList();
    }

    override update(id: number): void {
        if (id === Notif.fieldBossListChanged) this.redraw(this.showList);
    }

    private showList(): void {
        this.list_boss.items = gd.boss.getBossListByType(1, BossConst.Play_Arpg);
    }
}
