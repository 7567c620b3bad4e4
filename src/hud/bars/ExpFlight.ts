import { Group } from '#kit/Group';
import { MovieClip } from '#kit/MovieClip';
import { removeTweens, tween } from '#platform/tween';

const FOLDER = 'resource/assets/eff/exp/expEff_';
/** Where the light gathers, in which it flies, and how the clips lie around it. */
const START = { x: 620, y: 186 };
const TRAVEL = 1000;
const [AROUND, AROUND_END] = [
    { x: -180, y: -120 },
    { x: -105, y: -18 },
];
/** From the corner of the bar. */
const END = { right: 80, above: 27 };
const [FLIGHT_FRAME, BURST_FRAME] = [9, 7];

/** Lets gained experience fly into its bar; what comes meanwhile is not shown. */
export class ExpFlight extends Group {
    /** Nothing is under way. */
    expcomplete = true;
    private readonly expMc3 = this.addChild(new MovieClip());

    constructor() {
        super();
        this.touchEnabled = this.touchChildren = false;
        this.visible = false;
        this.onDispose(() => removeTweens(this));
    }

    /** `target`: the bar. */
    playExpMpvie(target: Group): void {
        if (!this.expcomplete) return;
        this.expcomplete = false;
        Object.assign(this, { ...START, visible: true });
        this.play('big', AROUND, 0, () => this.expTween(target));
    }

    private expTween(target: Group): void {
        const { x, y } = target.toStage();
        this.play('small', AROUND, FLIGHT_FRAME);
        tween<Group>(this)
            .to({ x: x + END.right, y: y - END.above }, TRAVEL)
            .call(() => this.expTweenEnd());
    }

    private expTweenEnd(): void {
        this.play('boom', AROUND_END, BURST_FRAME, () => {
            this.visible = false;
            this.expcomplete = true;
        });
        this.expMc3.blendMode = 'add';
    }

    private play(name: string, place: { x: number; y: number }, frame: number, ended?: () => void): void {
        const clip = Object.assign(this.expMc3, { ...place, blendMode: 'normal', source: `${FOLDER}${name}` });
        clip.gotoAndPlay(frame, ended ? 1 : -1, ended ?? null);
    }
}
