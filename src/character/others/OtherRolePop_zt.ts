/*
 * Writes the viewed player's details and growth levels into the state page, both taken from
 * `otherPlayer`. Without such a player there are no groups.
 */
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { blessings, levels, type StateLine, StatePage } from '../window/StatePage';

/** Who another player is, and the levels of what has grown. */
export class OtherRolePop_zt extends StatePage {
    override refr(): void {
        super.refr();
        const { otherPlayer } = gd.player;
        // The inherited refresh has run by now; only the details are left as they were.
        if (!otherPlayer) return;
        const { career, level, unionName, gzLevel: rank, fenghao: spirit } = otherPlayer;
        this.describe({ career, level, unionName, rank, spirit });
    }

    protected override groups(): StateLine[][] {
        const { otherPlayer } = gd.player;
        if (!otherPlayer) return [];
        const { rein, chuangChen, shenWeiLV, zhenFaLV, chongWuLV } = otherPlayer;
        // For blessings the last entry of a type counts, and a type without an entry shows 0.
        return [
            [['飞　　升  :', Lang.get('{0}转', rein)]],
            blessings(type => chuangChen.filter(entry => entry?.key === type).at(-1)?.value ?? 0),
            [['混沌等级  :', levels(shenWeiLV)]],
            [['魂　　环  :', levels(zhenFaLV)]],
            [['侠　　侣  :', levels(chongWuLV)]],
        ];
    }
}
