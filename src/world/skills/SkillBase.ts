import { cm } from '#core/cm';
import type { BuffAdded } from '#core/contracts/messages';
import type { GameTime, IUpdateable } from '#core/GameTime';
import { gd } from '#core/gd';
import { emIns } from '#core/late';
import { Setting } from '#core/registries/Setting';
import type { Row } from '#core/tables/Row';
import { clock } from '#platform/clock';
import { Action, LOOP } from '../avatar/actions';
import type { BulletOwner } from '../effects/BulletEffect';
import { SceneEffectManager } from '../effects/SceneEffectManager';
import { GameDefine } from '../map/GameDefine';
import { centreX, centreY } from '../map/grid';
import { SceneLayer } from '../scene/SceneLayer';
import type { Fighter } from './Fighter';
import type { SkillHurt } from './SkillHurt';

type EffectEntry = Row<'skillEffects'>;

const OWN_SIDE = 1;
const MONSTER = 4;
const PLAYER = 6;
const FEMALE = 2;
const ONCE = 1;
/** Cutting skill whose looks depend on what its player wears. */
const CUTTING = 14087;
/** Strikes three times. */
const TRIPLE = 13181;
/** A cast that nobody has given blows, and one without a skill, is over after so many ms. */
const LIFETIME = 5000;
/** The same cry of a man and of a woman. */
const [MALE_CRY, FEMALE_CRY] = [6, 7];
const BULLETS = 1_000_000;
/** Blows that come sooner follow a bullet: the throw itself takes as long as it is drawn. */
const SHORTEST_SWING = 100;
/** Monsters cry out with the second picture of a swing, so often in percent. */
const CRY = { frame: 1, random: 60, interrupt: false };

/** What dashes show by themselves, by skill. */
const SHOWN_ELSEWHERE: Readonly<Record<number, readonly number[]>> = {
    13211: [96129, 96131],
    11116: [96127, 96126],
    12211: [96128],
};

/** Who makes casts and takes them back. */
export interface CastKeeper {
    readyToDie(skill: SkillBase): void;
    returnSkill(skill: SkillBase): void;
    /** The own player casts, and the server has yet to say what comes of it. */
    expect(skill: SkillBase): void;
    strike(skill: SkillBase, hurtList: readonly SkillHurt[]): void;
    addBuffs(bufferList: readonly (BuffAdded | null)[]): void;
}

/** What belongs to a monster's model: the looks of blows that have none of their own, and its voice. */
const effectsOfMonster = (from: Fighter | null): readonly EffectEntry[] | undefined =>
    from?.entityType === MONSTER ? cm.monsterSkillEffects[from.gameObject?.config?.model ?? 0] : undefined;

const layerOf = ({ pos }: EffectEntry): number => (pos === 1 ? SceneLayer.effectsAbove : SceneLayer.effectsBelow);

/**
 * One cast as it is seen: the caster's pose and effects, bullets one after the other, effects at the target, and the
 * blows in their time. `SkillManager` makes it, calls `update` in every frame and takes it back.
 */
export class SkillBase implements IUpdateable, BulletOwner {
    type = 0;
    enabled = false;
    /** Over; goes back with the next update. */
    end = false;
    /** A bullet is in flight. */
    moving = false;
    _showHurt = false;
    /** It concerns the own side: its effects are never left out. */
    _attantion = false;
    /** Off: effects at the target follow it, whatever the skill says. */
    notargeteff = true;
    level = 1;
    hurtCount = 0;
    hurtInterval = 200;
    bindex = 0;
    skillid = 0;
    config: Row<'skill'> | null = null;
    from: Fighter | null = null;
    target: Fighter | null = null;
    /** In scene pixels. */
    targetX = 0;
    targetY = 0;
    releaseTime = 0;
    hurtList: SkillHurt[] | null = null;
    bufferList: readonly (BuffAdded | null)[] | null = null;
    targetEffect: EffectEntry[] = [];
    cfgBulletEffects: EffectEntry[] = [];
    _needSound = false;

    constructor(private readonly keeper: CastKeeper) {}

    get hurtTotalCount(): number {
        return this.skillid === TRIPLE ? 3 : 1;
    }

    /** The caster strikes at a target, or at a cell when there is none. `hurtList` comes later for an own cast. */
    release(
        skillId: number,
        level: number,
        from: Fighter | null,
        target: Fighter | null,
        gridX: number,
        gridY: number,
        direction: number,
        releaseTime: number,
        showHurt: boolean,
        hurtList: SkillHurt[] | null = null,
        bufferList: readonly (BuffAdded | null)[] | null = null,
    ): void {
        this.begin(from, target, gridX, gridY, releaseTime);
        this.level = level;
        this.skillid = skillId;
        this.config = cm.skill[skillId] ?? null;
        this._showHurt = showHurt;
        this.hurtList = hurtList;
        this.bufferList = bufferList;
        if (from) {
            this.pose(from, direction);
            if (from.gameObject?.group === OWN_SIDE) this._attantion = true;
        }
        if (gd.player.getSetState(Setting.fullDetail) || from?.gameObject?.group === OWN_SIDE) this.initEffects();
        if (bufferList?.length) this.addBufferList(bufferList);
        if (!hurtList && from && from.uid === emIns.firstPlayer?.uid) this.keeper.expect(this);
    }

    /** A buff that plays like a cast; the caller hands its effects to `addEffects`. */
    releaseBuff(
        from: Fighter | null,
        target: Fighter | null,
        gridX: number,
        gridY: number,
        releaseTime: number,
        notargeteff = true,
    ): void {
        this.begin(from, target, gridX, gridY, releaseTime);
        this.notargeteff = notargeteff;
        if (from?.gameObject?.group === OWN_SIDE) this._attantion = true;
    }

    /** Finds the effects of the skill, or of the monster that casts it, and plays them. */
    initEffects(): void {
        if (gd.player.getSetState(Setting.noEffects)) return;
        const { from, skillid } = this;
        this._needSound = from?.gameObject?.group === OWN_SIDE;
        const worn = skillid === CUTTING && from?.entityType === PLAYER ? from.gameObject?.qieGeId : 0;
        const key = worn ? cm.title[worn]?.effLevelID : cm.skills_condition[skillid]?.[this.level]?.effLevelID;
        const list = cm.skillEffects[key ?? 0] ?? cm.skillEffects[skillid] ?? effectsOfMonster(from);
        this.addEffects(list ?? null, from);
    }

    addEffects(list: readonly EffectEntry[] | null, from: Fighter | null): void {
        this.targetEffect = [];
        this.cfgBulletEffects = [];
        for (const entry of list ?? []) {
            if (SHOWN_ELSEWHERE[this.skillid]?.includes(entry.effect)) continue;
            if (entry.type !== 0) SceneEffectManager.Instance.prepare(entry.effect);
            if (entry.type === 2) this.cfgBulletEffects.push(entry);
            else if (entry.type === 1) this.targetEffect.push(entry);
            else if (from) this.playAtCaster(entry, from);
        }
        const first = this.cfgBulletEffects.at(-1);
        if (first?.delaytime && from?.animal) from.animal.strikeDelay = first.delaytime; // it leaves the hand then
        if (list) this.playBulletEffects();
    }

    /** Shoots the next bullet, the last of the list first; after all of them it is the target's turn. */
    playBulletEffects(): void {
        const { from, target } = this;
        const entry = this.cfgBulletEffects.pop();
        if (!entry || !from) {
            this.moving = false;
            this.playTargetEffects();
            return;
        }
        this.moving = true;
        this.bindex = 1 + Math.floor(Math.random() * BULLETS);
        const bullet = SceneEffectManager.Instance.addSkillBullet(
            this,
            entry.effect,
            from.x,
            from.y - GameDefine.SKILL_HitTestY,
            target,
            this.targetX,
            this.targetY,
            layerOf(entry),
            LOOP,
            entry.delaytime,
            null,
            this.soundOf(entry),
            null,
            entry.scale,
            entry.x,
            entry.y,
        );
        if (!bullet) this.flyComplete();
    }

    /** The bullet has landed. */
    flyComplete(): void {
        if (!this.enabled) return;
        this.releaseTime = clock.now;
        this.moving = false;
        this.playBulletEffects();
    }

    /** `lift`: so many pixels above a point without a target. */
    playTargetEffects(lift = 0): void {
        const { target, config } = this;
        const isFollowing = target !== null && (config?.notargeteff !== 1 || !this.notargeteff);
        for (const entry of this.targetEffect) {
            if (entry.param === 1) continue;
            SceneEffectManager.Instance.addEffect(
                entry.effect,
                isFollowing ? target : null,
                this.targetX,
                this.targetY - (target ? 0 : lift),
                layerOf(entry),
                ONCE,
                entry.delaytime,
                null,
                this.soundOf(entry),
                null,
                entry.scale,
                entry.x,
                entry.y,
                entry.rotation,
                this._attantion,
            );
        }
    }

    update({ totalGameTime: now }: GameTime): void {
        if (this.end) {
            this.keeper.readyToDie(this);
            this.enabled = false;
            return;
        }
        if (this.moving) return;
        const { config, hurtList, releaseTime } = this;
        const strikeAt = releaseTime + (config?.hurtDelay ?? 0);
        if (!config || !hurtList?.length) {
            this.end = now > strikeAt + LIFETIME;
            return;
        }
        if (now <= strikeAt + this.hurtCount * this.hurtInterval) return;
        this.hurtCount++;
        this.end = this.hurtCount >= this.hurtTotalCount;
        this.playHurtList(hurtList);
    }

    /** One moment in which all who are struck show it. */
    playHurtList(hurtList: readonly SkillHurt[]): void {
        this.keeper.strike(this, hurtList);
    }

    addBufferList(bufferList: readonly (BuffAdded | null)[]): void {
        this.keeper.addBuffs(bufferList);
    }

    dispose(): void {
        this.enabled = this.end = this.moving = this._showHurt = this._attantion = this._needSound = false;
        this.targetEffect = [];
        this.cfgBulletEffects = [];
        this.from = this.target = this.config = this.bufferList = null;
        this.targetX = this.targetY = this.skillid = this.bindex = this.hurtCount = 0;
        this.notargeteff = true;
        this.level = 1;
        for (const hurt of this.hurtList ?? []) hurt.dispose();
        this.hurtList = null;
        this.keeper.returnSkill(this);
    }

    private begin(
        from: Fighter | null,
        target: Fighter | null,
        gridX: number,
        gridY: number,
        releaseTime: number,
    ): void {
        this.from = from;
        this.target = target;
        this.targetX = target ? target.x : centreX(gridX);
        this.targetY = target ? target.y : centreY(gridY);
        this._attantion = target?.gameObject?.group === OWN_SIDE;
        this.enabled = true;
        this.end = this.moving = false;
        this.releaseTime = releaseTime;
        this.hurtCount = 0;
    }

    /** The weapon strikes, or the bullet leaves the hand, on the frame that the artist meant. */
    private pose(from: Fighter, direction: number): void {
        const { config } = this;
        if (config?.action === 0) from.changeZuoqiAnimal();
        from.setAction(config?.action === 1 ? Action.cast : Action.attack, direction, true);
        const { animal } = from;
        if (!animal) return;
        const delay = config?.hurtDelay ?? 0;
        animal.strikeDelay = delay < SHORTEST_SWING ? 0 : delay;
        const soundId = effectsOfMonster(from)?.find(({ sound }) => sound)?.sound;
        if (soundId) animal.actionSound = { ...CRY, soundId };
    }

    private playAtCaster(entry: EffectEntry, from: Fighter): void {
        SceneEffectManager.Instance.addEffect(
            entry.effect,
            null,
            from.x,
            from.y,
            layerOf(entry),
            ONCE,
            entry.delaytime,
            from.dir,
            this.soundOf(entry),
            null,
            entry.scale,
            entry.x,
            entry.y,
            0,
            this._attantion,
        );
    }

    private soundOf({ sound }: EffectEntry): number | null {
        if (!this._needSound) return null;
        return sound === MALE_CRY && this.from?.gameObject?.sex === FEMALE ? FEMALE_CRY : sound;
    }
}
