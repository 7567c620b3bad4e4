import { Control } from '#kit/Control';
import { Clip } from '#platform/clips';
import { Container } from '#platform/display';

/** The light of a skill is drawn smaller than the figure: it is soft anyway. */
const LIGHT_SCALE = 1 / 0.3;

/** A figure that stands, turns round and shows its skill; its feet are at `x` and `y`. */
export class Hero extends Control {
    private clips: Clip[] = [];
    private shown = '';

    constructor() {
        super(new Container({ eventMode: 'none' }));
    }

    /** Nothing is shown until its sheet has come; `ready` runs then. */
    show(career: number, sex: number, ready: () => void = () => {}): void {
        const name = `${career}_${sex}`;
        if (name === this.shown) {
            if (this.clips[0]?.frameCount) ready();
            return;
        }
        this.clear();
        this.shown = name;
        const figure = new Clip();
        const light = new Clip();
        light.view.blendMode = 'add';
        light.view.scale.set(LIGHT_SCALE);
        this.clips = [figure, light];
        this.view.addChild(figure.view, light.view);
        figure.load(`resource/img/carrer${name}`, () => {
            figure.play();
            ready();
            light.load(`resource/img/skill${career}`, () => {
                // both films are equally long: the light falls on the blow
                figure.play();
                light.play();
            });
        });
    }

    clear(): void {
        for (const clip of this.clips) clip.close();
        this.clips = [];
        this.shown = '';
    }
}
