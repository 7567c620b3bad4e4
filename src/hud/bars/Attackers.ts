/*
 * Keeps the list of living players who are striking the player, and shows it in the bottom bar.
 * Each update matches the attackers' ids against the players in the world, stores the result and
 * sizes the list to fit. While anybody is listed a timer repeats the update each second; an empty
 * list stops it.
 */
import { gd } from '#core/gd';
import { registry } from '#world/ai/registry';
import { PlayerObject } from '#world/entities/objects/PlayerObject';
import { AttackerRender } from '../widgets/AttackerRender';
import type { BottomBar } from './BottomBar';

const [CELL, GAP, MOST] = [39, 6, 125];

/** The players who strike the player; a tap on one strikes back. */
export class Attackers {
    attackList: PlayerObject[] = [];
    private attackTimer: (() => void) | null = null;

    constructor(private readonly bar: BottomBar) {}

    init(): void {
        this.bar.list_attackyou.itemRenderer = AttackerRender;
    }

    /** Looks again each second as long as there are some. */
    updateAttackList(): void {
        const names = new Set(gd.arpgInst.getAttackerName().map(({ id }) => id));
        this.attackList = names.size
            ? Object.values(registry.players())
                  .flatMap(({ fighterObject }) => (fighterObject instanceof PlayerObject ? fighterObject : []))
                  .filter(({ uid, isDead, truehp }) => names.has(uid) && !isDead && truehp > 0)
            : [];
        const { arpgInst } = gd;
        // A target for striking back is dropped once it has left the list.
        if (!this.attackList.some(player => player === arpgInst.fanjiPlayer)) arpgInst.fanjiPlayer = null;
        this.show();
        const { length } = this.attackList;
        // Updates also come from the timer itself, so a running one is kept rather than doubled.
        if (length) this.attackTimer ??= this.bar.every(1000, () => this.updateAttackList());
        else this.stop();
    }

    stop(): void {
        this.attackTimer?.();
        this.attackTimer = null;
    }

    private show(): void {
        const { sc_att, list_attackyou } = this.bar;
        const { length } = this.attackList;
        list_attackyou.items = this.attackList;
        // One row takes 39 and two take 84; from three on the height stays at 125.
        sc_att.height = length > 2 ? MOST : CELL * length + GAP * Math.max(0, length - 1);
        sc_att.visible = length > 0;
    }
}
