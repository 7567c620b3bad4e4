import type { InstanceContract } from '#core/contracts/InstanceContract';
import type { In } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { PlayModel } from '#net/messages/groups/PlayModel';

/** Asks to enter boss maps and instances, and keeps what few others need to know there. */
export class InstanceData extends DataBase implements InstanceContract {
    sbkScore: In<40007> | null = null;
    isShield = false;
    itemUseMark: Dict<number> = {};
    operateBool = 0;

    sendReqEnterArpgMapMessaged(mapId: number): void {
        PlayModel.ins().send3(mapId);
    }
}
