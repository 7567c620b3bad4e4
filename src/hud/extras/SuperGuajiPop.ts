import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { PlayMode } from '#core/registries/PlayMode';
import { Setting } from '#core/registries/Setting';
import { writeSetting } from '#core/writeSetting';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';

/** Above the lower edge, where it else says what the player does by himself. */
const RAISED = 300;

/** Tells that the player fights without end, and ends it. */
export class SuperGuajiPop extends skinned(UIBase, 'SuperGuajiPopSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.stop, this.btn_stop);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player, gd.setting);
        this.showState();
    }

    override update(id: number): void {
        if (id === Notif.settingChanged) this.redraw(this.showState);
    }

    override onResize(width: number, height: number): void {
        Object.assign(this, { x: Math.round((width - this.width) / 2), y: height - RAISED });
    }

    private showState(): void {
        const { [Setting.superFight]: wanted, [Setting.superFightDeaths]: limit } = gd.player.settingDic;
        if (!wanted?.state) return this.closeUI();
        this.txt_map.text = cm.map[wanted.value]?.name ?? '';
        this.txt_deaths.text = limit?.state ? Lang.get('死亡{0}次后停止', limit.value) : Lang.get('死亡后停止');
    }

    private stop(): void {
        const { value = 0, value2 = 0 } = gd.player.settingDic[Setting.superFight] ?? {};
        writeSetting(Setting.superFight, { state: false, value, value2 });
        gd.arpgInst.setAutoFight(PlayMode.byHand);
        this.closeUI();
    }
}
