import { gd } from '#core/gd';
import { emIns } from '#core/late';
import { Setting } from '#core/registries/Setting';
import { clock } from '#platform/clock';
import type { DropEntity } from '../entities/DropEntity';
import type { Entity } from '../entities/Entity';
import type { Player } from '../entities/Player';
import { journey } from '../map/journey';
import type { MapData } from '../map/MapData';
import { TOWN } from '../scene/mapPlaces';
import { Done } from './ArpgFirstPlayerAI';
import { AutoGuajiAI } from './AutoGuajiAI';
import { Group, getCareerSkill } from './careerSkills';
import { type DropChoice, isLeftover } from './drops';
import { isAlive, mayStrike } from './enemies';
import { isBossGround, isWantedOn } from './prey';
import { isClose } from './ranges';
import { registry } from './registry';
import { Step } from './SteeredAI';
import { BASIC } from './skills';

/** The beam of the most precious drops: they come first. */
const TREASURE = 454;
const PICK_INTERVAL = 50;
/** So many cells it goes for what others have left lying; further away it would lose its prey. */
const DETOUR = 4;
/** Setting for the basic attack. */
const BASIC_ATTACK = 1222;
/** How far from its place it fights, in cells, when it was told to stay there. */
const PLACE_RANGE = 14;
const STAYS = 0;
/** Ms for which it waits where nothing has ever come up. */
const PATIENCE = 3000;

/** Fights by itself: picks up, keeps or finds a target, and chooses skills as the player's settings say. */
export class GuajiAINew extends AutoGuajiAI {
    hasEnemyInView = true;
    /** Around this cell it stays, if it was told to. */
    guajipoint: { x: number; y: number } | null = null;
    /** The place where it has last found somebody to fight. */
    private huntingGround: { x: number; y: number } | null = null;
    /** The last map on which it fought, other than home. */
    private huntingMap = 0;
    private lastBusy = 0;

    override start(entity?: Entity): void {
        super.start(entity);
        this.lastBusy = clock.now;
        if (gd.map.curMapId !== TOWN) this.huntingMap = gd.map.curMapId;
    }

    /** Whoever is steered elsewhere fights on there. */
    protected override followStick(entity: Player): number {
        const done = super.followStick(entity);
        return done === Done.moved ? this.moveAway(entity) : done;
    }

    protected override act(entity: Player): number {
        if (entity.isMove) return Done.nothing;
        this.hasEnemyInView = true;
        const mayPick = gd.bag.emptyItemGridCount > 0 && !gd.arpgInst.fanjiPlayer;
        const goingFor = entity._dropTargetId;
        if (mayPick && this.standsOnDrop(entity)) return this.bendDown(entity);
        const drop = mayPick ? this.chooseDrop(entity, goingFor) : null;
        if (this.goWhereTapped(entity)) return Done.moved;
        const target = this.chooseTarget(entity);
        if (this.castQueued(entity, target)) return Done.castQueued;
        entity._dropTargetId = drop?.uid ?? null;
        this.hasEnemyInView = target !== null;
        if (target) this.huntingGround = this.guajipoint;
        if (target || drop) this.lastBusy = clock.now;
        else return this.goBack(entity);
        return this.autorender(target, drop);
    }

    /** Buffs and summons that are due come before the next blow. */
    override autorender(target: Entity | null, drop: DropEntity | null): number {
        const { own } = registry;
        const buff = own && target && !drop ? this.checkAutoSkill() : 0;
        if (own && buff && this.wantUseSkill(buff, null, own.gridX, own.gridY)) return Done.attacked;
        return super.autorender(target, drop);
    }

    getGuajiSkillID(entity: Entity, target: Entity | null): number {
        const next = gd.skill.arpgNextSkill;
        return next && this.islearnAndCDMP(next) ? next : this.getSkill(entity, target);
    }

    getSkill(_entity: Entity, target: Entity | null): number {
        if (!target) return 0;
        const { career } = gd.player;
        const first = this.getCareerSkill(career, Group.first, target);
        const area = !first && this.useGroupSkill(target) ? this.getCareerSkill(career, Group.area, target) : 0;
        const skillId = first || area || this.getCareerSkill(career, Group.single, target);
        return skillId || (gd.player.settingDic[BASIC_ATTACK]?.state === false ? 0 : BASIC);
    }

    getCareerSkill(career: number, group: number, target: Entity | null): number {
        return getCareerSkill(career, group, target, skillId => this.isMapDisableSkill(skillId));
    }

    checkDropSort(entity: Entity): DropChoice[] {
        return this.getDropSortArray2(entity);
    }

    /** Its task, or the fight without end, leads back there. */
    protected override fightOn(): void {
        const { player, setting, task } = gd;
        if (player.getSetState(Setting.superFight)) setting.checkSuperGuajia();
        else if (isWantedOn(this.huntingMap)) task.gotask(task.ingTaskid, true);
    }

    protected override chooseSkill(entity: Player, target: Entity): number {
        return this.getGuajiSkillID(entity, target);
    }

    /** Whoever stands right beside the player counts too, since it may bar the way back. */
    protected override isInArea({ gridX, gridY }: Entity): boolean {
        const place = this.guajipoint;
        if (gd.setting.guajitype !== STAYS || !place) return true;
        const { own } = registry;
        const isBeside = own ? isClose(own.gridX, own.gridY, gridX, gridY, 1) : false;
        return isBeside || isClose(place.x, place.y, gridX, gridY, PLACE_RANGE);
    }

    /** It fights on where it was flown to. */
    override flown(entity: Player): void {
        super.flown(entity);
        this.moveAway(entity);
    }

    /** Whoever is steered elsewhere fights on there. */
    private moveAway({ gridX, gridY }: Player): number {
        this.guajipoint = { x: gridX, y: gridY };
        return Done.moved;
    }

    private standsOnDrop(entity: Player): boolean {
        const wanted = registry.drops()[entity._dropTargetId ?? ''];
        entity._dropTargetId = null;
        const { gridX, gridY } = entity;
        if (!wanted || wanted.gridX !== gridX || wanted.gridY !== gridY || !this.checkPick(wanted)) return false;
        this.keeper.setAIInterval(entity.uid, PICK_INTERVAL);
        return true;
    }

    /** Goes on for the one that it was going for: ways lead around things, so another may be the nearest meanwhile. */
    private chooseDrop(entity: Player, goingFor: string | null): DropEntity | null {
        const choices = this.checkDropSort(entity).filter(({ target }) => this.isInArea(target));
        const treasures = choices.filter(({ beam }) => beam === TREASURE);
        const { gridX, gridY } = entity;
        const isNear = (drop: DropEntity): boolean =>
            (gd.map as MapData).isWithin(DETOUR, gridX, gridY, drop.gridX, drop.gridY);
        const isWorthIt = ({ dis, target }: DropChoice): boolean =>
            !isLeftover(target.gameObject) || (dis <= DETOUR ** 2 && isNear(target));
        const same = (treasures.length ? treasures : choices).find(({ target }) => target.uid === goingFor);
        return (same ?? treasures[0] ?? choices.find(isWorthIt))?.target ?? null;
    }

    /** Goes where the player tapped, and fights on from there. */
    private goWhereTapped(entity: Player): boolean {
        const { map } = gd;
        const point = map.lastTouchedPoint;
        if (!point) return false;
        const [gridX, gridY] = point;
        this.guajipoint = { x: gridX, y: gridY };
        const isThere = isClose(entity.gridX, entity.gridY, gridX, gridY, 0);
        const step = isThere ? Step.noWay : this.stepTowards(entity, { gridX, gridY }, map.checkCanStand(gridX, gridY));
        if (step === Step.noWay) map.lastTouchedPoint = null;
        return step === Step.goes;
    }

    /** Begins with whom it has come for. Keeps the target while it lives, else finds the next one. */
    private chooseTarget(entity: Player): Entity | null {
        const { arpgInst } = gd;
        const sought = journey.prey ? this.findEnemy(entity, journey.prey) : null;
        if (sought) {
            journey.preyFound();
            emIns.selectEntity(sought.uid);
            return sought;
        }
        const chosen = registry.find(entity._entityTargetId);
        const isThere = chosen && isAlive(chosen);
        if (isThere && mayStrike(chosen) && this.isInArea(chosen)) return chosen;
        const target = this.findEnemy(entity, arpgInst.findMonsterid);
        if (arpgInst.findMonsterid) arpgInst.seek();
        const isLookedAt = isThere && !mayStrike(chosen);
        if (target) emIns.selectEntity(target.uid);
        else if (entity._entityTargetId && !isLookedAt) emIns.selectEntity(null);
        return target;
    }

    /** A skill that the player has pressed meanwhile. */
    private castQueued(entity: Player, target: Entity | null): boolean {
        const skillId = this.pressedSkill;
        if (!skillId || gd.skill.isCd(skillId)) return false;
        const [x = entity.gridX, y = entity.gridY] = target
            ? [target.gridX, target.gridY]
            : gd.skill.useSkillInMovePoint;
        if (!this.wantUseSkill(skillId, target, x, y)) return false;
        entity.pathArr = null;
        return true;
    }

    /**
     * Nothing to do: back to its place, where something will come up. If nothing ever does, it looks further away; in an
     * instance nobody returns.
     */
    private goBack(entity: Player): number {
        const place = this.guajipoint;
        if (!place || gd.setting.guajitype !== STAYS) return Done.nothing;
        const isVain = gd.arpgInst.cfgId > 0 || (place !== this.huntingGround && !isBossGround(place));
        if (isVain && clock.now - this.lastBusy > PATIENCE) {
            this.guajipoint = null;
            const target = this.findEnemy(entity);
            this.guajipoint = target ? { x: target.gridX, y: target.gridY } : place;
            if (target) return Done.nothing;
        }
        if (isClose(entity.gridX, entity.gridY, place.x, place.y, 1)) return Done.nothing;
        const step = this.stepTowards(entity, { gridX: place.x, gridY: place.y }, false);
        return step === Step.goes ? Done.moved : Done.nothing;
    }
}
