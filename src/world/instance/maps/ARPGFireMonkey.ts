import type { Long } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { registry } from '../../ai/registry';
import type { PlayerObject } from '../../entities/objects/PlayerObject';
import type { Player } from '../../entities/Player';
import { EntityInfoType } from '../../plates/EntityInfoType';
import { DisguiseMap, disguise, STRANGER } from './disguise';

const DISGUISE = 39515;
const CLUE_HOLDER = '八卦生门线索拥有者';
const CLUE_TITLE = 1809;

const holdsClue = (id: Long): boolean => Boolean(gd.boss.fireMonkeyInfo?.buffOwner.equals(id));

/** The hunt for the fire monkey: only who holds the clue is known. */
export class ARPGFireMonkey extends DisguiseMap {
    override addPlayer(object: PlayerObject): Player {
        const isHolder = holdsClue(object.id);
        disguise(object, DISGUISE, isHolder ? CLUE_HOLDER : STRANGER);
        object.titleId = isHolder ? CLUE_TITLE : 0;
        object.douqiCfgId = object.dqfashionId = object.gzLevel = object.shenBingVipLevel = 0;
        return super.addPlayer(object);
    }

    /** The clue has changed hands: marks everybody anew. */
    updatePlayer(): void {
        for (const player of Object.values(registry.players())) {
            const isHolder = holdsClue(player.realUid);
            const name = isHolder ? CLUE_HOLDER : STRANGER;
            const titleId = isHolder ? CLUE_TITLE : 0;
            Object.assign(player.playerObject, { name, titleId });
            player._entityInfo?.setTexts(EntityInfoType.NICKNAME, name, true);
            player.updateTitle(titleId, -1, -1);
        }
    }

    override update(id: number, data?: unknown): void {
        super.update(id, data);
        if (id === Notif.fireMonkeyChanged) this.updatePlayer();
    }

    override init(): void {
        super.init();
        gd.boss.addObserver(this);
    }

    override dispose(): void {
        super.dispose();
        gd.boss.removeObserver(this);
    }

    override updateGuanZhiLevel(): void {}

    override updateFashion(): void {}
}
