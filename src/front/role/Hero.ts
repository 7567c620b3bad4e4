import { Control } from '#kit/Control';
import { Clip } from '#platform/clips';
import { Container } from '#platform/display';

const FILMS = 'resource/img/';
/** Soft light is drawn smaller than the figure. */
const LIGHT_SCALE = 1 / 0.3;

/** A figure that breathes, turns round and shows its skill; its feet are at `x` and `y`. */
export class Hero extends Control {
    private clips: Clip[] = [];
    private shown = '';

    constructor() {
        super(new Container({ eventMode: 'none' }));
    }

    /** `isNew`: it appears in a flash. */
    show(career: number, sex: number, isNew = false): void {
        const name = `${career}_${sex}`;
        if (name === this.shown) return;
        this.clear();
        this.shown = name;
        const figure = this.add(new Clip());
        const light = this.add(new Clip(), true);
        figure.load(`${FILMS}carrer${name}`, () => {
            figure.play();
            light.load(`${FILMS}skill${career}`, () => {
                // both films are equally long: the light falls on the blow
                figure.play();
                light.play();
            });
        });
        if (isNew) this.flash();
    }

    clear(): void {
        for (const clip of this.clips) clip.close();
        this.clips = [];
        this.shown = '';
    }

    private flash(): void {
        const flash = this.add(new Clip(), true);
        flash.load(`${FILMS}create_eff`, () => flash.play(1, () => flash.close()));
    }

    private add(clip: Clip, isLight = false): Clip {
        if (isLight) {
            clip.view.blendMode = 'add';
            clip.view.scale.set(LIGHT_SCALE);
        }
        this.clips.push(clip);
        this.view.addChild(clip.view);
        return clip;
    }
}
