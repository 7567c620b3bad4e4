/*
 * Creates, finds, selects and destroys map entities, and tracks which player is under control.
 * Lookups use a text uid, while creation and control take a Long id, so callers can't swap the two
 * forms.
 */
import type { Dict } from '#core/Dict';
import type { Long } from './messages';
import type { Entity, EntityInfo, GameObject, Player, PlayerObject } from './types';

/** Everything that stands on the map. */
export interface EntityManagerContract {
    firstPlayer: Player | undefined;
    mouseRole: Entity | null;
    lastSelect: string | null;
    controlPlayerID: Long | undefined;
    eventDic: Dict<string | number>;
    eventSpriteDic: Dict<number>;
    enabled: boolean;
    ConPassedTime: number;
    PLAYERCLASS: new (...args: never[]) => Player;

    /**
     * May give undefined, so check the result before placing the entity on a layer.
     */
    createEntity(kind: number, id: Long, record: GameObject): Entity | undefined;
    getEntity(uid: string): Entity | undefined;
    getAllNpc(): Dict<Entity>;
    getAllMonster(): Dict<Entity>;
    getAllDrop(): Dict<Entity>;
    getAllEntity(): Dict<Entity>;
    getAllMinion(): Dict<Entity>;
    getAllPlayer(): Dict<Entity>;
    /**
     * Both a missing argument and null are accepted, so an implementation must cope with having no
     * entity to select.
     */
    selectEntity(uid?: string | null): void;
    changeControlPlayer(id: Long): void;
    updateLogic(time: number): void;
    /**
     * Go on with the returned Player, as the signature doesn't promise it is the one passed in.
     */
    resetPlayer(entity: Player, record: PlayerObject): Player;
    destoryEntity(uid: string): boolean;
    destoryAllEntity(): void;
    enterToMapLayer(entity: Entity, layer: number): void;
    createEntityInfo(entity: Entity): EntityInfo;
}
