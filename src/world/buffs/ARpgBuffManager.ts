/*
 * Keeps the buffs of entities and turns them into locks, tints, a changed model, darkness and
 * effects. A buff is filed twice: in its entity's `arpgBuffList`, from which `check` works, and in
 * the manager's own map, which gives the count. `begin` and `endEffects` handle the effects of one
 * buff, while `check` works out the entity's whole state anew from the list. So the list has to be
 * changed before `check` is called, and notices go out after that.
 */
import { cm } from '#core/cm';
import type { Long } from '#core/contracts/messages';
import { FilterUtil } from '#core/FilterUtil';
import { gd } from '#core/gd';
import { baseLayer } from '#core/MainLayer';
import { Notif } from '#core/Notif';
import { ResKind, ResUrl } from '#core/ResUrl';
import { Image } from '#kit/Image';
import type { Filter } from '#platform/display';
import { stage } from '#platform/stage';
import { LOOP } from '../avatar/actions';
import { SceneEffectManager } from '../effects/SceneEffectManager';
import type { AnimalEntity } from '../entities/AnimalEntity';
import type { SKillBuffAdd } from '../skills/SKillBuffAdd';
import { ARpgBuffVO } from './ARpgBuffVO';

/**
 * These numbers are compared with `buffeffect` of a buff's row, not with the buff's id; several
 * buffs can be of one kind.
 */
const BLIND = 7003;
const TRANSFORMED = 1019;
const [NUMB, STUNNED, FROZEN, ROOTED, SLOW, GREEN, RED] = [3005, 1104, 1010, 3011, 30, 3148, 3150];

/** What a kind of buff takes from an entity. */
const LOCKS: Readonly<Record<number, 'mabi' | 'dingshen' | 'conntRun'>> = {
    [NUMB]: 'mabi',
    [STUNNED]: 'mabi',
    [FROZEN]: 'mabi',
    [ROOTED]: 'dingshen',
    [SLOW]: 'conntRun',
};

/**
 * A kind may lock without a tint, like `ROOTED`, or tint without a lock, like `GREEN` and `RED`.
 */
const FILTERS: Readonly<Record<number, Filter>> = {
    [NUMB]: FilterUtil.FILTER_MABI,
    [STUNNED]: FilterUtil.FILTER_MABI,
    [FROZEN]: FilterUtil.FILTER_FROZEN,
    [SLOW]: FilterUtil.FILTER_FROZEN,
    [GREEN]: FilterUtil.FILTER_GREEN,
    [RED]: FilterUtil.FILTER_RED,
};

const COVER = 'buff201';
const COVER_SIZE = { width: 1418, height: 912 };

/**
 * The buffs of everybody in view: what they forbid, how they tint, and the effects that they let play. The map
 * controller hands on what the server says; `resume` and `forget` are for entities that come and go.
 */
export class ARpgBuffManager {
    static readonly Instance = new ARpgBuffManager();
    /**
     * By the id as text: two `Long` objects with the same value would be different keys.
     */
    private readonly buffs = new Map<string, ARpgBuffVO>();
    /**
     * Not null exactly while it is dark; `setShiMing` uses it as its state.
     */
    private cover: Image | null = null;

    /** How many buffs there are in view. */
    get size(): number {
        return this.buffs.size;
    }

    /** A new buff, or news of one that is there. `isPlain`: it is not to be seen. */
    addBuff(entity: AnimalEntity | null | undefined, record: SKillBuffAdd, isPlain = false): void {
        if (!entity) return;
        const { buffid, lid, time: endTime, cdtime: cdTime } = record;
        const key = lid.toString();
        const list = entity.fighterObject.arpgBuffList;
        // What a later record may change. `param` comes as text: "3" becomes 3, and what is no
        // number becomes 0.
        const news = { endTime, cdTime, param: Number(record.param) || 0 };
        const known = list[key];
        // Updated in place, so the map sees the news too. Effects are not started again and
        // `isPlain` stays as it was.
        if (known) Object.assign(known, news);
        else {
            const buff = Object.assign(new ARpgBuffVO(), { buffId: buffid, id: lid, entityId: entity.uid, ...news });
            list[key] = buff;
            // Before `check`, which reads the `isPlain` that is set here.
            this.begin(entity, buff, isPlain);
            this.check(entity);
        }
        if (cm.buff[buffid]?.isshow) gd.arpgInst.sendNotif(Notif.buffAdded, { entity, id: lid });
        if (entity.isOwn) gd.arpgInst.sendNotif(Notif.ownBuffsChanged);
    }

    removeBuff(entity: AnimalEntity | null | undefined, id: Long): void {
        const key = id.toString();
        const buff = entity?.fighterObject.arpgBuffList[key];
        if (entity && buff) {
            this.endEffects(entity, buff);
            delete entity.fighterObject.arpgBuffList[key];
            this.check(entity);
        }
        // Done even if the entity is gone or never had the buff, and `buffRemoved` is sent then as
        // well; only the own player's notice needs a buff that was found.
        this.buffs.delete(key);
        gd.arpgInst.sendNotif(Notif.buffRemoved, { entity: entity ?? undefined, id });
        if (buff && entity?.isOwn) gd.arpgInst.sendNotif(Notif.ownBuffsChanged);
    }

    /** The entity has come into view with these buffs. */
    resume(entity: AnimalEntity): void {
        for (const buff of Object.values(entity.fighterObject.arpgBuffList)) this.begin(entity, buff, false);
        this.check(entity);
    }

    /** The entity has left, or is about to become somebody else. */
    forget(entity: AnimalEntity): void {
        const list = entity.fighterObject.arpgBuffList;
        // `Object.entries` makes a copy, so entries can be deleted on the way.
        for (const [key, buff] of Object.entries(list)) {
            this.endEffects(entity, buff);
            this.buffs.delete(key);
            delete list[key];
        }
        // No `check` runs here, so the darkness has to be ended separately.
        if (entity.isOwn) this.setShiMing(entity, false);
    }

    /** Brings what the entity may do, and how it looks, in line with its buffs. */
    check(entity: AnimalEntity): void {
        // Starts from nothing each time, so a lock lasts as long as one buff still asks for it:
        // with `NUMB` and `FROZEN` both on, `mabi` stays true when either ends.
        const locks = { mabi: false, dingshen: false, conntRun: false };
        let filter: Filter | null = null;
        let model = 0;
        let isBlind = false;
        for (const { buffId, isPlain } of Object.values(entity.fighterObject.arpgBuffList) as ARpgBuffVO[]) {
            const row = cm.buff[buffId];
            if (!row) continue;
            const kind = row.buffeffect;
            const lock = LOCKS[kind];
            if (lock) locks[lock] = true;
            // Comes after the lock: a buff that is not to be seen still binds, but neither tints,
            // transforms nor darkens.
            if (isPlain || row.disappear) continue;
            // The last buff in the list with a tint wins; a kind without one leaves the tint found
            // before.
            filter = FILTERS[kind] ?? filter;
            // "71" gives model 71; text that is no number gives 0, which stands for no
            // transformation.
            if (kind === TRANSFORMED) model = Math.trunc(Number(row.parameter)) || 0;
            isBlind ||= kind === BLIND;
        }
        // Writes the false ones too, which is what frees the entity.
        Object.assign(entity, locks);
        entity.setBodyFilter(filter);
        if (entity.fighterObject.bianshenModel !== model) this.setBianshen(entity, model);
        this.setShiMing(entity, isBlind);
    }

    /** Darkness around the own player. */
    setShiMing(entity: AnimalEntity, isOn: boolean): void {
        // Nothing happens for others, or if the cover is already as wanted, so `check` may call
        // this every time.
        if (!entity.isOwn || isOn === (this.cover !== null)) return;
        this.cover?.dispose();
        this.cover = null;
        if (!isOn) return;
        const cover = new Image(ResUrl.url(COVER, ResKind.skill));
        const { width, height } = COVER_SIZE;
        // Centred by the fixed size: on a stage 1000 wide, x is (1000 - 1418) / 2 = -209. It takes
        // no touches, so they reach what lies beneath.
        Object.assign(cover, { x: (stage.width - width) / 2, y: (stage.height - height) / 2, touchable: false });
        baseLayer.mainLayer.addChildAt(cover, 0);
        this.cover = cover;
    }

    setBianshen(entity: AnimalEntity, model?: number): void {
        entity.bianshen(model);
    }

    /** The map is left. */
    clear(): void {
        // Only the manager's own records go; the lists of the entities are left alone.
        this.buffs.clear();
        this.cover?.dispose();
        this.cover = null;
    }

    private begin(entity: AnimalEntity, buff: ARpgBuffVO, isPlain: boolean): void {
        const row = cm.buff[buff.buffId];
        // Filed before the return below, so buffs without a row or a sign count in `size` too.
        this.buffs.set(buff.id.toString(), buff);
        buff.isPlain = isPlain;
        if (!row || isPlain || row.disappear || !entity.animal) return;
        for (const { effect, x, y, pos, delaytime } of cm.bufferEffects[row.buffeffect] ?? []) {
            // An effect that two kinds share plays once and belongs to the buff that started it.
            if (entity.hasEff(effect)) continue;
            const made = SceneEffectManager.Instance.addEntityEffect(entity, effect, x, y, LOOP, pos, delaytime);
            if (made) buff.effects.push(made.id);
        }
    }

    private endEffects(entity: AnimalEntity, { effects }: ARpgBuffVO): void {
        // Empties the list while reading it, so a second call finds nothing to end.
        for (const id of effects.splice(0)) {
            const effect = SceneEffectManager.Instance.getEffect(id);
            if (!effect) continue;
            // Taken out of the figure at once; `die` alone would leave it there until the next
            // frame.
            entity.removeEffect(effect);
            effect.die();
        }
    }
}
