import { cm } from '#core/cm';
import type { Observer } from '#core/DataBase';
import { GameEvent, GameEventCenter, type GameEventHandler } from '#core/GameEventCenter';
import { ItemGridData } from '#core/grids/ItemGridData';
import { Html } from '#core/Html';
import type { Row } from '#core/tables/Row';
import type { Control } from '#kit/Control';
import type { Label } from '#kit/Label';
import { Scroller } from '#kit/lists/Scroller';
import { Component } from '#kit/skins/Component';
import type { ControlListener } from '#kit/touch';
import { gameArea } from '../gameArea';
import { ViewHint } from '../hints/ViewHint';
import { Holdings } from '../life/Holdings';
import { showItemTip } from '../tips/itemTips';
import { TipsManager } from '../tips/TipsManager';
import type { Subject } from '../UIBase';
import { leftEdge } from './leftEdge';

/** Where item tips of a talk say that they come from. */
const FROM_TALK = 10;

/**
 * Base of the talks with NPCs. `myCreated` runs once, `refresh` at each showing, with the NPC's row in `data`. What a talk
 * binds or listens to while it shows is given back when it is hidden. Buttons that end it call `closeTip` of
 * `NpcDialogManager`, which also brings the tasks back.
 */
export class NpcDialogBase extends Component implements Observer, GameEventHandler {
    /** The kind under which `NpcDialogManager` knows it. */
    tipsType = 0;
    /** The NPC; `null` while it is hidden. */
    data: Row<'npc'> | null = null;
    /** What the caller told of where the talk began. */
    from: number | null = null;
    private readonly _viewHint = new ViewHint();
    private readonly lasting = new Holdings();
    private readonly passing = new Holdings();

    override create(): void {
        if (this.isCreated) return;
        super.create();
        this.touchEnabled = true; // touches beside its buttons don't reach the map
        this.myCreated();
    }

    show(data: Row<'npc'> | null, from: number | null = null): void {
        this.passing.release();
        Object.assign(this, { data, from });
        this.create();
        this.visible = true;
        GameEventCenter.Instance.addListener(GameEvent.stageResized, this);
        if (data) this.refresh(data);
        const { width, height } = gameArea();
        this.onResize(width, height);
    }

    /** Wires lists and buttons. */
    protected myCreated(): void {}

    /** Shows the NPC's words and what he offers. */
    protected refresh(_npc: Row<'npc'>): void {}

    hide(): void {
        this.removeFromParent();
        this.clear();
    }

    clear(): void {
        this.data = null;
        this.passing.release();
        GameEventCenter.Instance.removeListener(GameEvent.stageResized, this);
    }

    override dispose(): void {
        if (this.isDisposed) return;
        this.clear();
        this.lasting.release();
        this._viewHint.dispose();
        super.dispose();
    }

    /** A bound model has news. */
    update(_id: number, _data?: unknown): void {}

    centerEventHandler(id: number): void {
        const { width, height } = gameArea();
        if (id === GameEvent.stageResized && this.visible) this.onResize(width, height);
    }

    onResize(_width: number, _height: number): void {
        Object.assign(this, { x: leftEdge(), y: 0 });
    }

    bindSubject(...subjects: Subject[]): void {
        for (const subject of subjects) {
            subject.addObserver(this);
            this.passing.add(() => subject.removeObserver(this));
        }
    }

    /** Calls `handler` when one of the controls is tapped; `event.control` tells which. */
    addAutoEventListener(handler: ControlListener, ...controls: Control[]): void {
        const holdings = this.data ? this.passing : this.lasting;
        for (const control of controls) holdings.add(control.onTap(event => handler.call(this, event)));
    }

    updateHint(target: Control, show: boolean, x = 14, y = -6): void {
        if (this.isCreated) this._viewHint.updateHint(target, show, x, y);
    }

    clearHandler(): void {
        TipsManager.Instance.closeTip();
    }

    /** Shows what he says, from its beginning: words that find no room scroll. */
    protected say(words: Label, markup: string | null): void {
        words.runs = Html.toEle(markup);
        let parent: Control | null = words.parent;
        while (parent && !(parent instanceof Scroller)) ({ parent } = parent);
        parent?.scrollTo({ y: 0 });
    }

    /** Links of the form "…#item_tips#item" in the label open the item's tip where they are tapped. */
    protected followItemLinks(label: Label): void {
        label.onLink((link, { x, y }) => {
            const [first, kind, item] = link.split('#');
            const config = cm.item[Number(item)];
            if (!first || kind !== 'item_tips' || !config) return;
            const cell = Object.assign(new ItemGridData(), { config, itemId: Number(item), count: 1 });
            showItemTip(cell, x, y, FROM_TALK);
        });
    }
}
