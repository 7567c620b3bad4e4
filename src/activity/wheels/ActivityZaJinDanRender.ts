/*
 * Draws one egg and plays the blow that breaks it. A tap runs `smash`, which starts the film; its
 * end or a timer leads to `broken`, which sends the blow to the server. The answer comes back
 * through `toInitDataBase`, which clears up with `rest` and draws the egg whole or broken from the
 * shared state in `gd.activity.zjdData`.
 */
import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { MovieClip } from '#kit/MovieClip';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { clock, type Timer } from '#platform/clock';
import { ItemRendererBase } from '#ui/ItemRendererBase';

export interface GoldenEgg {
    activityId: number;
    /** Of the row that the next blow uses; 0: all eggs are broken. */
    row: number;
    place: number;
}

/** A film that can't be loaded keeps nobody waiting. */
const LONGEST = 1500;
/** Without an answer the egg is whole again after so long. */
const PATIENCE = 3000;
const AT = { x: -50, y: -50, touchEnabled: false };

/** An egg of gold: a hammer breaks it. */
export class ActivityZaJinDanRender extends skinned(ItemRendererBase<GoldenEgg>, 'ActivityZaJinDanRenderSkin') {
    private idle: MovieClip | null = null;
    private blow: MovieClip | null = null;
    private isBreaking = false;
    /**
     * One timer for two waits in turn: first for the film, then for the server's answer.
     */
    private patience: Timer | null = null;

    protected override toInitUIInfo(): void {
        this.img_hammer.visible = false;
        this.grop.onTap(() => this.smash());
        this.onDispose(() => this.rest());
    }

    protected override toInitDataBase(): void {
        const { eggs, data } = this;
        if (!eggs || !data) return;
        const isBroken = eggs.zaJinDanRewardBean.some(egg => egg?.index === data.place);
        // Redrawing now would dispose the film in mid-blow, and the request would not be sent.
        if (this.isBreaking && !isBroken) return; // other news come meanwhile
        this.rest();
        this.img_egg.visible = isBroken;
        this.grop.touchEnabled = !isBroken;
        this.txt_cost.color = getCol(eggs.count > 0 ? TextStyle.good : TextStyle.bad);
        this.txt_cost.visible = !isBroken;
        if (isBroken) return;
        this.idle = this.grop.addChild(Object.assign(new MovieClip('resource/assets/eff/egg/egg_idle'), AT));
        this.idle.play();
    }

    private get eggs(): In<4247> | undefined {
        return gd.activity.zjdData[this.data?.activityId ?? 0];
    }

    /** The server hears of it when the shell is broken, and says what was in it. */
    private smash(): void {
        const { data } = this;
        // `blow` stays set after the film until `rest` clears it, so further taps are ignored
        // while the answer is awaited, although `isBreaking` is already false.
        if (!data || this.blow || !this.eggs?.count) return;
        this.isBreaking = true;
        if (this.idle) this.idle.visible = false;
        this.blow = this.grop.addChild(Object.assign(new MovieClip('resource/assets/eff/egg/egg_bao'), AT));
        this.blow.play(1, () => this.broken());
        // Film and timer both call `broken`; whichever comes second finds `isBreaking` cleared and
        // sends nothing.
        this.patience = clock.after(LONGEST, () => this.broken());
    }

    private broken(): void {
        const { data } = this;
        if (!data || !this.isBreaking) return;
        this.isBreaking = false;
        this.img_egg.visible = true;
        if (this.blow) this.blow.visible = false;
        if (this.patience) clock.cancel(this.patience);
        // `isBreaking` is false by now, so this redraw goes through: it drops the film, shows the
        // egg whole and lets it be tapped again.
        this.patience = clock.after(PATIENCE, () => this.toInitDataBase());
        ActivityModel.ins().send246(data.activityId, data.row, data.place);
    }

    /**
     * Must be harmless at any moment, as it runs before a redraw and on disposal, with or without
     * films and timer.
     */
    private rest(): void {
        this.idle?.dispose();
        this.blow?.dispose();
        if (this.patience) clock.cancel(this.patience);
        this.idle = this.blow = this.patience = null;
        this.isBreaking = false;
    }
}
