import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { horizontal } from '#kit/layouts';

/** A new kind of star begins after so many levels. */
const PER_KIND = 10;
const SIZE = 24;

/** A level as stars: ten of one kind, then ten of the next. */
export class StarRow extends Group {
    private readonly stars: Image[] = [];

    /** Makes the stars unless they are there. */
    initStar(): void {
        this.layout = horizontal({ gap: 6 });
        while (this.stars.length < PER_KIND)
            this.stars.push(this.addChild(Object.assign(new Image(), { width: SIZE, height: SIZE })));
    }

    /** `first`: the kind that the first ten levels have. */
    setData(level: number, first = 0): void {
        this.initStar();
        const kind = Math.floor(Math.max(0, level - 1) / PER_KIND);
        const lit = level - kind * PER_KIND;
        const picture = `icon_tipszy_${String(first + kind).padStart(2, '0')}`;
        this.stars.forEach((star, at) => {
            star.source = at < lit ? picture : 'star_off';
        });
    }
}
