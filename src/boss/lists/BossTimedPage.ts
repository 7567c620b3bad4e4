/*
 * Adds a running countdown, a pin box and a challenge button to a page of single bosses. Choosing
 * a boss runs the inherited `updateInfo`, which calls `describe`; that writes the name and tips
 * and starts the countdown. `stopCounting` holds what ends the running countdown, so it must be
 * called before it is replaced.
 */
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import type { Button } from '#kit/Button';
import type { CheckBox } from '#kit/CheckBox';
import type { Label } from '#kit/Label';
import type { Scroller } from '#kit/lists/Scroller';
import { needs } from '#kit/skins/skinned';
import type { BossRow } from '../model/bossRows';
import { firstNumber } from '../model/monsters';
import { BossGoPage } from './BossGoPage';
import { showReturn } from './respawn';
import { REWARD_ROW, SLIDES, scrollByArrows } from './rewards';

interface Parts {
    ztop_check: CheckBox;
    label_name: Label;
    txt_time: Label;
    scro_tips: Scroller;
    txt_tips: Label;
    btn_challenge: Button;
    scro_reward: Scroller;
    btn_up: Button;
    btn_down: Button;
}

/** A list of single bosses whose return is counted to the second. */
export abstract class BossTimedPage extends needs<Parts>()(BossGoPage) {
    /**
     * Does nothing at first, so that the first `describe` can call it without a check.
     */
    private stopCounting = (): void => {};

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.go, this.btn_challenge);
        scrollByArrows(this, this.scro_reward, this.btn_up, this.btn_down, REWARD_ROW, SLIDES);
    }

    override update(id: number, data?: unknown): void {
        // Restarts the countdown with the new time by way of `describe`; the model of the same
        // monster keeps playing, as `standIn` returns early.
        if (id === Notif.bossRespawnTimesChanged) this.redraw(this.updateInfo);
        else super.update(id, data);
    }

    protected override get pinBox(): CheckBox {
        return this.ztop_check;
    }

    /** The list stays open. */
    protected override go(): void {
        const { deliver, showid } = this.cfg ?? {};
        const way = firstNumber(deliver);
        if (way) Logic.deliverToFindNpc(way, true, { prey: firstNumber(showid) });
    }

    protected describe({ txt }: BossRow, { id, name }: Row<'monster'>): void {
        this.label_name.text = name;
        this.txt_tips.runs = Html.toEle(txt);
        // Without this, the countdown of the boss chosen before would go on writing into the same
        // label.
        this.stopCounting();
        this.stopCounting = showReturn(this, this.txt_time, id, '剩余复活：');
    }
}
