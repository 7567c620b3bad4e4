import { Graphics } from '#platform/display';
import { pictures } from '#platform/pictures';

/** Icons are painted on a ground of their own: only their middle is shown, in a rim. */
const RADIUS = 21;
const RIM = { color: 0x1c140c, width: 2 };
const SHADOW = { color: 0, alpha: 0.28 };

/** The icon of a thing that lies on the ground. */
export class DropIcon extends Graphics {
    private shown = '';
    private letGo: (() => void) | null = null;

    get source(): string {
        return this.shown;
    }

    /** '' shows nothing. */
    set source(source: string) {
        if (source === this.shown) return;
        this.shown = source;
        this.clear();
        const { letGo } = this;
        this.letGo = source
            ? pictures.use(source, texture => {
                  if (!texture || source !== this.shown) return;
                  this.ellipse(0, RADIUS, RADIUS * 0.8, RADIUS * 0.3).fill(SHADOW);
                  this.circle(0, 0, RADIUS).fill({ texture }).stroke(RIM);
              })
            : null;
        letGo?.();
    }

    override destroy(): void {
        this.source = '';
        super.destroy();
    }
}
