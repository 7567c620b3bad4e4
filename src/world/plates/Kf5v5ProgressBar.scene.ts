/*
 * Builds a gallery scene with three strongholds and the player's own figure by feeding messages
 * through receive, with no server behind it. The managers and the player's team and uid are set
 * first, then come the map, the entities on it and last the progress, which names the strongholds
 * by the same lid as the NPCs.
 */
import type { PlayerBean } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { provide } from '#core/late';
import type { Group } from '#kit/Group';
import { classes } from '#main/classes';
import { receive, windowScene } from '#main/gallery';
import { blankAnswer } from '#net/messages/catalogue';
import { blank } from '#net/messages/codecs';
import { playerBean } from '#net/messages/groups/MapModel';
import { Long } from '#net/messages/Long';
import { EntityManager } from '../entities/EntityManager';
import { GameSceneManager } from '../scene/GameSceneManager';
import { provideControllers } from '../scene/mapControllers';

const CANYON = 160065;
/**
 * On a bar 182 wide, 2000 of it fills about 61 pixels and 5000 about 152.
 */
const TARGET = 6000;
const [OWN, OWN_TEAM] = [9, 1];
/** Nobody's, the own team's and the other one's; two are being taken. */
const STRONGHOLDS = [
    { lid: 1, npc: 1651, belong: 0, process: 2000 },
    { lid: 2, npc: 1652, belong: OWN_TEAM, process: 0 },
    { lid: 3, npc: 1653, belong: 2, process: 5000 },
];

/** Three strongholds side by side, so that one sees what their plates say. */
function canyon(place: Group): void {
    // Plates reach the scene's layers through late, so this has to come before any entity.
    provide({ GameSceneManager });
    EntityManager.init();
    provideControllers(classes as Parameters<typeof provideControllers>[0]);
    gd.honourbattle.kf5v5MyTeam = OWN_TEAM;
    const uid = Long.createLongFromNumber(OWN);
    gd.player.uid = uid;
    receive(67101, { mapId: CANYON, x: 28, y: 20 });
    // The strongholds stand at x 22, 28 and 34; the player shares the middle one's x.
    const addNpcs = STRONGHOLDS.map(({ lid, npc }) => ({
        lid: Long.createLongFromNumber(lid),
        nid: npc,
        mapNpcId: npc,
        x: 22 + 6 * (lid - 1),
        y: 20,
        dir: 4,
        npcName: '',
        unionName: '',
    }));
    // The uid serves as hit points too: 9 of 9, a full bar.
    const own = {
        ...(blank(playerBean) as PlayerBean),
        lid: uid,
        rid: uid,
        name: '赵子龙',
        x: 28,
        y: 24,
        hp: uid,
        maxHp: uid,
    };
    receive(67102, { ...blankAnswer(67102), addNpcs, addPlayers: [own] });
    receive(
        144001,
        STRONGHOLDS.map(({ lid, belong, process }) => ({ lid, belong, process, targetProcess: TARGET })),
    );
    place.onDispose(() => GameSceneManager.Instance.destroy());
}

export default windowScene('Kf5v5ProgressBar', { strongholds: canyon });
