import { Clip } from '#platform/clips';
import { Container } from '#platform/display';
import { Control } from './Control';

/** A short film of a path such as "resource/assets/eff/name"; its anchor stands at `x` and `y`. */
export class MovieClip extends Control {
    private clip = new Clip();
    private shownSource = '';
    private ownRate = 0;

    constructor(source = '') {
        super(new Container({ eventMode: 'none' }));
        this.source = source;
    }

    get source(): string {
        return this.shownSource;
    }

    set source(source: string) {
        if (source === this.shownSource) return;
        this.shownSource = source;
        this.clip.close();
        this.clip = new Clip();
        this.view.addChild(this.clip.view);
        if (source) this.clip.load(source, () => this.setRate());
    }

    /** Frames a second, also fractions; 0: as the film says. */
    get rate(): number {
        return this.ownRate;
    }

    set rate(rate: number) {
        this.ownRate = rate;
        this.setRate();
    }

    get frameCount(): number {
        return this.clip.frameCount;
    }

    get currentFrame(): number {
        return this.clip.currentFrame;
    }

    /** Plays from the start: `turns` times, or for ever with -1. `ended` runs after the last frame. */
    play(turns = -1, ended: (() => void) | null = null): void {
        this.clip.play(turns, ended);
    }

    gotoAndPlay(frame: number, turns = -1, ended: (() => void) | null = null): void {
        this.clip.gotoAndPlay(frame, turns, ended);
    }

    gotoAndStop(frame: number): void {
        this.clip.gotoAndStop(frame);
    }

    stop(): void {
        this.clip.stop();
    }

    private setRate(): void {
        if (this.ownRate) this.clip.rate = this.ownRate;
    }
}
