import { Html } from '#core/Html';
import { baseLayer } from '#core/MainLayer';
import { UILayer } from '#core/registries/UIType';
import type { Control } from '#kit/Control';
import { Rect } from '#kit/Rect';
import { skinned } from '#kit/skins/skinned';
import { frame } from '#platform/frame';
import { Easing, removeTweens } from '#platform/tween';
import { UIBase } from '../UIBase';

const SHADE = 0.45;
/** Room between the control and the frame around it. */
const AROUND = 6;
const [BOUNCE, GAP] = [10, 8];

/** Darkens everything but one control, frames it and says what to do with it. */
export class GuideView extends skinned(UIBase, 'GuideViewSkin') {
    /** Around the hole: above, below, left and right of it. */
    private readonly shade = [0, 1, 2, 3].map(() => new Rect(0x000000, SHADE));
    private target: Control | null = null;

    /** `elsewhere` runs when the player taps beside the control, `lost` when it is gone. */
    constructor(
        private readonly elsewhere: () => void,
        private readonly lost: () => void,
    ) {
        super();
    }

    override myCreated(): void {
        super.myCreated();
        for (const rect of this.shade) {
            rect.onTap(() => this.elsewhere());
            this.addChildAt(rect, 0);
        }
    }

    /** Shows a step. */
    point(target: Control, text: string): void {
        this.target = target;
        baseLayer.getLayerByUIType(UILayer.errors).addChild(this);
        this.show();
        this.txt_info.runs = Html.toEle(text);
        this.grp_text.visible = text !== '';
        this.hold(frame.add('redraw', () => this.follow()));
        this.tween(this.img_frame).to({ alpha: 0.4 }, 500).to({ alpha: 1 }, 500).loop();
        this.tween(this.img_arrow).to({ y: BOUNCE }, 350, Easing.Sinusoidal.InOut).to({ y: 0 }, 350).loop();
        this.follow();
    }

    /** Stops what moves. */
    removeAllTween(): void {
        for (const part of [this.img_frame, this.img_arrow]) removeTweens(part);
    }

    /** The control may move, as when its window grows into its place. */
    private follow(): void {
        const { target } = this;
        const area = this.parent;
        if (!target?.isOnStage || !area) return this.lost();
        const corner = target.toStage();
        const { x, y } = area.fromStage(corner.x, corner.y);
        const [left, top] = [x - AROUND, y - AROUND];
        const [right, bottom] = [x + target.width + AROUND, y + target.height + AROUND];
        const holes = [
            [0, 0, area.width, top],
            [0, bottom, area.width, area.height - bottom],
            [0, top, left, bottom - top],
            [right, top, area.width - right, bottom - top],
        ];
        this.shade.forEach((rect, at) => {
            const [x = 0, y = 0, width = 0, height = 0] = holes[at] ?? [];
            Object.assign(rect, { x, y, width: Math.max(0, width), height: Math.max(0, height) });
        });
        Object.assign(this.img_frame, { x: left, y: top, width: right - left, height: bottom - top });
        const isAbove = top > this.grp_point.height + GAP;
        const middle = (left + right - this.grp_point.width) / 2;
        this.grp_point.x = Math.max(GAP, Math.min(middle, area.width - this.grp_point.width - GAP));
        this.grp_point.y = isAbove ? top - this.grp_point.height - GAP : bottom + GAP;
        if (this.img_arrow.flipY === isAbove) this.grp_point.setChildIndex(this.grp_arrow, isAbove ? 1 : 0);
        this.img_arrow.flipY = !isAbove;
    }
}
