import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { skinned } from '#kit/skins/skinned';
import { DuplicateModel } from '#net/messages/groups/DuplicateModel';
import { LunhuitaModel } from '#net/messages/groups/LunhuitaModel';
import { UIBase } from '#ui/UIBase';
import { hasView } from '../widgets/hasView';

/** Follows a floor of the tower: the next one can be taken on, or the player leaves. */
export class LunHuiTaCtrl extends skinned(UIBase, 'LunHuiTaCtrlSkin') {
    /** The run is over. */
    isEnd = false;
    private hasLeft = false;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => LunhuitaModel.ins().send3(), this.txt_go);
    }

    override refr(): void {
        super.refr();
        this.txt_go.runs = [{ text: Lang.get('前往下一关'), underline: true }];
        this.txt_go.visible = false;
        this.bindSubject(gd.arpgInst, gd.inst, gd.boss);
        const { cfgId, createTime } = gd.arpgInst;
        const row = cm.duplicate[cfgId];
        this.txt_name.text = row?.tips ?? '';
        this.showMonsters();
        if (!createTime || !row) return; // the instance has not told when it began
        this.countDown(
            createTime + row.totalTime,
            left => {
                this.txt_time.text = DateUtil.getTimeStrHMS(left);
            },
            () => this.leave(),
        );
    }

    override update(...[id, data]: NotifArgs): void {
        if (id === Notif.waveChanged) this.redraw(this.showMonsters);
        if (id !== Notif.reincarnationFloorEnded) return;
        this.txt_go.visible = data.state === 0;
        if (data.state === 0) return;
        this.isEnd = true;
        this.leave();
    }

    override closed(): void {
        super.closed();
        if (this.isEnd && hasView(UIType.LunhuitaPop)) uim.offer(UIType.LunhuitaPop);
    }

    private showMonsters(): void {
        const { monsterTimes = 0, monsterCount = 0 } = gd.arpgInst.jianjiMonsterInfo ?? {};
        this.txt_monster.text = monsterCount ? `${monsterTimes}/${monsterCount}` : '';
    }

    private leave(): void {
        if (!this.hasLeft) DuplicateModel.ins().send3();
        this.hasLeft = true;
    }
}
