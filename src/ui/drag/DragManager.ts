import { Capability } from '#core/Capability';
import { GameEvent, GameEventCenter } from '#core/GameEventCenter';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { baseLayer } from '#core/MainLayer';
import { mousePiont } from '#core/mStage';
import { Notif } from '#core/Notif';
import { UILayer } from '#core/registries/UIType';
import type { Control } from '#kit/Control';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { frame } from '#platform/frame';
import { input, type Touch } from '#platform/input';
import { UISceneEffectAnimation } from '../previews/UISceneEffectAnimation';
import { TipsManager } from '../tips/TipsManager';
import { DragEventData, type DragRecord } from './DragEventData';

const [ICON, EFFECT] = [40, 48];
/** A finger or mouse that moves less than this taps. */
const SLACK = 10;
/** Places that show their item again after the drag: bag, storage, quick bars and so on. */
const RESTORED: readonly number[] = [1, 2, 3, 6, 7, 33, 35, 41, 42];
/** Places where equipment is worn. */
const WORN: readonly number[] = [7, 41, 42];

/** A slot that hides its item while that is dragged. */
interface Restorable extends Control {
    clearMouseUp(restore: boolean): void;
}
const isRestorable = (control: Control | null): control is Restorable => control !== null && 'clearMouseUp' in control;

/**
 * Carries one thing at a time under the finger or the mouse; whoever takes it listens to event 13.
 * With a mouse, a click picks it up, too, and the next one lets it go.
 */
export class DragManager {
    static readonly instance = new DragManager();
    /** Something is being carried: taps on items mean nothing now. */
    _touchStatus = false;
    target: Control | null = null;
    targetData: DragRecord | null = null;
    from = 0;
    private imgSource = '';
    private effectId = 0;
    private carried: Group | null = null;
    private moveEffect: UISceneEffectAnimation | null = null;
    /** Where the finger is. */
    private touchP: { x: number; y: number } | null = null;
    private stops: (() => void)[] = [];

    /**
     * Something was pressed that can be dragged.
     * @param from where: 1 the bag, 2 the storage, 6 and 33 quick bars, 7 worn, 5 and 20 skills …
     * @param image what is seen under the pointer, unless there is an `effectId`
     */
    on(target: Control, record: DragRecord, from: number, image: string, _hasEffect = false, effectId = 0): void {
        if (this._touchStatus) return; // this press lets go what is carried
        this.stopEvent();
        Object.assign(this, { target, targetData: record, from, imgSource: image, effectId });
        this.stops = [
            input.on('move', touch => this.follow(touch)),
            input.on('end', touch => this.mouseUp(touch)),
            input.on('cancel', () => this.removeEvent()),
            frame.add('update', () => this.updateTime()),
        ];
    }

    /** Whatever was pressed was only tapped. */
    stopEvent(): void {
        if (this.targetData) this.removeEvent();
    }

    /** What came from a window that is closed by now goes back to its place. */
    updateTime(): void {
        if (this.target && !this.target.isOnStage) this.removeEvent();
        else if (this._touchStatus) this.mouseMove();
    }

    /** Brings what is carried under the pointer. */
    mouseMove(): void {
        const point = Capability.mobileUI ? this.touchP : mousePiont;
        if (!point) return;
        this.carried ??= this.pickUp();
        Object.assign(this.carried, { x: point.x, y: point.y });
    }

    mouseUp({ x, y }: Pick<Touch, 'x' | 'y'>): void {
        if (!this._touchStatus) {
            TipsManager.Instance.closeTip();
            this._touchStatus = !Capability.mobileUI;
            if (Capability.mobileUI) this.removeEvent(); // the finger has not moved
            return;
        }
        this.putDown();
        const { target, targetData, from } = this;
        if (targetData) {
            const drop = new DragEventData(target, targetData, from, { x, y });
            GameEventCenter.Instance.dispatcher(GameEvent.dragReleased, drop);
        }
        this.removeEvent();
    }

    removeEvent(): void {
        const { target, targetData, from } = this;
        this.putDown();
        for (const stop of this.stops) stop();
        this.stops = [];
        this._touchStatus = false;
        Object.assign(this, { target: null, targetData: null, from: 0, imgSource: '', effectId: 0, touchP: null });
        if (RESTORED.includes(from) && isRestorable(target)) target.clearMouseUp(true);
        else if (WORN.includes(from) && targetData?.index !== undefined && Logic.isSpecialZhanZhuang(targetData.index))
            gd.player.sendNotif(Notif.specialDragEnded);
    }

    private follow(touch: Touch): void {
        this.touchP = { x: touch.x, y: touch.y };
        if (this._touchStatus || Math.hypot(touch.x - touch.startX, touch.y - touch.startY) < SLACK) return;
        this._touchStatus = true;
        TipsManager.Instance.closeTip();
    }

    private pickUp(): Group {
        const group = new Group();
        const size = this.effectId ? EFFECT : ICON;
        Object.assign(group, { width: size, height: size, anchorX: 0.5, anchorY: 0.5, touchChildren: false });
        baseLayer.getLayerByUIType(UILayer.alerts).addChild(group);
        if (this.effectId) {
            this.moveEffect = new UISceneEffectAnimation();
            Object.assign(this.moveEffect, { x: EFFECT / 2, y: EFFECT / 2 });
            this.moveEffect.init(group, this.effectId);
        } else group.addChild(Object.assign(new Image(this.imgSource), { width: ICON, height: ICON }));
        return group;
    }

    private putDown(): void {
        this.moveEffect?.dispose();
        this.carried?.dispose();
        this.moveEffect = this.carried = null;
    }
}
