import { gd } from '#core/gd';
import type { Entity } from '../entities/Entity';
import type { Monster } from '../entities/Monster';
import type { Player } from '../entities/Player';
import { registry } from './registry';

const OWN_SIDE = 1;
const [MONSTER, PLAYER] = [4, 6];
/** Monsters that nobody attacks by himself: carts, things to gather, summoned ones. */
const PEACEFUL: readonly number[] = [6, 7, 10];

const Mode = { peace: 0, group: 1, guild: 2, justice: 3, everybody: 4, alliance: 6, alliance2: 7, camp: 8 } as const;

/** Whether it lives, as far as the player can see. */
export const isAlive = ({ fighterObject }: Entity): boolean => !fighterObject.isDead && fighterObject.truehp > 0;

const isMonster = (entity: Entity): entity is Monster => entity.entityType === MONSTER;
export const isPlayer = (entity: Entity): entity is Player => entity.entityType === PLAYER;

/** Whether the fight mode lets the player attack another one. */
function isFoe({ uid, fighterObject: other }: Player): boolean {
    const { player, arpgInst, group } = gd;
    switch (arpgInst.fightModel) {
        case Mode.group:
            return !group.isTeamMenber(uid);
        case Mode.guild:
            return !player.unionid || player.unionid.isZero() || !player.unionid.equals(other.unionId);
        case Mode.justice:
            return other.punishmentNum > 0;
        case Mode.everybody:
            return true;
        case Mode.alliance:
        case Mode.alliance2:
            return !player.asuramid || player.asuramid.isZero() || !player.asuramid.equals(other.asuramId);
        case Mode.camp:
            return other.zhenyingId !== registry.own?.fighterObject.zhenyingId;
        default:
            return false;
    }
}

/** On the maps of honour battles players fight each other: everybody who is in the lists of the other side. */
function isRival({ uid }: Entity): boolean {
    const { honourbattle } = gd;
    if (honourbattle.isWzzbMap) {
        const entry = honourbattle.wzzbrolearr[uid];
        return entry !== undefined && entry.camp !== honourbattle.myCamp;
    }
    const entry = honourbattle.kf5v5RoleDic[uid];
    return entry !== undefined && entry.team !== honourbattle.kf5v5MyTeam;
}

export const isHonourMap = (): boolean => gd.honourbattle.isWzzbMap || gd.honourbattle.is5v5;

/** Whether everybody here fights for a side, so that players are as much a target as monsters. */
function isBattle(): boolean {
    const { arpgInst, zhenYingLuanDou } = gd;
    return isHonourMap() || (arpgInst.fightModel === Mode.camp && (arpgInst.cfgId > 0 || zhenYingLuanDou.isInMap));
}

/** Whether the player may attack it now. */
export function isEnemy(entity: Entity): boolean {
    if (entity === registry.own || !isAlive(entity)) return false;
    if (isMonster(entity)) return mayStrike(entity) && !PEACEFUL.includes(entity.monsterObject.config.type);
    return isPlayer(entity) && !entity.playerObject.invisible && (isHonourMap() ? isRival(entity) : isFoe(entity));
}

/**
 * Whether the player may strike it if he wants to: things to gather and carts, too, which nobody attacks by himself, but
 * none that fights for his side.
 */
export function mayStrike(entity: Entity): boolean {
    if (!isMonster(entity)) return isEnemy(entity);
    const { group, league, config } = entity.monsterObject;
    return group !== OWN_SIDE && (league !== OWN_SIDE || PEACEFUL.includes(config.type));
}

/** Those that `accept` takes, the nearest to the player first. */
export function nearest<T extends Entity>(entities: Iterable<T>, accept: (entity: T) => boolean): T[] {
    const { own } = registry;
    if (!own) return [];
    const far = ({ x, y }: Entity): number => (x - own.x) ** 2 + (y - own.y) ** 2;
    return [...entities].filter(accept).sort((a, b) => far(a) - far(b));
}

/** The prey, or in a battle a player of the other side who is nearer. */
export function nearerRival(prey: Monster | null, accept: (player: Player) => boolean): Monster | Player | null {
    const rivals = isBattle() ? Object.values(registry.players()).filter(accept) : [];
    return nearest(prey ? [prey, ...rivals] : rivals, () => true)[0] ?? null;
}
