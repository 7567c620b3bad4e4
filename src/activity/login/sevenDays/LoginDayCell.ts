/*
 * Draws one login day for skins that subclasses supply, which must have the parts listed here.
 * What is shown follows from dayState, and a tap goes to takeDay, which decides by the same state
 * between claiming and making up. The frame depends on the choice shared in gd.activity, so a cell
 * has to be drawn again after that changes.
 */
import { BoxUtil } from '#core/BoxUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import type { Button } from '#kit/Button';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import { needs } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import type { BagEquipRender } from '#ui/slots/BagEquipRender';
import type { GoalEntry } from '../../goals/GoalCell';
import { dayState, State, takeDay } from './loginDays';

interface Parts {
    txt_day: Label;
    slot: BagEquipRender;
    btn_get: Button;
    img_ylq: Image;
    img_select: Image;
}

/**
 * Indexed by the values of State, 0 to 3, so the order has to follow them.
 */
const TEXTS = ['未达成', '可领取', '已领取', '补签'];

/** A day of the week, with the best that it brings. */
export abstract class LoginDayCell extends needs<Parts>()(ItemRendererBase<GoalEntry>) {
    protected override toInitUIInfo(): void {
        // Reads the data at the tap, so a cell that was given another day takes the one that it
        // shows.
        this.btn_get.onTap(() => this.data && takeDay(this.data));
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { type, goalShow, showReward } = this.data.config;
        const state = dayState(this.data);
        this.txt_day.runs = Html.toEle(goalShow || Lang.get('第{0}天', type));
        this.slot.data = BoxUtil.getOne(showReward);
        this.btn_get.label = Lang.get(TEXTS[state] ?? '');
        // A missed day can be pressed as well, since it can be made up for, but the hint is kept
        // for days that are ready.
        this.btn_get.enabled = state === State.ready || state === State.missed;
        this.btn_get.visible = state !== State.taken;
        this.img_ylq.visible = state === State.taken;
        this.img_select.visible = gd.activity.sevendayLoginCurSelectInfo?.type === type;
        this.updateHint(this.btn_get, state === State.ready);
    }
}
