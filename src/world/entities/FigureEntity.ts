import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import { emIns } from '#core/late';
import { type Filter, Rectangle } from '#platform/display';
import { AnimationPlayer } from '../avatar/AnimationPlayer';
import { Action, isSwing } from '../avatar/actions';
import { SkinSorts } from '../avatar/SkinSorts';
import { DirectionType } from '../map/DirectionType';
import type { EntityInfo } from '../plates/EntityInfo';
import { Entity } from './Entity';
import { type FighterObject, NOBODY } from './objects/FighterObject';
import { type Models, resolveModels } from './resolveModels';

/** Layers of a figure; monsters and NPCs have one model for all. */
const [MODEL, BODY, WEAPON, HEAD, WING, WEAPON_EFFECT] = [0, 1, 2, 5, 6, 8];
/** Those that reach up to the top. */
const TALL = [MODEL, BODY, HEAD];
const [MALE_BODY, FEMALE_BODY] = [9003, 9004];
const FEMALE = 2;
const MOUNT = 5;
/** How much higher name and bar sit on a mount. */
const MOUNT_HEIGHT = 50;
const PLAYER = 6;
/** Where a finger or the pointer hits a figure whose picture has not come yet. */
const REACH = { x: 24, above: 90, below: 10 };
/** What of a picture's width and height a finger must not hit, on each side, unless every bit of it counts. */
const MARGIN = 0.2;

/** Filters cover this much around the feet, whatever the frame. */
const FILTERED = new Rectangle(-200, -300, 400, 380);

/** What is drawn of a player, by layer. */
export interface Skins {
    body: number;
    weapon: number;
    head: number;
    weaponEffect: number;
    wing: number;
}

/** An entity that is drawn as a figure with a name plate: what it looks like. */
export abstract class FigureEntity extends Entity {
    animal: AnimationPlayer | null = null;
    _entityInfo: EntityInfo | null = null;
    /** Whether its name plate is shown when it is on the screen. */
    protected showsPlate = true;
    /** What stands between head and name. */
    protected headroom = 0;
    protected figureHeight = 0;
    private isMeasured = false;
    /** Dead, and no longer to be seen. */
    protected isGone = false;

    override get x(): number {
        return super.x;
    }

    override set x(x: number) {
        super.x = x;
        if (this.animal) this.animal.x = x;
        this._entityInfo?.setPositionX(x);
    }

    override get y(): number {
        return super.y;
    }

    override set y(y: number) {
        super.y = y;
        if (this.animal) this.animal.y = y;
        this._entityInfo?.setPositionY(y);
    }

    override createComponents(record: FighterObject): void {
        super.createComponents(record);
        this.fighterObject = record;
        this.dir = record.dir;
        this.animal ??= this.createFigure();
        this.initEquipments();
        this.createPlate();
        this.setAction(Action.stand, this.dir);
    }

    override checkDisplayInview(): void {
        const { animal, layer, _inView, _entityInfo } = this;
        const isSeen = _inView && !this._hideDisplay && !this.isGone && !this.isUnseen;
        if (animal && isSeen && layer && animal.view.parent !== layer) animal.addToParent(layer);
        else if (animal?.view.parent && !isSeen) animal.removeFromParent();
        if (_entityInfo) _entityInfo._inView = _inView && this.showsPlate && !this._hideInfo && !this.isUnseen;
    }

    /** The name plate stands over the head, as soon as the pictures have come. */
    override measure(): void {
        const { animal, _entityInfo } = this;
        if (this.isMeasured || !animal || !_entityInfo) return;
        let height = 0;
        for (const layer of TALL) {
            const clip = animal.getClip(layer);
            if (clip && !clip.frame && !animal.getDataSet(layer)?.settled) return;
            height = Math.max(height, -(clip?.texture.trim?.y ?? 0) * (clip?.scale.y ?? 1));
        }
        this.isMeasured = height > 0;
        this.figureHeight = height;
        _entityInfo.setFigureHeight(height + this.headroom);
    }

    protected setHeadroom(headroom: number): void {
        this.headroom = headroom;
        this.isMeasured = false;
    }

    /** Plays an action; without a direction the figure keeps its own. */
    setAction(action: number, direction: number = DirectionType.NONE, restart = false): void {
        const { animal, fighterObject } = this;
        this.action = action;
        if (direction !== DirectionType.NONE) this.dir = direction;
        if (!animal) return;
        const strikes = this.entityType === PLAYER && isSwing(action) && 'attackSpeed' in fighterObject;
        animal._attackSpeed = strikes ? Number(fighterObject.attackSpeed) : 0;
        animal.pause = false;
        animal.setAction(action, this.getRealDir(this.dir), restart);
    }

    /** The direction in which it is drawn. */
    getRealDir(direction: number): number {
        return direction;
    }

    /** Dresses the figure as its record says. */
    initEquipments(): void {
        this.placePlate();
        this.redress();
    }

    updateEquipments(weapon: number, body: number, hat: number, offHand: number, weaponEffect: number): void {
        const models = { weaponModel: weapon, clothModel: body, hatModel: hat, fuweaponModel: offHand };
        Object.assign(this.fighterObject, models, { weaponEffectModel: weaponEffect });
        this.redress();
    }

    /** Something that it wears has changed: finds all models anew and draws them. */
    updateModels(hasWing = true): void {
        const models = resolveModels(this.fighterObject, 'changes');
        if (hasWing) this.updateWing(models.wingModel);
        this.wear(models);
    }

    /** The wing, and whatever else its clothes let shine; without a model it is only put aside. */
    updateWing(model?: number): void {
        if (model !== undefined) this.fighterObject.wingModel = model;
        if (this.setLayer(WING, model === undefined ? 0 : this.skins.wing)) this.replay();
    }

    showWing(): void {
        this.updateWing(this.fighterObject.wingModel);
    }

    /** Puts these models on; answers whether any is new. */
    changeSkins(body: number, weapon: number, hat: number, _offHand: number, weaponEffect: number): boolean {
        const changed = [
            this.setLayer(BODY, body),
            this.setLayer(HEAD, hat),
            this.setLayer(WEAPON, weapon),
            this.setLayer(WEAPON_EFFECT, weaponEffect),
        ];
        return changed.includes(true);
    }

    /** Gets off the mount, for the eye. */
    changeZuoqiAnimal(entity: FigureEntity = this): void {
        const { fighterObject } = entity;
        if (!fighterObject.zuoqiModel) return;
        fighterObject.zuoqiModel = 0;
        entity.placePlate();
        entity.wear(resolveModels(fighterObject, 'dismounts'));
    }

    /** Is seen as another model for a while; without one it is itself again. */
    bianshen(model = 0): void {
        if (this.fighterObject === NOBODY) return;
        this.fighterObject.bianshenModel = model;
        this.redress();
    }

    setBodyFilter(filter: Filter | null = null): void {
        this.animal?.setBodyFilter(filter);
    }

    /** Lights it up under the pointer. */
    setMouseFilter(filter: Filter | null = null): void {
        this.animal?.setMouseFilter(filter);
    }

    override hitTest(x: number, y: number, exact = false): boolean {
        const { animal } = this;
        if (!animal?.view.parent || this.isGone) return false;
        const [left, top] = [x - this.x, y - this.y];
        const clip = animal.getClip(BODY) ?? animal.getClip(MODEL);
        const box = clip?.frame && clip.texture.trim;
        if (!clip || !box) return Math.abs(left) <= REACH.x && top <= REACH.below && top >= -REACH.above;
        const margin = exact || !Capability.mobileUI ? 0 : MARGIN;
        const [across, down] = [(left / clip.scale.x - box.x) / box.width, (top / clip.scale.y - box.y) / box.height];
        return across >= margin && across <= 1 - margin && down >= margin && down <= 1;
    }

    override dispose(): void {
        const { animal, _entityInfo } = this;
        this.animal = this._entityInfo = null;
        if (animal) this.releaseFigure(animal);
        _entityInfo?.dispose();
        super.dispose();
        this.gameObject = this.fighterObject = NOBODY;
    }

    /** What its layers show now. */
    protected get skins(): Skins {
        const { bianshenModel, zuoqiModel, zuoqiPlayerModel, sex, ...worn } = this.fighterObject;
        const none = { weapon: 0, head: 0, weaponEffect: 0, wing: 0 };
        if (bianshenModel) return { ...none, body: bianshenModel };
        if (this.isRiding) return { ...none, body: zuoqiModel, head: hasOwnRider(zuoqiModel) ? 0 : zuoqiPlayerModel };
        return {
            body: worn.clothModel > 0 ? worn.clothModel : sex === FEMALE ? FEMALE_BODY : MALE_BODY,
            weapon: Math.max(0, worn.weaponModel),
            head: worn.hatModel,
            weaponEffect: worn.weaponEffectModel,
            wing: worn.wingModel,
        };
    }

    /** Nobody may see it, although it is there. */
    protected get isUnseen(): boolean {
        return false;
    }

    /** Writes on a new name plate what is known of it. */
    protected abstract initInfo(plate: EntityInfo): void;

    protected createFigure(): AnimationPlayer {
        const figure = AnimationPlayer.create();
        figure.view.filterArea = FILTERED;
        const { dir_type_sort, attack_dir_type_sort, run_dir_type_sort, attack2_dir_type_sort, dir_type_sort2 } =
            SkinSorts;
        figure.setSortMethod(
            true,
            dir_type_sort,
            attack_dir_type_sort,
            run_dir_type_sort,
            attack2_dir_type_sort,
            dir_type_sort2,
        );
        return figure;
    }

    protected releaseFigure(figure: AnimationPlayer): void {
        figure.dispose();
    }

    /** Brings all layers in line with the record; a new one joins the action that is played. */
    protected redress(): void {
        const { body, weapon, head, weaponEffect, wing } = this.skins;
        this.animal?.changeDunPos(this.isRiding ? 1 : 0);
        const isNewWing = this.setLayer(WING, wing);
        if (this.changeSkins(body, weapon, head, 0, weaponEffect) || isNewWing) this.replay();
    }

    protected replay(): void {
        if (this.action) this.setAction(this.action, this.dir, true);
    }

    protected setLayer(layer: number, model: number): boolean {
        const { animal } = this;
        const before = animal?.getDataSet(layer)?.model ?? 0;
        if (!animal || before === model) return false;
        this.isMeasured = false;
        if (before) animal.removeType(layer);
        if (model) animal.addType(layer, model, null, true);
        const clip = animal.getClip(layer);
        if (clip) clip.filterArea = FILTERED;
        return true;
    }

    protected createPlate(): void {
        const plate = this._entityInfo ?? emIns.createEntityInfo(this);
        this._entityInfo = plate as EntityInfo;
        this.isMeasured = false;
        this.placePlate();
        this.initInfo(this._entityInfo);
        this._entityInfo.setPositionX(this.x);
        this._entityInfo.setPositionY(this.y);
        this.checkDisplayInview();
    }

    protected get isRiding(): boolean {
        return this.fighterObject.zuoqiModel > 0 && !this.fighterObject.isDead; // mounts don't fall
    }

    private wear({ weaponModel, clothModel, hatModel, fuweaponModel, weaponEffectModel }: Models): void {
        this.updateEquipments(weaponModel, clothModel, hatModel, fuweaponModel, weaponEffectModel);
    }

    /** Name and bar sit higher over a rider. */
    private placePlate(): void {
        const plate = this._entityInfo;
        if (!plate) return;
        const lower = this.isRiding ? 0 : MOUNT_HEIGHT;
        plate.setNameY(plate._nameY2 - lower);
        plate.setBloodY(plate._bloodY2 - lower);
    }
}

/** Whether the picture of a mount already has somebody on it. */
const hasOwnRider = (model: number): boolean =>
    Object.values(cm.title).some(
        title => title.type === MOUNT && title.pingbimode === 1 && Number(title.model) === model,
    );
