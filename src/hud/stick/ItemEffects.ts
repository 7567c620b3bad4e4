import { cm } from '#core/cm';
import { GlobelUtil } from '#core/GlobelUtil';
import { Logic } from '#core/Logic';
import { baseLayer } from '#core/MainLayer';
import { ResKind, ResUrl } from '#core/ResUrl';
import { UILayer } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { clock, type Timer } from '#platform/clock';
import { removeTweens, tween } from '#platform/tween';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { bagFlight, type FlyingThing } from '#world/entities/bagFlight';

const FLIES = 1200;
/** Ms between two rewards that set out one after the other. */
const PACE = 120;
const PLAIN_PICTURE = 'bg_jingyan_1';
/** `middle`: how far its middle lies from its corner. */
const BURST = { path: 'resource/assets/eff/qianghua', scale: 0.5, middle: 75 };

interface Point {
    x: number;
    y: number;
}

/** Lets things that the player gains fly into the bag, or to another button. `GlobelUtil.pointsDic.bag` says where it is. */
export class ItemEffects {
    private static own: ItemEffects | undefined;

    static get Instance(): ItemEffects {
        ItemEffects.own ??= new ItemEffects();
        return ItemEffects.own;
    }

    /** Rewards that wait for their turn. */
    readonly queue: FlyingThing[] = [];
    timeid: Timer | null = null;
    readonly imgCache: Image[] = [];
    /** Flights of `add2` that are under way. */
    itemNum = 0;
    /** Called at the end of each of them. */
    callback: (() => void) | null = null;
    /** Above every window. */
    readonly container = untouchable();
    /** Loot flies over the main screen, but below the windows. */
    readonly lootContainer = untouchable();
    private readonly queue2: FlyingThing[] = [];
    private endXY: Point = { x: 0, y: 0 };
    private timeid2: Timer | null = null;

    /** Rewards set out one after the other. */
    add(things: FlyingThing | readonly FlyingThing[]): void {
        this.queue.push(...[things].flat());
        this.timeid ??= clock.every(PACE, () => {
            const next = this.queue.shift();
            if (next) this.dropEffToBag(next);
            else this.clearTime();
        });
    }

    /** The same to a point of the stage. */
    add2(things: readonly FlyingThing[], x: number, y: number): void {
        this.queue2.push(...things);
        this.endXY = { x, y };
        this.timeid2 ??= clock.every(PACE, () => {
            const next = this.queue2.shift();
            if (next) this.flyTo(next, this.endXY);
            else {
                clock.cancel(this.timeid2);
                this.timeid2 = null;
            }
        });
    }

    /** A thing that was picked up flies at once. */
    add3(thing: FlyingThing): void {
        this.dropEffToBag(thing);
    }

    clearTime(): void {
        clock.cancel(this.timeid);
        this.timeid = null;
    }

    dropEffToBag(thing: FlyingThing): void {
        const { bag } = GlobelUtil.pointsDic;
        if (!bag) return;
        if (js_gameVars.lowPerformance) this.flyPlain(thing, bag);
        else if (thing.iconEff) this.flyEffect(thing, bag);
        else {
            const image = this.imageOf(thing);
            this.fly(image, bag, () => this.tweenEnd(image));
        }
    }

    private flyTo(thing: FlyingThing, end: Point): void {
        this.itemNum++;
        const image = this.imageOf(thing);
        this.fly(image, end, () => this.tweenEnd2(image));
    }

    /** Weak devices let the same small light fly for everything. */
    private flyPlain(thing: FlyingThing, end: Point): void {
        const image = this.imgCache.pop() ?? new Image(PLAIN_PICTURE);
        const { x, y } = thing;
        Object.assign(image, { x, y, scaleX: 2, scaleY: 2, visible: true });
        this.layerOf(thing).addChild(image);
        this.fly(image, end, () => this.bagTweenEnd(image));
    }

    private flyEffect(thing: FlyingThing, end: Point): void {
        const { x, y, iconEff = 0 } = thing;
        const place = Object.assign(new Group(), { x, y });
        this.layerOf(thing).addChild(place);
        const effect = new UISceneEffectAnimation();
        if (cm.effect[iconEff]) effect.init(place, iconEff);
        this.fly(place, end, () => {
            effect.die();
            this.tweenEffEnd(place);
        });
    }

    private imageOf(thing: FlyingThing): Image {
        const { icon = '', x, y } = thing;
        const image = new Image(ResUrl.url(icon, ResKind.item));
        Object.assign(image, { x, y, anchorX: 0.5, anchorY: 0.5 });
        return this.layerOf(thing).addChild(image);
    }

    private fly(thing: Image | Group, end: Point, done: () => void): void {
        tween(thing).to(end, FLIES).call(done);
    }

    private bagTweenEnd(image: Image): void {
        removeTweens(image);
        image.visible = false;
        this.imgCache.push(image);
    }

    private tweenEffEnd(place: Group): void {
        place.removeFromParent();
        place.dispose();
        this.showArrival();
    }

    private tweenEnd(image: Image, isShown = true): void {
        image.removeFromParent();
        image.dispose();
        if (isShown) this.showArrival();
    }

    private tweenEnd2(image: Image): void {
        this.tweenEnd(image);
        this.itemNum--;
        this.callback?.();
    }

    /** A burst at the bag, unless a window or a dialog lies over it. */
    private showArrival(): void {
        const { popLayer } = baseLayer;
        if (popLayer.children.length || baseLayer.getLayerByUIType(UILayer.npcDialogs).children.length) return;
        const { bag } = GlobelUtil.pointsDic;
        if (!bag) return;
        const { path, middle, scale } = BURST;
        Logic.showFontEffect(path, bag.x - middle, bag.y - middle, undefined, 1, scale);
    }

    private layerOf({ isLoot = false }: FlyingThing): Group {
        if (isLoot) return baseLayer.mainLayer.addChild(this.lootContainer);
        if (!this.container.parent) baseLayer.getLayerByUIType(UILayer.tips).addChild(this.container);
        return this.container;
    }
}

function untouchable(): Group {
    return Object.assign(new Group(), { touchEnabled: false, touchChildren: false });
}

bagFlight.add = things => ItemEffects.Instance.add(things);
bagFlight.add2 = (things, x, y) => ItemEffects.Instance.add2(things, x, y);
bagFlight.add3 = thing => ItemEffects.Instance.add3(thing);
