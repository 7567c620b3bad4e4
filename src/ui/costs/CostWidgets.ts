import type { Observer } from '#core/DataBase';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import type { Group } from '#kit/Group';
import { forgetRedraws, redraw } from '../life/redraws';
import { UseConsumption } from './UseConsumption';
import type { UseConsumptionOb } from './UseConsumptionOb';

/** The costs that a view shows, each under a key. They follow the bag. */
export class CostWidgets implements Observer {
    private readonly widgets = new Map<string, UseConsumption>();

    /** Without a cost it hides the one that is there. */
    show(key: string, cost: UseConsumptionOb | null, parent: Group, x: number, y: number, visible: boolean): void {
        const known = this.widgets.get(key);
        if (!cost) {
            if (known) known.visible = false;
            return;
        }
        const widget = known && !known.isDisposed ? known : new UseConsumption();
        this.widgets.set(key, widget);
        if (widget.parent !== parent) parent.addChild(widget);
        widget.data = cost;
        Object.assign(widget, { x, y, visible });
        gd.bag.addObserver(this);
    }

    /** They follow the bag no more until the next `show`. */
    rest(): void {
        gd.bag.removeObserver(this);
        forgetRedraws(this);
    }

    dispose(): void {
        this.rest();
        this.clearAll();
    }

    clear(key: string): void {
        this.widgets.get(key)?.dispose();
        this.widgets.delete(key);
    }

    /** Clears all whose key starts so. */
    clearAll(start = ''): void {
        for (const key of [...this.widgets.keys()]) if (key.startsWith(start)) this.clear(key);
    }

    update(id: number): void {
        if (id === Notif.bagChanged || id === Notif.currenciesChanged) redraw(this, this.recount);
    }

    private recount(): void {
        for (const widget of this.widgets.values()) widget.refresh();
    }
}
