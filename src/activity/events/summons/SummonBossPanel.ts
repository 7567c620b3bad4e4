import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { type Row, row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { PopUpBase } from '#ui/PopUpBase';
import { UIMonsterAnimation } from '#ui/previews/UIMonsterAnimation';
import { DirectionType } from '#world/map/DirectionType';
import { followLink } from '../../goals/followLink';
import { SummonBossRender } from './SummonBossRender';
import { countText, SUMMON_NEWS } from './summons';

const USUAL = 200457;

/** Calls the next boss; each is worth more than the one before. */
export class SummonBossPanel extends skinned(PopUpBase, 'SummonBossPanelSkin') {
    private activity: Row<'activitys'> = row('activitys');
    private boss: UIMonsterAnimation | null = null;

    override myCreated(): void {
        super.myCreated();
        this.list_reward.itemRenderer = SummonBossRender;
        this.addAutoEventListener(() => ActivityModel.ins().send292(this.activity.id), this.btn_summon);
        this.addAutoEventListener(this.go, this.btn_go);
    }

    override refr(): void {
        super.refr();
        this.activity = cm.activitys[Number(this.opd.args[0]) || USUAL] ?? row('activitys');
        this.bindSubject(gd.activity, gd.recharge);
        this.updateInfo();
        this.boss ??= new UIMonsterAnimation();
        this.boss.init(this.grp_boss, Number(this.activity.remarks), undefined, DirectionType.DOWN);
        ActivityModel.ins().send294(this.activity.id); // answered by `summonBossChanged`
    }

    override update(id: number): void {
        if (SUMMON_NEWS.includes(id)) this.redraw(this.updateInfo);
    }

    override dispose(): void {
        this.boss?.dispose();
        super.dispose();
    }

    updateInfo(): void {
        const { id } = this.activity;
        const steps = cm.xingyunboss[id] ?? [];
        const made = gd.activity.summonBossInfo[id]?.alreadyCount ?? 0;
        const step = steps[Math.min(made, steps.length - 1)];
        this.list_reward.items = readCost(step?.show ?? '').flatMap(({ id: itemId, count }) =>
            BoxUtil.getItemOrBox(`${itemId}#${Math.max(1, count)}`).map(cell => Object.assign(cell, { param: count })),
        );
        this.addCost(this.gp_cost, step?.cost);
        this.txt_most.runs = Html.toEle(Lang.get('最大挑战次数：') + countText(steps.length));
        this.txt_left.runs = Html.toEle(Lang.get('剩余挑战次数：') + countText(steps.length - made));
    }

    private go(): void {
        if (followLink(String(this.activity.link).split('|')[1] ?? '')) this.closeUI();
    }
}
