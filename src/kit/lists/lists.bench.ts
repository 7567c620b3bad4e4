import { clock } from '#platform/clock';
import { Texture } from '#platform/display';
import { frame } from '#platform/frame';
import { stage } from '#platform/stage';
import { Image } from '../Image';
import { FRAMES, frameTime, type KitFigure, ROUNDS } from '../kit.bench';
import { Label } from '../Label';
import { ItemRenderer, type RendererClass } from './ItemRenderer';
import { List } from './List';
import { type EvenLayout, grid, rows } from './layouts';
import { Scroller } from './Scroller';

const [ROWS, SLOTS, CHANGES] = [5000, 300, 30];

/** Measures lists on the open stage. */
export function benchLists(): KitFigure[] {
    const long = openList(Row, ROWS, rows({ gap: 2 }));
    let way = 300;
    const scroll = frameTime(() => {
        if (long.scrollY + way < 0 || long.scrollY + way > long.endY) way = -way;
        long.scrollY += way;
    });
    long.dispose();

    const bag = openList(Slot, SLOTS, grid({ columns: 10 }));
    const list = bag.viewport;
    let [count, redraws] = [0, 0];
    if (list instanceof List) list.onDrawn(() => redraws++);
    const change = frameTime(() => {
        if (!(list instanceof List)) return;
        for (let each = 0; each < CHANGES; each++) list.items.replaceItemAt(++count, (count * 7) % SLOTS);
    });
    bag.dispose();
    return [
        { name: `a frame in which a list of ${ROWS} rows scrolls by 300`, ms: scroll, most: 1000 / 60 },
        { name: `a frame with ${CHANGES} changes in a grid of ${SLOTS} slots`, ms: change, most: 5 },
        { name: `redraws for ${CHANGES} changes in a frame`, ms: redraws / (ROUNDS * FRAMES), most: 1 },
    ];
}

/** Seven pictures and three texts. */
class Row extends ItemRenderer<number> {
    private readonly labels = [10, 200, 400].map(x => Object.assign(new Label(), { x, size: 16 }));

    override createChildren(): void {
        Object.assign(this, { width: 600, height: 44 });
        for (let at = 0; at < 7; at++) this.addChild(square(at * 80, 40));
        for (const label of this.labels) this.addChild(label);
    }

    protected override dataChanged(): void {
        for (const label of this.labels) label.text = `战力 ${this.data}`;
    }
}

/** Six pictures and two texts. */
class Slot extends ItemRenderer<number> {
    private readonly count = Object.assign(new Label(), { x: 30, y: 40, size: 14 });

    override createChildren(): void {
        Object.assign(this, { width: 60, height: 60 });
        for (let at = 0; at < 6; at++) this.addChild(square(at * 2, 48));
        this.addChild(Object.assign(new Label('绑'), { size: 12 }));
        this.addChild(this.count);
    }

    protected override dataChanged(): void {
        this.count.text = this.data ?? '';
    }
}

const square = (x: number, size: number): Image =>
    Object.assign(new Image(), { texture: Texture.WHITE, x, width: size, height: size });

function openList(cells: RendererClass, count: number, layout: EvenLayout): Scroller {
    const list = Object.assign(new List<number>(), { itemRenderer: cells, layout });
    list.items = Array.from({ length: count }, (_, at) => at);
    const scroller = Object.assign(new Scroller(), { width: 700, height: 500, viewport: list });
    stage.root.addChild(scroller.view);
    frame.run(clock.now + 16);
    return scroller;
}
