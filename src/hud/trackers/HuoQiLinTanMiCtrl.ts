/*
 * Shows the name and rewards of the current floor and whether its boss has fallen. Name and
 * rewards come from the instance's row and are set in `refr`; the message `BOSS_FELL` redraws the
 * boss line alone.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { skinned } from '#kit/skins/skinned';
import { FirechinesedragonModel } from '#net/messages/groups/FirechinesedragonModel';
import { UIBase } from '#ui/UIBase';
import { hear } from './hear';

const BOSS_FELL = 208003;

/** Follows a floor of the search for the fire dragon. */
export class HuoQiLinTanMiCtrl extends skinned(UIBase, 'HuoQiLinTanMiCtrlSkin') {
    override refr(): void {
        super.refr();
        hear(this, FirechinesedragonModel.ins(), BOSS_FELL, () => this.redraw(this.showBoss));
        const floor = cm.duplicate[gd.arpgInst.cfgId];
        this.txt_name.runs = Html.toEle(floor?.tips);
        this.reward_list.items = BoxUtil.getBoxList(Number(floor?.showRewards ?? 0)) ?? [];
        this.showBoss();
    }

    private showBoss(): void {
        // `Number` turns the flag into a digit: false reads as 0/1, true as 1/1.
        this.txt_num.text = `${Lang.get('[红包]首领')}：${Number(gd.boss.floors.dragonFell)}/1`;
    }
}
