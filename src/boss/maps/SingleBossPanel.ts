import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { getCol } from '#core/text/getCol';
import type { Group } from '#kit/Group';
import type { Label } from '#kit/Label';
import { needs } from '#kit/skins/skinned';
import { BossModel } from '#net/messages/groups/BossModel';
import { XuanshangModel } from '#net/messages/groups/XuanshangModel';
import { UIMonsterAnimation } from '#ui/previews/UIMonsterAnimation';
import { standIn } from '../lists/monsterStage';
import { AWAY, HERE } from '../lists/respawn';
import { firstNumber } from '../model/monsters';
import { BossMapPanel } from './BossMapPanel';

interface Parts {
    grp_model: Group;
    monsterName: Label;
    monsterCount: Label;
}

/** Maps with one boss each: its first one is meant. */
export abstract class SingleBossPanel extends needs<Parts>()(BossMapPanel) {
    private readonly animation = new UIMonsterAnimation();

    override refr(): void {
        BossModel.ins().send18();
        super.refr();
        this.bindSubject(gd.serv, gd.xuanShang);
    }

    override update(id: number, _data?: unknown): void {
        if (id === Notif.bossTotalsChanged) this.redraw(this.updateInfo);
    }

    override dispose(): void {
        super.dispose();
        this.animation.dispose();
    }

    override updateInfo(): void {
        super.updateInfo();
        const { chosen } = this;
        this.monsterName.text = cm.getMonsterConfig(firstNumber(chosen?.showid))?.name ?? '';
        const counts = gd.xuanShang.allNumData[chosen?.type ?? 0];
        if (!counts) return;
        const { liveCount, totalCount } = counts;
        const numbers = Html.str(`${liveCount}/${totalCount}`, getCol(liveCount > 0 ? HERE : AWAY));
        this.monsterCount.runs = Html.toEle(Lang.get('BOSS数量：{0}', numbers));
    }

    protected override showMap(): void {
        super.showMap();
        standIn(this.grp_model, this.animation, firstNumber(this.chosen?.showid));
    }

    protected override ask(): void {
        super.ask();
        XuanshangModel.ins().send6();
        if (this.chosen) XuanshangModel.ins().send3(this.chosen.type);
    }
}
