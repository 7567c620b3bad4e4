import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';
import type { Group } from '#kit/Group';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import { MovieClip } from '#kit/MovieClip';
import type { Rect } from '#kit/Rect';
import { needs, skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { filters } from '#platform/filters';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** A milestone of the activity `actData`. */
export interface Pearl {
    cfg: Row<'activityLongZhu'>;
    actData: Row<'activitys'>;
}

interface Parts {
    /** The pearl, and its filled part in the window `scr`. */
    img_zhu: Image;
    scr_star: Image;
    scr: Rect;
    grp_eff: Group;
    img_ylq: Image;
    txt_point: Label;
}

const [FULL, GLOW] = [70, 168];
const [READY, TAKEN] = [1, 2];
/** An activity whose pearls look different. */
const IMPERIAL = 29989;

/** `claim` of a milestone that is reached. */
export const claimPearl = ({ id, num }: Row<'activityLongZhu'>): void => {
    if (gd.activity.isLongZhuReward(id, num) === READY) ActivityModel.ins().send165(id, num);
};

export const pearlOf = ({ id, index }: Row<'activityLongZhu'>): string =>
    `${id === IMPERIAL ? 'icon_progress_' : 'bg_beads_'}${index}`;

/** A pearl that fills with the number of hunts; once full it glows, and a tap takes its reward. */
export abstract class PearlCell extends needs<Parts>()(ItemRendererBase<Pearl>) {
    protected override toInitUIInfo(): void {
        this.img_zhu.onTap(() => this.data && claimPearl(this.data.cfg));
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { cfg, actData } = this.data;
        const count = gd.activity.getLongHuntCount(actData.id);
        const next = gd.activity.getChoicePreset(actData.id);
        const isFilling = !next || cfg.num <= next.num;
        const percent = isFilling ? Math.floor((100 * Math.min(count, cfg.num)) / cfg.num) : 0;
        const state = gd.activity.isLongZhuReward(actData.id, cfg.num);
        this.img_zhu.source = this.scr_star.source = pearlOf(cfg);
        this.img_zhu.filters = state ? null : [filters.gray];
        this.scr_star.visible = percent > 0; // an empty window would hide nothing
        this.scr.height = (FULL * percent) / 100;
        this.scr.y = FULL - this.scr.height;
        this.txt_point.text = `${percent}%`;
        this.img_ylq.visible = state === TAKEN;
        this.grp_eff.disposeChildren();
        if (state !== READY) return;
        const glow = new MovieClip('resource/assets/eff/longzhu');
        this.grp_eff.addChild(Object.assign(glow, { x: -GLOW / 2, y: -GLOW / 2, blendMode: 'add' })).play();
    }
}

/** The pearl of the first kind of hunt. */
export class ActivityLongZhuCell extends skinned(PearlCell, 'ActivityLongZhuCellSkin') {}
