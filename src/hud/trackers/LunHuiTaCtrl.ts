/*
 * Shows the name of the floor, the monster count, the time left, and a link to the next floor.
 * `refr` draws them all; afterwards `waveChanged` redraws the count and `reincarnationFloorEnded`
 * the link, while the countdown runs by itself.
 */
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { LunhuitaModel } from '#net/messages/groups/LunhuitaModel';
import { UIBase } from '#ui/UIBase';
import { closing } from './closing';

/** Follows a floor of the tower: once it is cleared, the next one can be taken on. */
export class LunHuiTaCtrl extends skinned(UIBase, 'LunHuiTaCtrlSkin') {
    override myCreated(): void {
        super.myCreated();
        this.txt_go.runs = [{ text: Lang.get('前往下一关'), underline: true }];
        // The listener stays on for good; `showLink` decides through visibility whether there is
        // anything to click.
        this.addAutoEventListener(() => LunhuitaModel.ins().send3(), this.txt_go);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.arpgInst, gd.inst, gd.boss);
        const { cfgId, createTime } = gd.arpgInst;
        const row = cm.duplicate[cfgId];
        this.txt_name.text = row?.tips ?? '';
        this.showMonsters();
        this.showLink();
        if (!createTime || !row) return; // the instance has not told when it began
        // The end is the start plus the allowed time, 1000 + 900 = 1900 for example, passed
        // through `closing`.
        this.countDown(closing(createTime + row.totalTime), left => {
            this.txt_time.text = DateUtil.getTimeStrHMS(left);
        });
    }

    override update(id: number): void {
        if (id === Notif.waveChanged) this.redraw(this.showMonsters);
        else if (id === Notif.reincarnationFloorEnded) this.redraw(this.showLink);
    }

    private showLink(): void {
        this.txt_go.visible = gd.boss.floors.canGoOn;
    }

    private showMonsters(): void {
        const { monsterTimes = 0, monsterCount = 0 } = gd.arpgInst.jianjiMonsterInfo ?? {};
        // A count of 0, or no info at all, leaves the line blank where it would otherwise read
        // 0/0.
        this.txt_monster.text = monsterCount ? `${monsterTimes}/${monsterCount}` : '';
    }
}
