import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Setting } from '#core/registries/Setting';
import { registry } from '../../ai/registry';
import type { Npc } from '../../entities/Npc';
import type { NpcObject } from '../../entities/objects/NpcObject';
import type { PlayerObject } from '../../entities/objects/PlayerObject';
import type { Player } from '../../entities/Player';
import { ARPGInstanceBase } from '../ARPGInstanceBase';
import { showSide, WHITE } from './sides';

/** The battle for the strongholds: players of the other teams have hostile names, and strongholds say whose they are. */
export class ARPGQzjdMap extends ARPGInstanceBase {
    override addNpc(object: NpcObject, x: number, y: number): Npc {
        const npc = super.addNpc(object, x, y);
        const id = Object.keys(cm.kuafuduodian).find(key => cm.kuafuduodian[key]?.npcId === object.config.id);
        if (id) npc.set5v5Data(gd.honourbattle.strongholdarr[id]);
        return npc;
    }

    override addPlayer(object: PlayerObject): Player {
        const player = super.addPlayer(object);
        colour(player);
        return player;
    }

    override relive(record: In<67105>): void {
        super.relive(record);
        const player = registry.players()[record.lid.toString()];
        if (!player) return;
        colour(player);
        player._entityInfo?.setHuiJi(
            player.playerObject.fashionHuiJiId,
            Boolean(gd.player.getSetState(Setting.titles)),
        );
    }
}

function colour(player: Player): void {
    const mine = gd.honourbattle.qzjdmayinfo;
    showSide(player, !mine || player.playerObject.league === mine.team, WHITE);
}
