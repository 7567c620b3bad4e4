/*
 * Turns the server's beans into the records that entities are built from. Players and monsters
 * first get identity, place and life, then the fields of their kind and their buffs; NPCs and
 * drops are filled more simply, partly from the tables. Making a player also writes to `gd.player`
 * when the bean is the player's own or belongs to them, so these calls do more than return a
 * record. Names, guilds and titles depend on `gd.map.curMapId`, which must already point to the
 * map that the players stand on.
 */
import { cm } from '#core/cm';
import type { DropBean, EntityBuff, MonsterBean, NpcBean, PlayerBean } from '#core/contracts/messages';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Logic } from '#core/Logic';
import { emIns } from '#core/late';
import { MapClass } from '#core/registries/MapClass';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { Long } from '#net/messages/Long';
import { ARpgBuffVO } from '../buffs/ARpgBuffVO';
import { DropObject } from './objects/DropObject';
import type { FighterObject } from './objects/FighterObject';
import { HeroObject } from './objects/HeroObject';
import { MonsterObject } from './objects/MonsterObject';
import { NpcObject } from './objects/NpcObject';
import { PlayerObject } from './objects/PlayerObject';
import { resolveModels } from './resolveModels';

const Kind = { drop: 3, monster: 4, npc: 5, player: 6, minion: 7 } as const;
/**
 * `own` includes whatever has the player as its master, not just the player; drops are put with
 * the monsters.
 */
const Side = { own: 1, monsters: 2, others: 3 } as const;
const CROSS_SERVER = 2;
/** Classes of maps on which nobody shows a title; on the second one there are no guilds either. */
const [NO_TITLES, NO_GUILDS] = [18, MapClass.borderBattle];
/**
 * These two types of look have no entry in `FASHIONS`, because `dress` has to do more for them
 * than set one field.
 */
const MOUNT = 5;
const PET = 6;
/** The rider's model by sex. */
const RIDERS = 42901;

/** What a look of the wardrobe sets, by its type. */
const FASHIONS: Dict<keyof PlayerObject & keyof FighterObject> = {
    0: 'fashionWeaponId',
    1: 'fashionClothId',
    2: 'titleId',
    4: 'fazhenId',
    7: 'fashionDouliId',
    8: 'zujiId',
    101: 'titleId1',
    102: 'titleId2',
    200: 'dqfashionId',
    201: 'qieGeId',
    203: 'douqiCfgId',
};

/** What a piece of equipment sets, by its slot. */
const EQUIPMENT: Dict<keyof FighterObject> = {
    1: 'weaponItemId',
    5: 'clothItemId',
    401: 'hatItemid',
    402: 'fuweaponItemId',
    407: 'zqClothId',
};

/**
 * Ids are `Long` objects, so they are compared by value with `equals`; `===` would compare the
 * instances.
 */
const isOwnId = (id: Long): boolean => id.equals(gd.player.uid);

/** Makes the records of what comes into view out of the server's. */
export const GameObjectCreator = {
    playerPool: PlayerObject.pool,
    monsterPool: MonsterObject.pool,

    createRoleByBean(bean: PlayerBean): PlayerObject {
        const made = PlayerObject.pool.pop();
        const mapClass = cm.map[gd.map.curMapId]?.cls;
        // Also true of a figure whose master is the player. Where the player alone is meant, as
        // for `punishmentNum`, `lid` is asked by itself.
        const isOwn = isOwnId(bean.lid) || isOwnId(bean.masterId);
        made.type = Kind.player;
        identify(made, bean);
        copySame(made, bean);
        Object.assign(made, {
            lightRingId: bean.wing,
            trueHushen: bean.mapOffset,
            league: bean.group,
            unionName: mapClass === NO_GUILDS ? '' : bean.unionName,
            asuramId: bean.allianceId,
            zhenyingId: bean.zhenYing,
            userId: bean.rid,
            blueBean: bean.bean,
            yellowBean: bean.extraBean,
            lingbaoType: bean.spiType,
            criminal: bean.gray !== 0,
            group: isOwn ? Side.own : Side.others,
            name: nameOnMap(bean, isOwn),
            attackSpeed: Logic.calculateAttIntval(bean.attackSpeed, bean.career),
        });
        dress(made, bean);
        // Has to follow `dress`, which fills all three titles from the list of looks and would put
        // them back.
        if (mapClass === NO_TITLES || mapClass === NO_GUILDS) made.titleId = made.titleId1 = made.titleId2 = 0;
        // `zuoqiModel` is known only after `dress` has gone through the looks.
        if (isOwn) gd.player.zuoqiState = made.zuoqiModel > 0;
        if (isOwnId(bean.lid)) gd.player.punishmentNum = bean.punishmentNum;
        const honour = cm.douqi[bean.fenghao];
        if (honour) Object.assign(made, { fengHName: honour.name, fengHColor: Number(honour.color) });
        // Each buff notes the `uid` of its bearer, so `identify` must have run before.
        takeBuffs(made, bean.performerBufferBean);
        return made;
    },

    /** `null`: the tables know no such monster. */
    createMonsterByBean(bean: MonsterBean): MonsterObject | null {
        const config = cm.getMonsterConfig(bean.mid);
        // The table is asked first: for an unknown monster `&&` stops here, and no record is taken
        // from the pool.
        return config && fill(MonsterObject.pool.pop(), Kind.monster, config, bean);
    },

    /** A pet, or a monster that looks like one. */
    createPetByBean(bean: MonsterBean): HeroObject | null {
        const config = cm.getMonsterConfig(bean.mid);
        return config && fill(new HeroObject(), Kind.minion, config, bean);
    },

    /** A companion, or what somebody has summoned. */
    createHuanShouByBean(bean: MonsterBean): HeroObject | null {
        return GameObjectCreator.createPetByBean(bean);
    },

    createNpcByBean(bean: NpcBean): NpcObject {
        // An `nid` that the table lacks still gives an NPC, with its id and what the bean says,
        // but without config or model.
        const made = GameObjectCreator.createNpc(cm.npc[bean.nid], bean.lid);
        const { dir, mapNpcId: mapnpcid, npcName, unionName: guildName } = bean;
        return Object.assign(made, { dir, mapnpcid, npcName, guildName });
    },

    /** An NPC that the client puts there by itself. */
    createNpc(config: Row<'npc'> | undefined, id: Long): NpcObject {
        const made = new NpcObject();
        made.type = Kind.npc;
        made.id = id;
        made.uid = id.toString();
        if (config) Object.assign(made, { config, npcid: config.id, model: config.model, name: config.name });
        return made;
    },

    /** Only the item is needed: without a `lid` the drop is there for the eye. */
    createDrop(bean: Pick<DropBean, 'itemId'> & Partial<DropBean>): DropObject {
        const made = new DropObject();
        // The defaults stand in for fields that are left out. An item unknown to the table gets
        // `dropdata` null and an empty name, and the drop is made all the same.
        const { itemId, lid = Long.Zero, x = 0, y = 0 } = bean;
        const dropdata = cm.item[itemId] ?? null;
        return Object.assign(made, {
            type: Kind.drop,
            group: Side.monsters,
            id: lid,
            uid: lid.toString(),
            itemId,
            dropdata,
            name: dropdata?.[ITEM.plainName] ?? '',
            gridX: x,
            gridY: y,
            bornX: x,
            bornY: y,
            count: bean.count ?? 0,
            dropTime: bean.dropTime ?? 0,
            protectedTime: bean.ownerProtectedTime ?? 0,
            ownerId: bean.ownerId ?? Long.Zero,
            ownerUnionId: bean.ownerUnionId ?? Long.Zero,
            monsterId: bean.monsterId ?? 0,
            extraType: bean.extraType ?? [],
            extraValue: bean.extraValue ?? [],
        });
    },
};

/** Who it is, where, and how much life it has: the same for everybody. */
function identify(made: FighterObject, bean: PlayerBean | MonsterBean): void {
    const { lid, x, y, dir } = bean;
    // Life comes as 64-bit values and is kept as plain numbers, which are exact for whole values
    // up to 2^53.
    const [hp, inner] = [bean.hp.toNumber(), bean.inner.toNumber()];
    Object.assign(made, { id: lid, uid: lid.toString(), gridX: x, gridY: y, bornX: x, bornY: y, dir });
    // The delayed value starts level with the true one, so nothing is left to catch up on at first
    // sight. Somebody who comes with 0 life is dead from the start.
    Object.assign(made, { truehp: hp, delayhp: hp, maxHp: bean.maxHp.toNumber(), isDead: hp <= 0 });
    Object.assign(made, { trueInner: inner, delayInner: inner, maxInner: bean.innerMax.toNumber() });
    Object.assign(made, { shield: bean.shield, maxShield: bean.maxShield, canSearchCorpse: bean.canSearchCorpse });
}

/**
 * A name added here is copied without further code. `satisfies` lets through only names that both
 * types have, but it does not compare the types of their values.
 */
const SAME = [
    'career',
    'sex',
    'groupId',
    'unionId',
    'teQuan',
    'weiWangLevel',
    'jingJieCfgId',
    'gzLevel',
    'masterId',
    'level',
    'assistState',
    'assistTargetId',
    'invisible',
    'isCollect',
    'punishmentNum',
    'unionPosition',
    'foreverBuffer',
    'shenBingVipLevel',
    'juyiLevel',
] as const satisfies readonly (keyof PlayerBean & keyof PlayerObject)[];

/** Takes over what is called the same on both sides. */
function copySame(made: PlayerObject, bean: PlayerBean): void {
    // Seen as `unknown` fields, because the compiler cannot match the value's type to the field's
    // while `field` is a union of names.
    const to: Partial<Record<(typeof SAME)[number], unknown>> = made;
    for (const field of SAME) to[field] = bean[field];
}

/**
 * Looks and equipment only leave ids on the record; the models are resolved from it afterwards, so
 * that step must stay behind both loops. `sex` must have been copied before, since the rider's
 * model depends on it.
 */
function dress(made: PlayerObject, bean: PlayerBean): void {
    for (const look of bean.fashionList) {
        if (!look) continue;
        const { fashionType, fashionId } = look;
        // Type 2 sets `titleId`, for example. If a type comes twice, the later look wins; a type
        // that is neither listed, a mount nor the controlled player's pet is passed over.
        const field = FASHIONS[fashionType];
        if (field) Object.assign(made, { [field]: fashionId });
        else if (fashionType === MOUNT) made.zuoqiModel = Number(cm.title[fashionId]?.model) || 0;
        else if (fashionType === PET && bean.lid.equals(emIns.controlPlayerID)) gd.player.petId = fashionId;
    }
    for (const piece of bean.performerEquipBean) {
        // The list may have empty places; those and slots missing from `EQUIPMENT` give no field
        // and change nothing.
        const field = piece && EQUIPMENT[piece.equipIndex];
        if (field) Object.assign(made, { [field]: piece.itemId });
    }
    Object.assign(made, resolveModels(made, 'enters'));
    // Sex 2 takes the second number of the global text, any other value the first; if the list is
    // too short, the model is 0.
    made.zuoqiPlayerModel = riderModel(made.sex);
}

/** Who is seen on a mount. */
export const riderModel = (sex: number): number => readNumbers(globalText(RIDERS))[sex === 2 ? 1 : 0] ?? 0;

/** Where servers meet, the name tells from which one somebody comes. */
function nameOnMap({ sid, name }: PlayerBean, isOwn: boolean): string {
    // A map without a row in the table counts as an ordinary one, and the name stays as it is.
    if (cm.map[gd.map.curMapId]?.serverType !== CROSS_SERVER) return name;
    if (isOwn) gd.player.sid = sid;
    // With `sid` 12 and the name Fox this gives "S12.Fox".
    return `S${sid}.${name}`;
}

function takeBuffs(made: FighterObject, buffs: readonly (EntityBuff | null)[]): void {
    for (const buff of buffs) {
        if (!buff) continue;
        const { cfgId: buffId, bid: id, endTime } = buff;
        // A parameter that is missing or not a number becomes 0, so `NaN` never gets into the
        // record.
        const param = Number(buff.param) || 0;
        // Filed under the buff's own id, not its `cfgId`: two buffs of the same kind stay side by
        // side, while one with the same id replaces the earlier.
        made.arpgBuffList[id.toString()] = Object.assign(new ARpgBuffVO(), {
            buffId,
            id,
            endTime,
            entityId: made.uid,
            param,
        });
    }
}

function fill<T extends MonsterObject>(made: T, type: number, config: Row<'monster'>, bean: MonsterBean): T {
    // A master id of zero means that nobody owns it. Zero gives `Side.monsters`, the player's id
    // `Side.own`, and any other id `Side.others`. Asking for zero first keeps a free monster from
    // ever counting as the player's.
    const isOwned = !bean.masterId.isZero();
    const isOwn = isOwned && isOwnId(bean.masterId);
    identify(made, bean);
    takeBuffs(made, bean.performerBufferBean);
    const { ownerName, createUnion, masterId, model, titleId, maBiRate, xialvguanghuan, nextRecoverHpTime } = bean;
    // The bean's name and colour go before the table's; an empty name or a colour of 0 falls back
    // to the config.
    return Object.assign(made, {
        type,
        config,
        monsterid: bean.mid,
        group: isOwn ? Side.own : isOwned ? Side.others : Side.monsters,
        name: bean.name || config.name,
        nameColor: bean.nameColor || config.color,
        league: bean.group,
        ownerName,
        createUnion,
        masterId,
        model,
        titleId,
        maBiRate,
        xialvguanghuan,
        nextRecoverHpTime,
    });
}
