/*
 * Turns the stored result of a ladder battle into lines for the shared result view. When
 * ladderResultArrived is reported, showBattle maps each fighter to a ResultLine, picks the reward
 * for the player's side and passes both to showResult. Each card is then filled by showFighter,
 * with a portrait added on top.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { BattleResultPop, type ResultLine, showFighter } from './BattleResultPop';
import { portraitOf } from './fighters';

/**
 * Passed on as the limit of cards; showResult cuts off whatever goes beyond it.
 */
const FIGHTERS = 6;

/** One of the six who fought. */
export class XiuLuoResultPopItem extends skinned(ItemRendererBase<ResultLine>, 'XiuLuoResultPopSkin.list_fighter') {
    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        showFighter(this, data);
        this.img_head.source = data.head ?? '';
    }
}

/** How a battle on the ladder has ended; its button leads out. */
export class XiuLuoResultPop extends skinned(BattleResultPop, 'XiuLuoResultPopSkin') {
    protected override readonly card = XiuLuoResultPopItem;

    override update(id: number): void {
        if (id === Notif.ladderResultArrived) this.redraw(this.showBattle);
    }

    protected override showBattle(): void {
        const { wzzbResultInfo: result, myCamp } = gd.honourbattle;
        // Without a result the popup stays as it is.
        if (!result) return;
        const { winCamp, winKillCount, loseKillCount, rankList } = result;
        // flatMap lets an empty slot vanish by returning [], where map would leave a hole for the
        // cards to deal with.
        const lines = rankList.flatMap(fighter => {
            if (!fighter) return [];
            const { camp: side, roleName: name, killCount: score, roleId } = fighter;
            // The id is an object, so equals compares its value; === would compare the reference.
            const isSelf = roleId.equals(gd.player.uid);
            return { side, name, score, isSelf, hasWon: side === winCamp, head: portraitOf(fighter) };
        });
        // This is the outcome for the player's own side, whereas hasWon inside a line belongs to
        // that fighter's side.
        const hasWon = myCamp === winCamp;
        const pay = cm.pvpladderFightReward[1];
        // With no row the rewards are null, which makes showResult leave its reward list
        // untouched.
        const rewards = pay ? BoxUtil.getItemOrBox(hasWon ? pay.winReward : pay.loseReward) : null;
        // The score shown is that of the player's side: the winners' kills after a victory, the
        // losers' after a defeat.
        this.showResult(lines, { hasWon, score: hasWon ? winKillCount : loseKillCount, rewards, most: FIGHTERS });
    }
}
