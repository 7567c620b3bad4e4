import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { skinned } from '#kit/skins/skinned';
import { FirechinesedragonModel } from '#net/messages/groups/FirechinesedragonModel';
import { clock } from '#platform/clock';
import { UIBase } from '#ui/UIBase';
import { hear } from './hear';

const [BOSS_FELL, HAS_REWARD] = [208003, 1];
const PAUSE = 1000;
const SHOWN = 3;

/** Follows a floor of the search for the fire dragon, and leads to the next one. */
export class HuoQiLinTanMiCtrl extends skinned(UIBase, 'HuoQiLinTanMiCtrlSkin') {
    override refr(): void {
        super.refr();
        hear(this, FirechinesedragonModel.ins(), BOSS_FELL, data => this.bossFell(data as In<208003>));
        const floor = cm.duplicate[gd.arpgInst.cfgId];
        this.txt_name.runs = Html.toEle(floor?.tips);
        this.reward_list.items = (BoxUtil.getBoxList(Number(floor?.showRewards ?? 0)) ?? []).slice(0, SHOWN);
        this.showBoss(0);
    }

    private showBoss(fallen: number): void {
        this.txt_num.text = `${Lang.get('[红包]首领')}：${fallen}/1`;
    }

    private bossFell({ duplicateId, rewardState }: In<208003>): void {
        this.showBoss(1);
        if (duplicateId !== gd.arpgInst.cfgId) return;
        if (rewardState === HAS_REWARD) return void uim.show(UIType.ResultPop);
        ncm.err(Lang.get('当前层BOSS已被击杀，即将前往下一层！'));
        clock.after(PAUSE, () => FirechinesedragonModel.ins().send1()); // even if the panel shows something else by then
    }
}
