import type { Group } from '../Group';
import { Image } from '../Image';
import { Label } from '../Label';
import { ring } from '../layouts';
import { ItemRenderer, type RendererClass } from '../lists/ItemRenderer';
import { List } from '../lists/List';
import { columns, grid, rows } from '../lists/layouts';
import { Scroller } from '../lists/Scroller';
import { scene } from './scene';
import { make } from './specimens';

class Row extends ItemRenderer<string> {
    private readonly back = new Image('row');
    private readonly caption = make(new Label(), { x: 16, y: 16, size: 18 });

    override createChildren(): void {
        make(this.back, { left: 0, right: 0, top: 0, bottom: 0 });
        this.addChild(this.back);
        this.addChild(this.caption);
    }

    protected override dataChanged(): void {
        this.caption.text = this.data ?? '';
        this.caption.width = 200;
    }

    protected override selectedChanged(): void {
        this.back.source = this.selected ? 'row_on' : 'row';
    }
}

class Slot extends ItemRenderer<number> {
    private readonly back = new Image('slot');
    private readonly count = make(new Label(), { right: 6, bottom: 4, size: 14, stroke: 2 });

    override createChildren(): void {
        this.addChild(this.back);
        this.addChild(this.count);
    }

    protected override dataChanged(): void {
        this.count.text = this.data ?? '';
    }

    protected override selectedChanged(): void {
        this.back.source = this.selected ? 'slot_on' : 'slot';
    }
}

/** A box with a list in a scroller. */
function addList(
    place: Group,
    x: number,
    y: number,
    cells: RendererClass,
    items: readonly unknown[],
    options: Partial<Scroller>,
    list: Partial<List>,
): void {
    const scroller = make(new Scroller(), { x: x + 8, y: y + 8, bars: 'on', ...options });
    const back = make(new Image('box'), { x, y, width: scroller.width + 16, height: scroller.height + 16 });
    place.addChild(back);
    place.addChild(scroller);
    const content = make(new List(), { itemRenderer: cells, ...list });
    content.items = items;
    scroller.viewport = content;
}

const many = (count: number): number[] => Array.from({ length: count }, (_, at) => at + 1);
const lines = (count: number): string[] => many(count).map(at => `第${at}关`);

export default scene({
    name: 'Lists',
    states: {
        layouts(place) {
            const size = { width: 240, height: 280 };
            addList(place, 60, 40, Row, lines(5000), size, { layout: rows({ gap: 4 }), selectedIndex: 1 });
            addList(place, 340, 40, Slot, many(300), size, {
                layout: grid({ columns: 3, gapX: 10 }),
                selectedIndex: 4,
            });
            const row = { width: 560, height: 74, policyX: 'auto', policyY: 'off' } as const;
            addList(place, 620, 40, Slot, many(40), row, { layout: columns() });
            addList(place, 620, 150, Row, lines(8), { width: 240, height: 180 }, { layout: rows({ gap: -14 }) });
            addList(place, 900, 150, Slot, many(12), { width: 300, height: 300 }, { layout: ring({ radius: 115 }) });
            const texts = lines(9).map((line, at) => line + '，兵来将挡，水来土掩'.repeat(at % 3));
            addList(place, 60, 360, Row, texts, { width: 240, height: 300 }, {});
        },
        scrolled(place) {
            addList(place, 60, 40, Row, lines(5000), { width: 240, height: 500 }, {});
            for (const child of place.children) if (child instanceof Scroller) child.scrollTo({ y: 100_000 });
        },
        empty(place) {
            addList(place, 60, 40, Row, [], { width: 240, height: 200 }, {});
        },
    },
});
