import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { emIns, late } from '#core/late';
import { ResKind, ResUrl } from '#core/ResUrl';
import { js_gameVars } from '#core/settings';
import { ITEM } from '#core/tables/item';
import type { Long } from '#net/messages/Long';
import { clock, type Timer } from '#platform/clock';
import { Container } from '#platform/display';
import { Easing, removeTweens, tween } from '#platform/tween';
import type { EffectTarget } from '../effects/EffectTarget';
import type { NormalEffect } from '../effects/NormalEffect';
import { PlateText } from '../plates/PlateText';
import { type ILimitedPoolItem, LimitedPool } from '../scene/LimitedPool';
import { toPixel } from '../scene/pixels';
import { bagFlight } from './bagFlight';
import { DropIcon } from './DropIcon';
import { EffectSlot } from './EffectSlot';
import type { DropObject } from './objects/DropObject';
import { StaticEntity } from './StaticEntity';

const KIND = 3;
const NO_FLIGHT = 3034;
const ICON_SIZE = 0.8;
const EFFECT_SIZE = 70;
const NAME_SIZE = 14;
const NAME_HEIGHT = 30;
/** Where a tap hits it, from its place. */
const REACH = { x: 26, y: 22 };
/** The hop: out of the one that left it, or on the spot. */
const [HOPS, HOP_HEIGHT] = [420, 46];
/** Things that fell longer ago, in ms, lie there already. */
const FRESH = 3000;
const NEAR = 200;
/** Into whoever has won it. */
const [RESTS, FLIES] = [1000, 400];
const LANDED = 1;

/** A thing on the ground; from a pool. It hops out of the monster that had it. */
export class DropEntity extends StaticEntity implements ILimitedPoolItem, EffectTarget {
    static readonly pool = new LimitedPool<DropEntity>(DropEntity, 50);
    display: Container | null = null;
    /** Where it shall lie, who gets it, and where it comes from, for things that are there for the eye. */
    tweenx = 0;
    tweeny = 0;
    tgLid: Long | null = null;
    fromX = 0;
    fromY = 0;
    private _icon: DropIcon | null = null;
    private readonly iconEff = new EffectSlot(this);
    private readonly beamEff = new EffectSlot(this);
    private _nameTextField: PlateText | null = null;
    private timeKey: Timer | null = null;
    private hasLanded = false;
    /** How far it has hopped, 0 to 1. */
    private part = LANDED;
    private readonly start = { x: 0, y: 0 };

    constructor() {
        super(null, KIND);
    }

    get _dropObject(): DropObject {
        return this.gameObject;
    }

    override get x(): number {
        return super.x;
    }

    override set x(x: number) {
        super.x = x;
        this.placeDisplay();
    }

    override get y(): number {
        return super.y;
    }

    override set y(y: number) {
        super.y = y;
        this.placeDisplay();
    }

    get hop(): number {
        return this.part;
    }

    set hop(part: number) {
        this.part = part;
        this.placeDisplay();
    }

    /** Makes a pooled one somebody else. */
    reset(id: Long): void {
        this.setId(id);
        this.isDisposed = false;
        this.cancelFlight();
        this.tgLid = null;
        this.tweenx = this.tweeny = this.fromX = this.fromY = 0;
        this.hasLanded = this._inView = this._hideDisplay = false;
        this.part = LANDED;
    }

    override addToView(): void {
        if (this._inView || this.isDisposed) return;
        super.addToView();
        this.initDisplay();
    }

    override initDisplay(): void {
        const { dropdata, itemId, isShowBeam, name } = this.gameObject;
        const { lowPerformance } = js_gameVars;
        const display = new Container({ eventMode: 'none' });
        this.display = display;
        this.layer?.addChild(display);
        if (dropdata) {
            const hasName = gd.player.checkShowDropName(itemId);
            const hasBeam = dropdata[ITEM.dropBeam] > 0 && isShowBeam && !lowPerformance;
            if (!hasName || !hasBeam) this.showIcon();
            if (hasName) {
                const text = PlateText.create(late.GameSceneManager.Instance.txtInfoLayer);
                text.size = NAME_SIZE;
                text.color = Logic.getCol(dropdata[ITEM.nameStyle]);
                text.text = name;
                text.view.visible = false;
                this._nameTextField = text;
                if (hasBeam) this.beamEff.show(dropdata[ITEM.dropBeam], { pos: 1 });
            }
        }
        if (this.hasLanded) this.showname();
        else if (this.fromX && this.fromY) this.fromIng();
        else this.dropIng();
    }

    setDropIcon(): void {
        const { dropdata } = this.gameObject;
        this._icon ??= new DropIcon();
        this._icon.scale.set(ICON_SIZE);
        this._icon.visible = true;
        this._icon.source = ResUrl.url(dropdata?.[ITEM.icon] ?? '', ResKind.item);
        this.display?.addChild(this._icon);
    }

    override removeFromView(): void {
        if (!this._inView) return;
        this.cancelFlight();
        this.removename();
        this._icon?.removeFromParent();
        if (this._icon) this._icon.source = '';
        this.clearDropEff();
        this.display?.destroy();
        this.display = null;
        this.hasLanded = true;
        this.part = LANDED;
        super.removeFromView();
    }

    override checkSystemSet(): void {
        this.updateNameShow();
    }

    /** The player has chosen whose names are shown: without a name it is drawn in another way. */
    updateNameShow(): void {
        const { itemId, dropdata } = this.gameObject;
        const hasName = this._nameTextField !== null;
        if (!this._inView || !dropdata || this.tgLid || hasName === gd.player.checkShowDropName(itemId)) return;
        this.removeFromView();
        this.addToView();
    }

    /** It lies there: puts its name over it; what somebody has won goes to him after a moment. */
    showname(): void {
        this.hasLanded = true;
        const { _nameTextField: name, display } = this;
        if (name && display) {
            name.view.position.set(Math.floor(display.x), Math.floor(display.y - NAME_HEIGHT));
            name.view.visible = true;
        }
        if (this.tgLid) this.timeKey = clock.after(RESTS, () => this.startEff());
    }

    /** Where it shall lie; `tgLid`: who gets it then; `fromX`, `fromY`: where it flies in from. */
    doTween(x: number, y: number, tgLid: Long | null = null, fromX = 0, fromY = 0): void {
        Object.assign(this, { tweenx: x, tweeny: y, tgLid, fromX, fromY });
    }

    /** Flies into whoever gets it, and is gone. */
    startEff(): void {
        this.timeKey = null;
        this.removename();
        const { display, tgLid } = this;
        const target = tgLid && emIns.getEntity(tgLid.toString());
        if (!target || !display) {
            this.dispose();
            return;
        }
        tween(display)
            .to({ x: target.x, y: target.y }, FLIES, Easing.Sinusoidal.Out)
            .call(() => this.dispose());
    }

    removename(): void {
        this._nameTextField?.dispose();
        this._nameTextField = null;
    }

    /** If it was picked up for the own player, its picture flies into the bag. */
    checkAttractToBag(): void {
        const { attractLid } = gd.map;
        const { dropdata } = this.gameObject;
        if (gd.player.getSetState(NO_FLIGHT) || !attractLid[this.uid]) return;
        delete attractLid[this.uid];
        const isStill = !this.iconEff.effect;
        const from = isStill && this._icon?.parent ? this._icon : this.display;
        if (!from?.parent || !dropdata) return;
        const { x, y } = from.getGlobalPosition();
        const picture = isStill ? { icon: dropdata[ITEM.icon] } : { iconEff: dropdata[ITEM.iconEffect] };
        bagFlight.add3({ x, y, ...picture, isLoot: true });
    }

    clearDropEff(): void {
        this.iconEff.clear();
        this.beamEff.clear();
    }

    /** Out of sight at once; it is taken apart when there is time. */
    hideNameAndEff(): void {
        this.clearDropEff();
        if (this._nameTextField) this._nameTextField.view.visible = false;
        if (this._icon) this._icon.visible = false;
    }

    /** `x`, `y`: from its place. */
    override hitTest(x: number, y: number): boolean {
        return this.display !== null && Math.abs(x) <= REACH.x && Math.abs(y) <= REACH.y;
    }

    addEffect(effect: NormalEffect): void {
        effect.parentEntity = this;
        if (this.display) effect.animation?.addToParent(this.display);
        effect.addToView();
    }

    removeEffect(effect: NormalEffect): void {
        effect.animation?.removeFromParent();
        effect.parentEntity = null;
    }

    override dispose(): void {
        if (this.isDisposed) return;
        super.dispose();
        this.cancelFlight();
        DropEntity.pool.push(this);
    }

    returnToPool(): void {}

    disposePermanent(): void {
        this._icon?.destroy();
        this._icon = null;
    }

    /** Flies in from where it was won. */
    private fromIng(): void {
        this.hopFrom(this.fromX, this.fromY);
    }

    /** Hops out of the corpse; what has lain here for a while only lies. */
    private dropIng(): void {
        const { dropTime, monsterId } = this.gameObject;
        if (dropTime && DateUtil.serverNow() - dropTime * 1000 > FRESH) {
            this.showname();
            return;
        }
        const owner = Object.values(emIns.getAllMonster()).find(
            ({ fighterObject, x, y }) =>
                'monsterid' in fighterObject &&
                fighterObject.monsterid === monsterId &&
                fighterObject.isDead &&
                Math.hypot(x - this.x, y - this.y) < NEAR,
        );
        this.hopFrom(owner?.x ?? this.x, owner?.y ?? this.y);
    }

    private hopFrom(x: number, y: number): void {
        Object.assign(this.start, { x, y });
        this.hop = 0;
        tween<DropEntity>(this)
            .to({ hop: LANDED }, HOPS)
            .call(() => this.showname());
    }

    private showIcon(): void {
        const { dropdata } = this.gameObject;
        const effect = dropdata?.[ITEM.iconEffect] ?? 0;
        const isStill = js_gameVars.lowPerformance && dropdata?.[ITEM.stillIcon];
        if (effect && cm.effect[effect] && !isStill) this.iconEff.show(effect, { pos: 1, scale: EFFECT_SIZE });
        else this.setDropIcon();
    }

    private placeDisplay(): void {
        const { display, start, part, x, y } = this;
        if (!display) return;
        const height = 4 * HOP_HEIGHT * part * (1 - part);
        display.position.set(toPixel(start.x + (x - start.x) * part), toPixel(start.y + (y - start.y) * part - height));
    }

    private cancelFlight(): void {
        removeTweens(this);
        if (this.display) removeTweens(this.display);
        clock.cancel(this.timeKey);
        this.timeKey = null;
    }
}
