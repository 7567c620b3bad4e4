/*
 * Lists the player's past ladder battles in a popup. Opening it sends a request for the history;
 * refr draws the stored list at once, and update draws it again when ladderHistoryArrived is
 * reported. Each battle goes to a renderer that writes the date, the names of both teams, the
 * outcome and the score.
 */
import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { GamepvpModel } from '#net/messages/groups/GamepvpModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { PopUpBase } from '#ui/PopUpBase';

type Battle = NonNullable<In<126042>[number]>;

/**
 * Fighters on each side; the skin's name labels are numbered from 0 to 5 across both.
 */
const TEAM = 3;
const [OWN, OTHERS] = [0xf7dc00, 0xffffff];
const WON = 1;

/** One battle: when, who against whom, and how it has ended. */
export class XiuLuoReportPopRender extends skinned(ItemRendererBase<Battle>, 'XiuLuoReportPopSkin.list_item') {
    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const { time, teamA, teamB, result, score } = data;
        // The battle's time is in seconds, while Date takes milliseconds.
        const date = new Date(time * 1000);
        // getMonth counts from 0, so March comes as 2 and needs the 1 added. The date is in the
        // time zone of the device.
        const day = `${date.getFullYear()}年${date.getMonth() + 1}月${date.getDate()}日`;
        this.label_time.text = `${day}\n${date.getHours()}时${date.getMinutes()}分`;
        for (let at = 0; at < 2 * TEAM; at++) {
            // Labels 0 to 2 take team A and 3 to 5 team B, so label 4 shows teamB[1]. A team with
            // fewer than three names leaves its last labels empty.
            const name = (at < TEAM ? teamA[at] : teamB[at - TEAM]) ?? '';
            const label = this.part(Label, `label_name${at}`);
            label.text = name;
            // The player is recognised by name here, as the teams are compared as plain names.
            label.color = name === gd.player.roleName ? OWN : OTHERS;
        }
        // Any result other than 1 reads as a defeat.
        this.label_win.text = Lang.get(result === WON ? '胜利' : '失败');
        this.label_win.color = Logic.getCol(result === WON ? TextStyle.good : TextStyle.plain);
        this.label_jifen.text = score;
    }
}

/** The player's battles on the ladder, the last one first. */
export class XiuLuoReportPop extends skinned(PopUpBase, 'XiuLuoReportPopSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = XiuLuoReportPopRender;
        GamepvpModel.ins().send41();
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.honourbattle);
        this.showBattles();
    }

    override update(id: number): void {
        if (id === Notif.ladderHistoryArrived) this.redraw(this.showBattles);
    }

    private showBattles(): void {
        // sort works in place; the array made by filter keeps the stored history in its own order.
        const battles = gd.honourbattle.wzzbHitroys.filter(battle => battle !== null);
        this.list_item.items = battles.sort((a, b) => b.time - a.time);
        this.grp_none.visible = !battles.length;
    }
}
