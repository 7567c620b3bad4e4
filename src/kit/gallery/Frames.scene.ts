import { ItemRenderer } from '../lists/ItemRenderer';
import { Component } from '../skins/Component';
import { skinned } from '../skins/skinned';
import { type SceneState, scene } from './scene';

class Ware extends skinned(ItemRenderer<string>, 'FramesSkin.list_item') {
    protected override dataChanged(): void {
        this.txt_name.text = this.data ?? '';
        this.txt_price.text = (this.itemIndex + 1) * 120;
    }
}

class Frames extends skinned(Component, 'FramesSkin') {
    override createChildren(): void {
        super.createChildren();
        this.list_item.itemRenderer = Ware;
        this.rg_kind.selectedValue = 1;
    }

    show(wares: readonly string[]): void {
        this.list_item.items = wares;
        this.list_item.selectedIndex = 1;
    }
}

const open =
    (wares: readonly string[]): SceneState =>
    place => {
        const frames = new Frames();
        Object.assign(frames, { horizontalCenter: 0, verticalCenter: 0 });
        place.addChild(frames);
        frames.show(wares);
    };

/** A window made of markup alone. */
export default scene({
    name: 'Frames',
    states: {
        full: open(Array.from({ length: 30 }, (_, at) => `青龙偃月刀 ${at + 1}`)),
        few: open(['金创药', '回城卷轴']),
        empty: open([]),
    },
});
