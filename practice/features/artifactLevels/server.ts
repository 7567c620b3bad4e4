/*
 * Keeps a ladder of levels for each role, with one reward a day for the level reached. Climbing
 * and claiming arrive as requests, and both end in `tell`, which sends the whole state again, so
 * the client has no partial change to merge. The level is kept by the shared ascent code, while
 * the flag for the daily reward is kept here and cleared on a new day.
 */
import { conditions } from '../../../content/tables/conditions';
import type { AscentStep } from '../../game/data';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import { ascend, levelsOf } from '../../game/role/ascents';
import { kept } from '../../game/role/kept';
import { partOf } from '../../game/role/partOf';
import { companion } from '../../sample/companions';
import { attributesIn, shares } from '../../sample/items';
import { artifacts, gainsOf, TENDS } from './content';

const NAME = 'artifactLevels';
/**
 * Integer-like keys come in ascending order, so cutting this list by the level reached gives the
 * levels up to it, provided they run from 1 without gaps.
 */
const LEVELS = Object.keys(artifacts).map(Number);
/** The goals of a level are paid with it: its ware can be bought. */
const PAID = 2;

const rewardOf = kept(NAME, () => ({ isTaken: false }));
const levelOf = ({ role }: Player): number => levelsOf(role, NAME)[0] ?? 0;

/**
 * The step from 2 to 3 takes its cost and needed level from row 3, but its attributes from level
 * 2. Past the last row the needed level falls to 0.
 */
function stepOf(_part: number, level: number): AscentStep {
    const next = artifacts[level + 1];
    const needed = Number(conditions[next?.showCondition ?? '']?.conditionParam ?? 0);
    return { cost: shares(next?.store), attributes: level ? attributesIn(gainsOf(level)) : [], level: needed };
}

function tell(player: Player): void {
    const reached = levelOf(player);
    const { isTaken } = rewardOf(player.role);
    player.session.send(121002, {
        dayReward: Number(reached > 0 && !isTaken),
        fakeVipList: LEVELS.map(level => ({
            level,
            fakeVipGoalBean: [],
            isReceivePrize: level <= reached ? PAID : 0,
            dayReward: Number(isTaken && level <= reached),
        })),
    });
    for (const level of LEVELS.slice(0, reached)) player.session.send(121004, { level, isReceivePrize: PAID });
}

export default feature({
    ladders: { [NAME]: { step: stepOf } },
    gains(role) {
        const isStrong = (levelsOf(role, NAME)[0] ?? 0) >= TENDS.from;
        return isStrong ? [partOf(companion(role.companion ?? 0)?.attributes ?? [], TENDS.part)] : [];
    },
    welcome: (_server, player) => tell(player),
    newDay(_server, player) {
        rewardOf(player.role).isTaken = false;
        tell(player);
    },
    requests: {
        121008({ server, player }, level) {
            // Only the level right after the present one is accepted, so a request sent twice
            // doesn't climb twice.
            if (!player?.session.understands(level === levelOf(player) + 1)) return;
            if (ascend(server, player, NAME)) tell(player);
        },
        121009({ server, player }) {
            if (!player) return;
            const reward = rewardOf(player.role);
            const row = artifacts[levelOf(player)];
            if (!row || reward.isTaken) return player.session.refuse('今日奖励已领取');
            if (!server.activities.give(player, shares(row.dayReward))) return;
            // Set only once `give` has succeeded, so a failed one leaves the reward open.
            reward.isTaken = true;
            tell(player);
        },
    },
});
