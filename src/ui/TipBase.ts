import { Capability } from '#core/Capability';
import { GameEvent, GameEventCenter, type GameEventHandler } from '#core/GameEventCenter';
import { Logic } from '#core/Logic';
import { Rect } from '#kit/Rect';
import { Component } from '#kit/skins/Component';
import type { Long } from '#net/messages/Long';
import { input } from '#platform/input';
import { gameArea } from './gameArea';
import { isOverCell, isOverWindow, partAt } from './underPoint';

/** Room between a tip and the edges of the stage. */
const MARGIN = 20;
/** The scale of two tips that don't fit side by side. */
const SMALLER = 0.9;

/** What tips know of the manager that shows them. */
export interface TipsOwner {
    readonly _curTip: TipBase | null;
    readonly secondTips: TipBase | null;
    readonly thirdTips: TipBase | null;
    closeTip(): void;
}

/** What a record may bring along for its tip: the pointer's place on the stage, and whether the tip takes touches. */
interface Pointed {
    xx?: number;
    yy?: number;
    touchEnble?: boolean;
    lid?: Long | null;
}

/** A tip of one kind; `TipsManager` shows it. */
export class TipBase extends Component implements GameEventHandler {
    /** Where the caller wants it. */
    _showX = 0;
    _showY = 0;
    /** The width that the caller wants; -1: its own. */
    fromOuntSideWidth = -1;
    data: unknown;
    /** Where it was asked for: 1 the bag, 2 worn by the player, 4 by somebody else, 10 a link in a text … */
    from: number | undefined;
    tipsType = 0;
    manager: TipsOwner | null = null;
    private bgRect: Rect | null = null;

    override createChildren(): void {
        super.createChildren();
        this.initBase();
        this.onTap(({ x, y }) => {
            if (Capability.mobileUI && partAt(this, x, y) !== 'key') this.clearHandler();
        });
    }

    /** Wires its parts. */
    initBase(): void {}

    /** Takes what it shows. A tip fills itself in its own `show`, then calls `onResize`. */
    show(data: unknown, from?: number, x = 0, y = 0): void {
        Object.assign(this, { data, from, _showX: x, _showY: y });
        this.create();
        this.visible = true;
        GameEventCenter.Instance.addListener(GameEvent.stageResized, this);
        if (Capability.mobileUI) {
            this.createMask();
            this.touchEnabled = this.touchChildren = true;
        } else {
            const { xx, yy, touchEnble } = this.pointed;
            this.touchEnabled = this.touchChildren = xx !== undefined && yy !== undefined && touchEnble === true;
        }
    }

    hide(): void {
        GameEventCenter.Instance.removeListener(GameEvent.stageResized, this);
        this.removeFromParent();
        this.destroyRect();
        this.clear();
    }

    clear(): void {
        if (this.data) Logic.disEquipCopy(this.pointed.lid);
        Object.assign(this, { data: undefined, _showX: 0, _showY: 0, fromOuntSideWidth: -1 });
    }

    centerEventHandler(id: number, _data?: unknown): void {
        const { width, height } = gameArea();
        if (id === GameEvent.stageResized && this.visible) this.onResize(width, height);
    }

    clearHandler(): void {
        this.manager?.closeTip();
    }

    /**
     * On touch screens a tap anywhere closes the tip, unless it presses something on it. On a window it also does what it
     * would do without the tip; under the tip only cells hear of it, since nobody presses a button that he can't see.
     */
    createMask(): void {
        const { manager, parent } = this;
        if (!Capability.mobileUI || this.bgRect || !parent || manager?.secondTips?.visible) return;
        const rect = new Rect(0x000000, 0);
        const { width, height } = gameArea();
        Object.assign(rect, { width, height });
        rect.onTap(() => this.clearHandler());
        rect.onDispose(
            input.on('begin', ({ x, y }) => {
                const tip = parent.children.find(child => child !== rect && child.isAt(x, y));
                const isMeantForWindow = tip ? !partAt(tip, x, y) && isOverCell(x, y) : isOverWindow(x, y);
                if (isMeantForWindow) this.clearHandler(); // before the window is asked
            }),
        );
        this.bgRect = parent.addChildBelow(rect, this);
    }

    destroyRect(): void {
        this.bgRect?.dispose();
        this.bgRect = null;
    }

    /** Puts it, and the tips in front of it, side by side on the stage. */
    onResize(width: number, height: number): void {
        if (this.data && this.placeInChain(width, height)) return;
        if (this.bgRect) Object.assign(this.bgRect, { width, height, x: 0, y: 0 });
    }

    /** The record's own place, if it has one. */
    protected get pointed(): Pointed {
        return typeof this.data === 'object' && this.data !== null ? this.data : {};
    }

    /** Answers whether it stands beside another tip. */
    private placeInChain(width: number, height: number): boolean {
        this.scaleX = this.scaleY = 1;
        const { _curTip: first = null, secondTips = null, thirdTips = null } = this.manager ?? {};
        const second = secondTips?.visible ? secondTips : null;
        const third = second && thirdTips?.visible ? thirdTips : null;
        if (!first || !second) {
            this.placeAtPointer(width, height);
            return false;
        }
        this.destroyRect();
        first.destroyRect();
        const chain = third ? [first, second, third] : [first, second];
        const total = chain.reduce((sum, tip) => sum + tip.width, 0);
        const highest = Math.max(...chain.map(tip => tip.height));
        if (this !== first) this.height = highest; // the first one is used again and again
        const scale = !third && total > width - MARGIN ? SMALLER : 1;
        const room = Math.max(MARGIN, width - total * scale - MARGIN);
        let x = Math.min(first.x, room);
        const y = Math.max(MARGIN, Math.min(first.y, height - highest * scale - MARGIN));
        for (const tip of chain) {
            Object.assign(tip, { x, y, scaleX: scale, scaleY: scale });
            x += tip.width * scale;
        }
        return true;
    }

    private placeAtPointer(width: number, height: number): void {
        const { xx, yy } = this.pointed;
        if (xx && yy) this.placeNear(xx, yy, width, height);
    }

    /** As near to a point as the edges of the stage allow. */
    protected placeNear(x: number, y: number, width: number, height: number): void {
        const within = (wanted: number, size: number, room: number): number =>
            Math.min(Math.max(MARGIN, Math.min(wanted, room - size - MARGIN)), Math.max(0, room - size));
        this.x = within(x, this.width, width);
        this.y = within(y, this.height, height);
    }
}
