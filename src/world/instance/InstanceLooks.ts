import { cm } from '#core/cm';
import type { In, Long } from '#core/contracts/messages';
import { DateUtil } from '#core/DateUtil';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { emIns } from '#core/late';
import { Notif } from '#core/Notif';
import { isMiniGame, js_gameVars } from '#core/settings';
import { clock } from '#platform/clock';
import { registry } from '../ai/registry';
import { LOOP } from '../avatar/actions';
import { ARpgBuffManager } from '../buffs/ARpgBuffManager';
import { ARpgBuffVO } from '../buffs/ARpgBuffVO';
import { SceneEffectManager } from '../effects/SceneEffectManager';
import { AnimalEntity } from '../entities/AnimalEntity';
import { riderModel } from '../entities/GameObjectCreator';
import type { FighterObject } from '../entities/objects/FighterObject';
import type { Player } from '../entities/Player';
import { GameDefine } from '../map/GameDefine';
import { SceneLayer } from '../scene/SceneLayer';
import { SkillManager } from '../skills/SkillManager';
import { showHitPoints } from '../skills/showBlow';
import { Banner } from './Banner';
import { InstanceView } from './InstanceView';

/** What a look of the wardrobe sets, by its type, and whether it changes the figure's models. */
const FASHIONS: Dict<readonly [field: keyof FighterObject, isWorn: boolean]> = {
    0: ['fashionWeaponId', true],
    1: ['fashionClothId', true],
    2: ['titleId', false],
    4: ['fazhenId', false],
    7: ['fashionDouliId', true],
    8: ['zujiId', false],
    101: ['titleId1', false],
    102: ['titleId2', false],
    200: ['dqfashionId', false],
    201: ['qieGeId', false],
    203: ['douqiCfgId', false],
};
export const MOUNT = 5;
/** Slot of a piece of equipment -> what it sets. */
const EQUIPMENT: Dict<keyof FighterObject> = {
    1: 'weaponItemId',
    5: 'clothItemId',
    401: 'hatItemid',
    402: 'fuweaponItemId',
    407: 'zqClothId',
};
/** A title that a record does not change. */
const UNCHANGED = -1;
const LEVEL_UP = 95518;
const ABSORBED = 138;
/** Kinds of buffs whose effects fly from their owner like a cast. */
const CAST_KINDS = [1000001, 1000101];
const ONCE = 1;

type Attribute = NonNullable<In<67114>['updateList'][number]>;

/** What the server says of those in view: what they wear, are and carry. Whoever has left is passed over. */
export abstract class InstanceLooks extends InstanceView {
    private readonly banner = new Banner();

    override dispose(): void {
        super.dispose();
        this.banner.close();
    }

    updateFashion({ lid, fashionType, fashionId }: In<67111>): void {
        const player = playerOf(lid);
        if (!player) return;
        const { playerObject } = player;
        if (fashionType === MOUNT) {
            playerObject.zuoqiModel = fashionId ? Number(cm.title[fashionId]?.model) || 0 : 0;
            player.initEquipments(); // name and bar rise with the rider
            player.updateModels(false);
            player.updateDouQi();
            player.setFaQiEffect(playerObject.shenBingVipLevel);
            return;
        }
        const [field, isWorn] = FASHIONS[fashionType] ?? [];
        if (!field) return;
        Object.assign(playerObject, { [field]: fashionId });
        if (isWorn) player.updateModels();
        else if (field === 'titleId') player.updateTitle(fashionId, UNCHANGED, UNCHANGED);
        else if (field === 'titleId1') player.updateTitle(UNCHANGED, fashionId, UNCHANGED);
        else if (field === 'titleId2') player.updateTitle(UNCHANGED, UNCHANGED, fashionId);
        else if (field === 'fazhenId') player.updateSoulRing();
        else if (field === 'dqfashionId' || (field === 'douqiCfgId' && !playerObject.dqfashionId)) player.updateDouQi();
    }

    updateEquip({ lid, equip }: In<67112>): void {
        const player = playerOf(lid);
        if (!player || !equip) return;
        const field = EQUIPMENT[equip.equipIndex];
        if (field) Object.assign(player.playerObject, { [field]: equip.itemId });
        player.updateModels();
    }

    updatePlayerSex({ rId, sex }: In<67113>): void {
        const player = playerOf(rId);
        if (!player) return;
        Object.assign(player.playerObject, { sex, zuoqiPlayerModel: riderModel(sex) });
        player.updateModels();
    }

    updateAttr({ lid, updateList }: In<67114>): void {
        const entity = animalOf(lid);
        if (!entity) return;
        const changes = updateList.flatMap(change => change ?? []);
        for (const change of changes) changeAttribute(entity, change);
        const { fighterObject } = entity;
        const changed = (...types: number[]): boolean => changes.some(({ updateType }) => types.includes(updateType));
        if (changed(1, 2)) showHitPoints(entity);
        if (changed(3, 4)) showInner(entity);
        entity.setshield(fighterObject.shield, fighterObject.maxShield, true);
        if (entity.uid === registry.own?._entityTargetId) gd.arpgInst.sendNotif(Notif.headInfoStale);
    }

    updateJingjieLevel(record: In<67115> | null): void {
        for (const { lid, jingJieCfgId } of eachOf(record, value => ({ jingJieCfgId: value }))) {
            playerOf(lid)?.updateJingJieLevel(jingJieCfgId);
        }
    }

    updateGuanZhiLevel(record: In<67116> | null): void {
        for (const { lid, gzLevel } of eachOf(record, value => ({ gzLevel: value })))
            playerOf(lid)?.updateGuanZhiLevel(gzLevel);
    }

    updateWeiWangLevel({ lid, weiWangLevel }: In<67117>): void {
        playerOf(lid)?.updateWeiWangLevel(weiWangLevel);
    }

    updateTequanEffect({ lid, teQuan }: In<67118>): void {
        const player = playerOf(lid);
        if (!player) return;
        player.playerObject.teQuan = teQuan;
        player.initShenli();
    }

    updateZhenYing({ lid, zhenYing }: In<67119>): void {
        const player = playerOf(lid);
        if (!player) return;
        const { playerObject } = player;
        playerObject.zhenyingId = zhenYing;
        player.updateUnionName(playerObject.unionName);
        player.updateWeiWangLevel(playerObject.weiWangLevel); // each camp has its own badge
    }

    updateUnion({ lid, unionId, position, juyiLevel, unionName }: In<67120>): void {
        const player = playerOf(lid);
        if (!player) return;
        Object.assign(player.playerObject, { unionId, unionPosition: position, juyiLevel });
        player.updateUnionName(unionName);
        this.updateFriends(player);
    }

    updateAsuram({ lid, allianceId, juyiLevel, unionName }: In<67121>): void {
        const player = playerOf(lid);
        if (!player) return;
        Object.assign(player.playerObject, { asuramId: allianceId, juyiLevel });
        player.updateUnionName(unionName);
        this.updateFriends(player);
    }

    /** Somebody is a friend now, or no longer: his name shows it, and friends may be hidden. The own player: all others. */
    updateFriends(changed = registry.own): void {
        for (const player of changed === registry.own ? Object.values(registry.players()) : [changed]) {
            player?.updateNameColor();
            player?.checkHide();
        }
    }

    updatePlayerInvisibale({ rid, invisible }: In<67122>): void {
        const player = playerOf(rid);
        if (!player) return;
        player.setInvisible(invisible);
        if (registry.own?._entityTargetId === player.uid) emIns.selectEntity(null);
        gd.player.sendNotif(Notif.visibilityChanged);
    }

    updateforeverBuffer({ lid, bufferList }: In<67123>): void {
        const player = playerOf(lid);
        if (player) player.playerObject.foreverBuffer = bufferList;
    }

    updateMinionEffect({ lid, xialvGuanghuan }: In<67124>): void {
        registry.minions()[lid.toString()]?.updateCircleEffect(xialvGuanghuan);
    }

    addBuff(record: In<70002> | In<70003>): void {
        const { lid, buffId, bid, endTime, buffCdEndTime, param } = record;
        const entity = animalOf(lid);
        const row = cm.buff[buffId];
        if (!entity || !row) return;
        if (row.cdShow) {
            if (entity !== registry.own) return; // the list is the player's
            const id = Number(buffId);
            gd.player.spBuff[id] = Object.assign(new ARpgBuffVO(), { buffId: id, id: bid, cdTime: buffCdEndTime });
            gd.player.spBuffCd[id] = buffCdEndTime;
            gd.arpgInst.sendNotif(Notif.cooldownBuffAdded, { entity, id: bid });
            return;
        }
        if (row.piaozi > 0) entity.showBloodEffect(0, 0, row.piaozi, 1, row.name);
        if (this.teshuchuli(record)) return;
        this.updateZhenyingEffect(record, true);
        const buff = {
            buffType: row.buffeffect,
            targetId: lid,
            time: endTime,
            lid: bid,
            buffid: buffId,
            param,
            cdtime: buffCdEndTime,
        };
        ARpgBuffManager.Instance.addBuff(entity, buff);
    }

    addOnceBuff({ targetId, ownerId, buffId }: In<70007>): void {
        const entity = animalOf(targetId);
        const row = cm.buff[buffId];
        if (!entity || !row) return;
        const effects = cm.bufferEffects[row.buffeffect];
        if (effects && CAST_KINDS.includes(row.buffeffect)) {
            const owner = animalOf(ownerId) ?? null;
            const skill = SkillManager.Instance.createSkill();
            skill.releaseBuff(owner, entity, entity.gridX, entity.gridY, clock.now, false);
            skill.addEffects(effects, owner);
            if (owner && row.piaozi > 0) owner.showBloodEffect(0, 0, row.piaozi, 1, row.name);
        } else {
            const { Instance } = SceneEffectManager;
            for (const { effect, x, y } of effects ?? []) Instance.addEntityEffect(entity, effect, x, y, ONCE);
        }
        if (row.piaozi > 0) entity.showBloodEffect(0, 0, row.piaozi, 1, row.name);
    }

    removeBuff(record: In<70001>): void {
        const entity = animalOf(record.lid);
        if (!entity) return;
        this.updateZhenyingEffect(record, false);
        ARpgBuffManager.Instance.removeBuff(entity, record.bid);
    }

    /** Maps that show a buff in their own way take it over here. */
    teshuchuli(_record: In<70002>): boolean {
        return false;
    }

    /** Maps on which a buff stands for a camp mark its carrier here. */
    updateZhenyingEffect(_record: In<70001>, _isAdded: boolean): void {}

    updateShield({ targetId, shield }: In<69016>): void {
        const entity = animalOf(targetId);
        if (!entity) return;
        const { fighterObject } = entity;
        const lost = fighterObject.shield.toNumber() - shield.toNumber();
        if (!lost) return;
        fighterObject.shield = shield;
        entity.setshield(shield, fighterObject.maxShield);
        if (lost > 0) entity.showBloodEffect(-lost, 0, ABSORBED);
    }

    showPiaozi({ targetId, param, piaozi }: In<67125>): void {
        const entity = animalOf(targetId);
        entity?.noCore(false);
        entity?.showBloodEffect(param.toNumber(), 0, piaozi);
    }

    /** Effects that always burn, flow or turn on this map. */
    initstageEffect(): void {
        if (isMiniGame() && !js_gameVars.wxGoodEquipment) return;
        for (const row of Object.values(cm.stageeffect)) {
            if (row.stageid !== gd.map.curMapId) continue;
            SceneEffectManager.Instance.addEffect(
                row.eid,
                null,
                row.x * GameDefine.MAP_GRID_WIDTH,
                row.y * GameDefine.MAP_GRID_HEIGHT,
                SceneLayer.effectsBelow,
                LOOP,
                0,
                null,
                null,
                null,
                row.scale,
                row.offsetX,
                row.offsetY,
                row.rotation,
            );
        }
    }

    /** Counts down to the end of a room that is open for a while only. */
    showTrainRoomTime(): void {
        this.banner.countDown(() => gd.player.timeStamp - Math.floor(DateUtil.serverNow() / 1000));
    }
}

const playerOf = (id: Long): Player | undefined => registry.players()[id.toString()];

export function animalOf(id: Long): AnimalEntity | undefined {
    const entity = registry.find(id.toString());
    return entity instanceof AnimalEntity ? entity : undefined;
}

export function showInner(entity: AnimalEntity): void {
    const { delayInner, maxInner, trueHushen } = entity.fighterObject;
    entity.setInner(delayInner, maxInner, false, trueHushen);
    if (entity === registry.own) gd.arpgInst.sendNotif(Notif.ownInnerForceChanged);
}

/** A list of several players, or the one that the record itself is about. */
function eachOf<E extends { lid: Long }>(
    record: { addPlayers: readonly (E | null)[]; lid: Long; newValue: number } | null,
    single: (value: number) => Omit<E, 'lid'>,
): E[] {
    if (!record) return [];
    if (record.addPlayers.length) return record.addPlayers.flatMap(entry => entry ?? []);
    return [{ lid: record.lid, ...single(record.newValue) } as E];
}

function changeAttribute(entity: AnimalEntity, { updateType, value }: Attribute): void {
    const { fighterObject } = entity;
    const amount = value.toNumber();
    switch (updateType) {
        case 1:
            fighterObject.maxHp = amount;
            fighterObject.delayhp = Math.min(fighterObject.delayhp, amount);
            break;
        case 2:
            fighterObject.truehp = fighterObject.delayhp = amount;
            break;
        case 3:
            fighterObject.maxInner = amount;
            break;
        case 4:
            fighterObject.trueInner = fighterObject.delayInner = amount;
            break;
        case 5:
            Object.assign(fighterObject, { level: amount });
            SceneEffectManager.Instance.addEffect(LEVEL_UP, entity, entity.x, entity.y, SceneLayer.info, ONCE);
            break;
        case 6:
            fighterObject.career = amount;
            break;
        case 7:
            fighterObject.maxShield = value;
            break;
        case 8:
            fighterObject.shield = value;
    }
}
