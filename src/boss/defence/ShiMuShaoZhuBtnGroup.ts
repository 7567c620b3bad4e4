import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { PlayMode } from '#core/registries/PlayMode';
import type { Control } from '#kit/Control';
import { skinned } from '#kit/skins/skinned';
import { ShimushaozhuModel } from '#net/messages/groups/ShimushaozhuModel';
import { removeTweens } from '#platform/tween';
import { UIBase } from '#ui/UIBase';
import { guardKinds, monstersOf, waveCount } from './guards';
import { placeAboveChat } from './placeAboveChat';

const [LOW, HIGH] = [1, 2];
const BOUNCE = { by: 5, ms: 200 };

/** Summons guards and calls the next wave. */
export class ShiMuShaoZhuBtnGroup extends skinned(UIBase, 'ShiMuShaoZhuBtnGroupSkin') {
    /** Arrow -> where it rests. */
    private readonly resting = new Map<Control, number>();

    override myCreated(): void {
        super.myCreated();
        for (const arrow of [this.img_tips_low, this.img_tips_high, this.img_tips_start])
            this.resting.set(arrow, arrow.y);
        this.addAutoEventListener(() => ShimushaozhuModel.ins().send3(LOW), this.btn_low);
        this.addAutoEventListener(() => ShimushaozhuModel.ins().send3(HIGH), this.btn_high);
        this.addAutoEventListener(this.start, this.btn_start);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.shiMuShaoZhu);
        const [low, high] = guardKinds();
        this.txt_low.text = Lang.get('{0}积分', low?.price ?? 0);
        this.txt_high.text = Lang.get('{0}积分', high?.price ?? 0);
        this.point(this.img_tips_start, true);
        this.showArrows();
    }

    override update(id: number): void {
        if (id === Notif.guardDefenceChanged) this.redraw(this.showArrows);
    }

    override onResize(width: number, height: number): void {
        placeAboveChat(this, width, height);
    }

    private start(): void {
        ShimushaozhuModel.ins().send4();
        gd.arpgInst.setAutoFight(PlayMode.fight);
    }

    private showArrows(): void {
        const { currentIntegral, lowerGuard, seniorGuard, monsterDieCount, count } = gd.shiMuShaoZhu;
        const [low, high] = guardKinds();
        const canHave = (kind: typeof low, held: number): boolean =>
            kind !== undefined && currentIntegral >= kind.price && held < kind.most;
        this.img_sel_low.visible = canHave(low, lowerGuard);
        this.img_sel_high.visible = canHave(high, seniorGuard);
        this.point(this.img_tips_low, this.img_sel_low.visible);
        this.point(this.img_tips_high, this.img_sel_high.visible);
        const monsters = monstersOf(count) ?? 0;
        this.point(this.img_tips_start, monsters - monsterDieCount <= 0 && count < waveCount());
    }

    /** An arrow that shows bounces. */
    private point(arrow: Control, isOn: boolean): void {
        if (isOn === arrow.visible && this.resting.get(arrow) !== arrow.y) return;
        removeTweens(arrow);
        arrow.visible = isOn;
        const y = this.resting.get(arrow) ?? arrow.y;
        arrow.y = y;
        if (isOn)
            this.tween(arrow)
                .to({ y: y + BOUNCE.by }, BOUNCE.ms)
                .to({ y }, BOUNCE.ms)
                .loop();
    }
}
