/*
 * Draws one day with its reward and a button whose text, look and effect follow from a single
 * state. A subclass derives that state in `read` and says what buying and claiming do. Drawing
 * stores the state, and a tap acts on the stored one.
 */
import { BoxUtil } from '#core/BoxUtil';
import { Lang } from '#core/Lang';
import type { Button } from '#kit/Button';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

interface Parts {
    text_day: Label;
    list: List;
    btn: Button;
    img_hint: Image;
    /** Says that it was claimed. */
    img_ylq: Image;
}

/** What can be done with a day: nothing yet, buy what pays it, claim it, or nothing any more. */
export type DayState = 'locked' | 'buy' | 'ready' | 'taken';

const TEXTS: Readonly<Record<DayState, string>> = { locked: '未达成', buy: '投  资', ready: '领  取', taken: '' };

/** A day that something bought pays out. */
export abstract class DayCell<T extends object> extends needs<Parts>()(ItemRendererBase<object>) {
    /**
     * The state as last drawn, so that a tap does what the button says even if the data has
     * changed since.
     */
    private btnState: DayState = 'locked';

    protected override toInitUIInfo(): void {
        // Attached once and reading `data` on each tap, so a cell that is given another day acts
        // on that one. In the states `locked` and `taken` a tap does nothing.
        this.btn.onTap(() => {
            if (this.data && this.btnState === 'buy') this.buy(this.data as T);
            else if (this.data && this.btnState === 'ready') this.claim(this.data as T);
        });
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { day, reward, state } = this.read(this.data as T);
        this.btnState = state;
        this.text_day.text = day;
        this.list.items = BoxUtil.getItemOrBox(reward);
        this.btn.label = Lang.get(TEXTS[state]);
        this.btn.visible = state !== 'taken';
        // `taken` needs no check here, as its button is hidden anyway.
        this.btn.enabled = state !== 'locked';
        this.img_hint.visible = state === 'ready';
        this.img_ylq.visible = state === 'taken';
    }

    /**
     * Runs on each drawing, and its result alone decides what the cell shows.
     */
    protected abstract read(data: T): { day: number; reward: string; state: DayState };
    protected abstract buy(data: T): void;
    protected abstract claim(data: T): void;
}
