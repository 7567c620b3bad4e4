import type { Observer } from '#core/DataBase';
import { GameEvent, GameEventCenter, type GameEventHandler } from '#core/GameEventCenter';
import { gd } from '#core/gd';
import { gcm, uim } from '#core/late';
import { baseLayer } from '#core/MainLayer';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { Control } from '#kit/Control';
import type { Group } from '#kit/Group';
import { Component } from '#kit/skins/Component';
import type { ControlListener } from '#kit/touch';
import { Easing, removeTweens, type Tween } from '#platform/tween';
import { CostWidgets } from './costs/CostWidgets';
import { UseConsumptionOb } from './costs/UseConsumptionOb';
import { gameArea } from './gameArea';
import { ViewHint } from './hints/ViewHint';
import { Holdings } from './life/Holdings';
import { forgetRedraws, redraw } from './life/redraws';
import { retire } from './life/retire';
import { isWindow } from './manager/ranges';
import { catchSecondTap } from './manager/secondTap';

/** A data model, or the messages of a group. */
export interface Subject {
    addObserver(observer: Observer): void;
    removeObserver(observer: Observer): void;
}

/**
 * Base of every window, page and part of the main screen.
 *
 * `createChildren` and `myCreated` run once, `refr` each time it is shown, `update` for every notification of the models
 * that `refr` binds, `closed` when it is hidden, `dispose` at its end. What a view takes through its own operations (models,
 * taps, timers, tweens) is given back by itself: what `myCreated` took at the end of the view, all else when it is hidden or
 * refreshed.
 */
export class UIBase extends Component implements Observer, GameEventHandler {
    /** The number that opens it; 0: a page, which its window opens. */
    uiType = 0;
    /** What it was opened with. */
    opd = new UIData();
    /** Whether it is shown. */
    inView = false;
    private readonly _viewHint = new ViewHint();
    private readonly _subjects = new Set<Subject>();
    private readonly costWidgets = new CostWidgets();
    private readonly lasting = new Holdings();
    private readonly passing = new Holdings();
    private _inited = false;

    /** Whether its parts are there. */
    isInit(): boolean {
        return this._inited;
    }

    override create(): void {
        if (this.isCreated) return;
        super.create();
        this._inited = true;
        this.myCreated();
    }

    /** Shows it, or shows it anew. Windows are shown by `uim`, pages by the window around them. */
    show(data?: UIData): void {
        if (data) this.opd = data;
        this.create();
        GameEventCenter.Instance.addListener(GameEvent.stageResized, this);
        this.inView = this.visible = true;
        this.refr();
    }

    /** Wires lists and buttons. */
    myCreated(): void {}

    /** Shows what the models hold now, and binds them. */
    refr(): void {
        this.passing.release();
    }

    /** A bound model has news; of a message model, the message. Mark with `redraw` what it changes. */
    update(_id: number, _data?: unknown): void {}

    onResize(_width: number, _height: number): void {}

    /** Draws the red dots. */
    updaRedHint(): void {}

    centerEventHandler(id: number, _data?: unknown): void {
        const { width, height } = gameArea();
        if (id === GameEvent.stageResized) this.onResize(width, height);
    }

    /** It leaves the screen and hears of nothing any more. */
    hide(): void {
        this.inView = this.visible = false;
        for (const subject of this._subjects) subject.removeObserver(this);
        this._subjects.clear();
        GameEventCenter.Instance.removeListener(GameEvent.stageResized, this);
        this.passing.release();
        this.costWidgets.rest();
        forgetRedraws(this);
        this.closed();
        gcm.addWinNum();
    }

    /** Runs when it has been hidden. */
    closed(): void {}

    closeUI(): void {
        if (this.uiType && uim.getUI(this.uiType) === this) uim.hide(this.uiType);
        else this.preDis();
    }

    /** Ends it, in the next frame; from now on it is off the screen. */
    preDis(): void {
        catchSecondTap(this);
        if (this.inView) this.hide();
        this.removeFromParent();
        retire(this);
    }

    override dispose(): void {
        if (this.isDisposed) return;
        if (this.inView) this.hide();
        this.lasting.release();
        this.passing.release();
        this.costWidgets.dispose();
        this._viewHint.dispose();
        super.dispose();
    }

    /** Brings a window to the top of its layer. */
    changelayer(): void {
        const { parent } = this;
        if (!isWindow(this.uiType) || !parent || parent.children[parent.children.length - 1] === this) return;
        baseLayer.getLayerByUIType(this.uiType).addChild(this);
    }

    /** Hears of these models until it is hidden. */
    bindSubject(...subjects: Subject[]): void {
        for (const subject of subjects) {
            this._subjects.add(subject);
            subject.addObserver(this);
        }
    }

    /** Runs something that asks the server, and runs it again whenever a new day begins. */
    asks(run: () => void): void {
        const calendar: Observer = { update: id => void (id === Notif.serverDayChanged && run.call(this)) };
        gd.serv.addObserver(calendar);
        this.hold(() => gd.serv.removeObserver(calendar));
        run.call(this);
    }

    /** Calls `handler` when one of the controls is tapped; `event.control` tells which. */
    addAutoEventListener(handler: ControlListener, ...controls: Control[]): void {
        for (const control of controls) this.holdings.add(control.onTap(event => handler.call(this, event)));
    }

    /** Opens and closes the text with these rules by a button. */
    addHelp(button: Control, rules: number | (() => number | undefined)): void {
        const open = (): unknown =>
            uim.showOrHide(UIType.HelpDescPop, new UIData(typeof rules === 'number' ? rules : rules()));
        this.addAutoEventListener(open, button);
    }

    /** Runs a method of the view before the next picture: once, however often it is asked for. */
    redraw(draw: () => void): void {
        redraw(this, draw);
    }

    /** Runs something once in `ms`; like the others below, it answers the function that stops it. */
    later(ms: number, run: () => void): () => void {
        return this.holdings.later(ms, run);
    }

    every(ms: number, run: () => void): () => void {
        return this.holdings.every(ms, run);
    }

    /** Counts down to `endTime` (seconds of the server): `tick` gets the whole seconds left, at once and each second. */
    countDown(endTime: number | (() => number), tick: (left: number) => void, end?: () => void): () => void {
        return this.holdings.countDown(endTime, tick, end);
    }

    /** Keeps what ends something else that the view has taken. */
    hold(end: () => void): () => void {
        return this.holdings.add(end);
    }

    tween<T extends object>(target: T): Tween<T> {
        return this.holdings.tween(target);
    }

    /** Shows or hides a red dot on a control; see `ViewHint`. */
    updateHint(control: Control, show: boolean, x = 14, y = -6, name = 'h_hint'): void {
        if (this.isInit()) this._viewHint.updateHint(control, show, x, y, name);
    }

    /** The same by one of the effects of `UIEffect`; `null` takes it off. */
    updateUIEff(control: Control, effect: string | null, x = 14, y = -6): void {
        this.updateHint(control, effect !== null, x, y);
    }

    /** Lets a reminder breathe as long as it is visible. */
    setRemindHuXi(control: Control): void {
        removeTweens(control);
        control.alpha = 1;
        if (!control.visible) return;
        const ease = Easing.Sinusoidal.InOut;
        this.tween(control).to({ alpha: 0.45 }, 700, ease).to({ alpha: 1 }, 700, ease).loop();
    }

    /** Shows what something costs; no cost hides it again. */
    addUseConsumption(cost: UseConsumptionOb | null, x = 0, y = 0, visible = true): void {
        this.costWidgets.show('', cost, this, x, y, visible);
    }

    /** The same in a group. */
    addUseConsumption1(cost: UseConsumptionOb | null, parent: Group, x = 0, y = 0, visible = true): void {
        this.costWidgets.show('', cost, parent, x, y, visible);
    }

    /** The usual form of that: what is held beside what is needed, and ways to get more. An empty `label` says what it is. */
    addCost(parent: Group, cost: string | null | undefined, label = ' '): void {
        this.addUseConsumption1(cost ? new UseConsumptionOb(cost, label, null, true, true) : null, parent);
    }

    clearUseConsumption(): void {
        this.costWidgets.clear('');
    }

    /** A second cost. */
    addUseConsumption2(cost: UseConsumptionOb | null, x = 0, y = 0, visible = true): void {
        this.costWidgets.show('2', cost, this, x, y, visible);
    }

    clearUseConsumption2(): void {
        this.costWidgets.clear('2');
    }

    /** Any number of costs, each under its key. */
    addUseConsumptionDic(
        cost: UseConsumptionOb | null,
        parent: Group,
        key: string,
        x = 0,
        y = 0,
        visible = true,
    ): void {
        this.costWidgets.show(`key ${key}`, cost, parent, x, y, visible);
    }

    clearUseConsumptionDicByKey(key: string): void {
        this.costWidgets.clear(`key ${key}`);
    }

    clearUseConsumptionDic(): void {
        this.costWidgets.clearAll('key ');
    }

    /** What is taken while the view is made stays to its end. */
    private get holdings(): Holdings {
        return this.inView ? this.passing : this.lasting;
    }
}
