/*
 * Works out how many of a prize are left and hands that to showLeft, which each kind of cell draws
 * in its own way. The slot and the glow are added once and refilled whenever data is set. What was
 * found is read from gd.xunbao at that moment, so a new count shows after the data is set again.
 */
import { BoxUtil } from '#core/BoxUtil';
import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';
import type { Group } from '#kit/Group';
import type { Label } from '#kit/Label';
import { MovieClip } from '#kit/MovieClip';
import { needs } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { BagEquipRender } from '#ui/slots/BagEquipRender';

interface Parts {
    itemGroup: Group;
    txt_left: Label;
}

/** A prize of which there are only so many. */
export abstract class LimitedPrize extends needs<Parts>()(ItemRendererBase<Row<'xunbaoAct'>>) {
    /**
     * A subclass sets this after the fields here are made, so it is read when data arrives and not
     * before.
     */
    protected abstract readonly frame: string;
    private readonly slot = new BagEquipRender();
    private readonly glow = new MovieClip();

    protected override toInitUIInfo(): void {
        this.itemGroup.addChild(Object.assign(this.slot, { x: 5 }));
        this.itemGroup.addChild(Object.assign(this.glow, { y: -4, blendMode: 'add', touchEnabled: false }));
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const prize = BoxUtil.getOne(String(data.itemid));
        this.slot.data = prize ? Object.assign(prize, { iconBg: this.frame }) : null;
        this.showGlow(data.quality ? `resource/assets/eff/frame/${data.quality}` : '');
        // A treasure without an entry counts as not found yet. With a count of 3, one found leaves
        // 2; five found would leave 0, not -2.
        this.showLeft(Math.max(0, data.count - (gd.xunbao.Xunbao8888List[data.fortreasureId] ?? 0)), data.count);
    }

    protected abstract showLeft(left: number, count: number): void;

    /** It doesn't begin anew whenever somebody has found something. */
    private showGlow(source: string): void {
        if (source === this.glow.source) return;
        this.glow.source = source;
        if (source) this.glow.play();
    }
}
