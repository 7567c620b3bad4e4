import { filters } from '#platform/filters';
import { Group } from '../Group';
import { Image } from '../Image';
import { MovieClip } from '../MovieClip';
import { Pie } from '../Pie';
import { ProgressBar } from '../ProgressBar';
import { Rect } from '../Rect';
import { Slider } from '../Slider';
import { scene } from './scene';
import { make, specimens } from './specimens';

const CLIP = 'resource/assets/eff/baoshi';

const image = (values: Partial<Image>, source = 'lingfu'): Image =>
    make(new Image(source), { width: 80, height: 80, ...values });

function masked(): Group {
    const group = new Group();
    const picture = group.addChild(image({}, 'orb_red'));
    const slice = group.addChild(make(new Pie(), { width: 80, height: 80 }));
    slice.showSlice(0, 250);
    picture.mask = slice;
    return group;
}

export default scene({
    name: 'Pictures',
    states: {
        images: specimens(() => ({
            stretched: image({}),
            'its own edges': image({ width: 200 }, 'btn_jade'),
            'turned around': image({ flipX: true }, 'arrow_left'),
            tinted: image({ tint: 0xff8080 }),
            'lit up': image({ blendMode: 'add' }),
            turned: image({ rotation: 30, anchorX: 0.5, anchorY: 0.5 }),
            'half there': image({ alpha: 0.5 }),
            'cut out': masked(),
            rectangle: make(new Rect(0x5cb898), { width: 80, height: 80 }),
        })),
        filters: specimens(() =>
            Object.fromEntries(
                Object.entries(filters).map(([name, filter]) => [name, image({ filters: [filter] }, 'orb_red')]),
            ),
        ),
        clips: specimens(() => {
            const clip = (values: Partial<MovieClip>): MovieClip => {
                const clip = make(new MovieClip(CLIP), { width: 220, height: 200, ...values });
                clip.play();
                return clip;
            };
            return { 'as fast as drawn': clip({}), slower: clip({ rate: 3 }) };
        }),
        bars: specimens(() => ({
            empty: make(new ProgressBar(), { width: 200, value: 0 }),
            third: make(new ProgressBar({ fill: 'bar_red' }), { width: 200, value: 33 }),
            'full, cut': make(new ProgressBar({ fill: 'bar_gold', cut: true }), { width: 200, value: 100 }),
            slider: make(new Slider(), { width: 200, value: 40 }),
            'slider at its end': make(new Slider(), { width: 200, value: 100 }),
            'slider, off': make(new Slider(), { width: 200, value: 40, enabled: false }),
        })),
    },
});
