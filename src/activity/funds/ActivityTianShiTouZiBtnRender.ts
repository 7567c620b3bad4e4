/*
 * Draws one tab button from a `PageTab`. It keeps no state: a tap just calls back to the page,
 * which hands out new items with another one active.
 */
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** A tab inside a page. */
export interface PageTab {
    isActive: boolean;
    text: string;
    hint: boolean;
    /** Chooses it. */
    callback(): void;
}

const [CHOSEN, OTHER] = [
    { color: 0x8c2018, stroke: 0 },
    { color: 0xfff3c4, stroke: 2 },
];

/** The button of such a tab. */
export class ActivityTianShiTouZiBtnRender extends skinned(
    ItemRendererBase<PageTab>,
    'ActivityTianShiTouZiBtnRenderSkin',
) {
    protected override toInitUIInfo(): void {
        // Reads `data` at the time of the tap, and ignores taps on the tab that is already open.
        this.btn.onTap(() => this.data && !this.data.isActive && this.data.callback());
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { isActive, text, hint } = this.data;
        this.btn.label = text;
        this.btn.source = isActive ? 'tab_on' : 'tab_off';
        // Both styles set the same fields, so each fully replaces the other.
        Object.assign(this.btn.caption, isActive ? CHOSEN : OTHER);
        this.img_hint.visible = hint;
    }
}
