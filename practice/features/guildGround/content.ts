/*
 * Describes the guild ground to the client: its instance, texts, map and the steward who stands in
 * it. One number serves as instance, map and group. The texts repeat rules kept elsewhere, so they
 * have to change together: totalTime of 900 seconds is the fifteen minutes in the first text, and
 * its three guardians are the stands in the server's rules.
 */
import { MODEL } from '../../../content/art/data/catalog';
import { content } from '../../../content/feature';
import { GUILD_GROUND } from '../../../content/tables/places';

const KIND = 107;
/** Clients know by this number that he leads members home. */
const STEWARD = 650;

/** The treasure ground that a guild opens for all its members. */
export default content(() => ({
    tables: {
        duplicate: {
            [GUILD_GROUND]: {
                id: GUILD_GROUND,
                mapId: GUILD_GROUND,
                duplicateType: KIND,
                groupId: GUILD_GROUND,
                showName: '行会宝地',
                tips: '行会宝地',
                condition: '1',
                totalTime: 900,
            },
        },
        lang: {
            2794: '会长或副会长每周可开启宝地三次，每次开放两小时。<br>宝地中有三名守护首领，击败者得其所藏，每次开启每人至多得三份。<br>同时进入的会员并肩作战，十五分钟内未能击败全部首领则挑战失败。',
            2800: '击败守护首领，可得行会奖励。',
        },
    },
    townsfolk: [
        {
            id: STEWARD,
            title: '行会管事·糜忠',
            name: '糜忠',
            model: MODEL.npc.keeper,
            at: [GUILD_GROUND, 20, 36],
            says: '宝地凶险，量力而行。&宝地凶险，量力而行。若要歇息，我送你回城。',
            more: { button: '返回涿县', little: '回城' },
        },
    ],
    maps: { [GUILD_GROUND]: { on: 'ruins', name: '行会宝地' } },
}));
